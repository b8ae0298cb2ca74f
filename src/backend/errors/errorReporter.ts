import {onUncaughtError} from '@/platform/app/uncaughtErrors';
import {ensureErrorType} from './ensureErrorType';
import {type ErrorReport, type Metadata, type Severity, sendErrorReport} from './errorReport';

export type ReportEvent = {severity: Severity};

const BREADCRUMB_LIMIT = 50;

const breadcrumbs: ErrorReport['breadcrumbs'] = [];
const tabs = new Map<string, Metadata>();
let user: ErrorReport['user'] = {};

/** Sends errors with what led to them: breadcrumbs, the learner, and named tabs of facts. */
export const errorReporter = {
  /** From now on errors that nobody caught are reported, too. */
  start() {
    onUncaughtError(error => send(ensureErrorType(error), 'error', true));
  },
  leaveBreadcrumb(message: string, metadata: Metadata = {}) {
    breadcrumbs.push({at: new Date().toISOString(), message, metadata});
    if (breadcrumbs.length > BREADCRUMB_LIMIT) breadcrumbs.shift();
  },
  setUser(id?: string, email?: string, name?: string) {
    user = {id, email, name};
  },
  addMetadata(tab: string, metadata: Metadata) {
    tabs.set(tab, {...tabs.get(tab), ...metadata});
  },
  clearMetadata(tab: string) {
    tabs.delete(tab);
  },
  /** `onError` may lower the severity of a handled error. */
  notify(error: Error, onError?: (event: ReportEvent) => void) {
    const event: ReportEvent = {severity: 'warning'};
    onError?.(event);
    send(error, event.severity, false);
  },
};

function send(error: Error, severity: Severity, isUnhandled: boolean) {
  void sendErrorReport({
    error,
    severity,
    isUnhandled,
    user,
    breadcrumbs: [...breadcrumbs],
    metadata: Object.fromEntries(tabs),
  });
}
