import {PLATFORM} from '@/platform/platformConstant';
import {type BreadcrumbType, leaveBreadcrumb} from './breadcrumbs';
import {errorReporter} from './errorReporter';

/** Notes a step of the first screens. Their messages begin with "Onboarding: ". It never fails. */
export function leaveOnboardingBreadcrumb(
  message: string,
  metadata: Record<string, unknown> = {},
  type: BreadcrumbType = 'navigation',
): void {
  try {
    leaveBreadcrumb(message, metadata, type);
  } catch {
    errorReporter.leaveBreadcrumb(message, {
      ...metadata,
      _remoteConfigError: 'failed_to_serialize',
      platform: PLATFORM,
      type,
    });
  }
}
