import {BugTracker} from '@/backend/errors/bugTracker';
import {isExpectedTransientError} from '@/backend/errors/transientErrors';
import {stringifyUnknown} from '@/lib/stringifyUnknown';
import type {AppThunk} from '@/store/rootReducer';
import {uiActions} from '@/store/slices/ui';
import {hideToken} from './downloadErrors';

export const toError = (failure: unknown): Error =>
  failure instanceof Error ? failure : new Error(stringifyUnknown(failure));

/** Gives the failure as an error. Interrupted connections are not worth a report. */
export function reportDownloadError(failure: unknown): Error {
  const error = toError(failure);
  if (!isExpectedTransientError(error)) BugTracker.notify(error);
  return error;
}

/** The download screens offer another try as long as this holds a message. */
export const showDownloadError = ({name, message}: Error) =>
  uiActions.setTriggerError({code: name, message: hideToken(message) || name});

/** The end of a download that failed: tells us and, if they wait for it, the learner. */
export const failDownload =
  (failure: unknown, isShown = true): AppThunk =>
  dispatch => {
    const error = toError(failure);
    BugTracker.notify(error);
    if (isShown) dispatch(showDownloadError(error));
  };
