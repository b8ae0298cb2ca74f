import {isInternetConnected} from '../connectivity';
import {getDatabaseService} from '../firebase/facade';
import {ensureErrorType} from './ensureErrorType';
import {errorReporter} from './errorReporter';
import {applyBugsnagReportMetadata, clearReportMetadata} from './reportMetadata';
import {isExpectedTransientError} from './transientErrors';

/** Reports errors that the app has handled. Callers don't wait for it, and it never throws. */
export const BugTracker = {
  leaveBreadcrumb(message: string, metadata?: Record<string, unknown>) {
    try {
      errorReporter.leaveBreadcrumb(message, metadata);
    } catch {
      // A missing breadcrumb must not disturb what it describes.
    }
  },

  async notify(value: unknown): Promise<void> {
    try {
      if (!(await isInternetConnected())) return;
      const error = ensureErrorType(value);
      try {
        getDatabaseService.crashlytics.recordError(error);
      } catch (failure) {
        // On a phone without its project file this one always fails; the other still hears of it.
        console.warn('Crash reports are not set up:', failure);
      }
      try {
        applyBugsnagReportMetadata();
      } catch {
        // The report is worth more than its tabs.
      }
      errorReporter.notify(error, event => {
        if (isExpectedTransientError(value)) event.severity = 'info';
      });
      clearReportMetadata();
    } catch (failure) {
      console.warn('An error could not be reported:', value, failure);
    }
  },
};
