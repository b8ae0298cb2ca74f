import {appVersion, bundleId} from '@/platform/device/deviceInfo';
import {PLATFORM} from '@/platform/platformConstant';
import type {EvaluationContext} from './ruleSet';

/** This app, as the rules of remote configuration see it. */
export function evaluationContext(nativeLanguage?: string): EvaluationContext {
  return {appId: bundleId, appVersion, platform: PLATFORM, ...(nativeLanguage && {nativeLanguage})};
}
