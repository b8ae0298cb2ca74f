import {sendToSink} from '../firebase/eventSink';
import {getCurrentReleaseStage} from '../releaseStage';

type Metadata = Record<string, unknown>;
export type Severity = 'error' | 'warning' | 'info';
export type ReportEvent = {severity: Severity};

const BREADCRUMB_LIMIT = 50;

const breadcrumbs: {at: number; message: string; metadata: Metadata}[] = [];
const tabs = new Map<string, Metadata>();
let user: {id?: string; email?: string; name?: string} = {};

/** Sends errors with what led to them: breadcrumbs, the learner, and named tabs of facts. */
export const errorReporter = {
  leaveBreadcrumb(message: string, metadata: Metadata = {}) {
    breadcrumbs.push({at: Date.now(), message, metadata});
    if (breadcrumbs.length > BREADCRUMB_LIMIT) breadcrumbs.shift();
  },
  leaveMessage: (message: string) => errorReporter.leaveBreadcrumb(message),
  setUser(id?: string, email?: string, name?: string) {
    user = {id, email, name};
  },
  addMetadata(tab: string, metadata: Metadata) {
    tabs.set(tab, {...tabs.get(tab), ...metadata});
  },
  clearMetadata(tab: string) {
    tabs.delete(tab);
  },
  notify(error: Error, onError?: (event: ReportEvent) => void) {
    const event: ReportEvent = {severity: 'warning'};
    onError?.(event);
    void sendToSink({
      service: 'errors',
      severity: event.severity,
      name: error.name,
      releaseStage: getCurrentReleaseStage(),
      user,
      params: {message: error.message, stack: error.stack},
      breadcrumbs: [...breadcrumbs],
      metadata: Object.fromEntries(tabs),
    });
  },
};
