import {appVersion} from '@/platform/device/deviceInfo';
import {PLATFORM} from '@/platform/platformConstant';
import {settings} from '@/platform/settings';
import {sendToSink} from '../firebase/eventSink';
import {getCurrentReleaseStage} from '../releaseStage';

export type Metadata = Record<string, unknown>;
export type Severity = 'error' | 'warning' | 'info';

export type ErrorReport = {
  error: Error;
  severity: Severity;
  isUnhandled: boolean;
  user: {id?: string; email?: string; name?: string};
  breadcrumbs: {at: string; message: string; metadata: Metadata}[];
  /** Named tabs. */
  metadata: Record<string, Metadata>;
};

const REPORTING_SERVICE = 'https://notify.bugsnag.com';

/** Never fails: an error report must not cause another error. */
export async function sendErrorReport(report: ErrorReport): Promise<void> {
  const {error, severity, user, breadcrumbs, metadata} = report;
  if (!settings.errorReporterKey) {
    const {name, message, stack} = error;
    const params = {message, stack, severity, user, breadcrumbs, metadata};
    return sendToSink({service: 'errors', name, params, userId: user.id});
  }
  try {
    await fetch(REPORTING_SERVICE, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'Bugsnag-Api-Key': settings.errorReporterKey,
        'Bugsnag-Payload-Version': '5',
        'Bugsnag-Sent-At': new Date().toISOString(),
      },
      body: JSON.stringify(toPayload(report, settings.errorReporterKey)),
    });
  } catch {
    // Offline; the report is lost like all that are made without a connection.
  }
}

/** The service's documented form; its own library for Expo does not install. */
export function toPayload(report: ErrorReport, apiKey: string) {
  const {error, severity, isUnhandled, user, breadcrumbs, metadata} = report;
  return {
    apiKey,
    payloadVersion: '5',
    notifier: {name: 'Vantu', version: appVersion, url: ''},
    events: [
      {
        severity,
        unhandled: isUnhandled,
        severityReason: {type: isUnhandled ? 'unhandledException' : 'handledException'},
        exceptions: [
          {
            errorClass: error.name,
            message: error.message,
            type: 'reactnativejs',
            stacktrace: readStack(error.stack),
          },
        ],
        breadcrumbs: breadcrumbs.map(({at, message, metadata: metaData}) => ({
          timestamp: at,
          name: message,
          type: 'manual',
          metaData,
        })),
        user,
        app: {version: appVersion, releaseStage: getCurrentReleaseStage()},
        device: {osName: PLATFORM, time: new Date().toISOString()},
        metaData: metadata,
      },
    ],
  };
}

/** Lines like "at name (file:12:34)" or "name@file:12:34"; Hermes writes "address at" before a file. */
const STACK_LINE = /^\s*(?:at )?(?:(.*?)(?: \(|@))?(?:address at )?([^\s(]+):(\d+):(\d+)\)?$/gm;

function readStack(stack = '') {
  return [...stack.matchAll(STACK_LINE)].map(([, method, file, line, column]) => ({
    method: method || 'anonymous',
    file,
    lineNumber: Number(line),
    columnNumber: Number(column),
  }));
}
