import {PLATFORM} from '@/platform/platformConstant';
import {errorReporter} from './errorReporter';

export type BreadcrumbType = 'navigation' | 'state' | 'process' | 'error' | 'user';

/** Notes what the app does, for the next error report. */
export function leaveBreadcrumb(
  message: string,
  metadata: Record<string, unknown> = {},
  type: BreadcrumbType = 'navigation',
) {
  const flat: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(metadata)) {
    if (value === null || value === undefined) continue;
    flat[key] = typeof value === 'object' ? JSON.stringify(value) : value;
  }
  errorReporter.leaveBreadcrumb(message, {...flat, platform: PLATFORM, type});
}
