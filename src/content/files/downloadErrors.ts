import {stringifyUnknown} from '@/lib/stringifyUnknown';

/** The file could not be found in the cloud storage. Its name reaches the screens as the error's code. */
export class DownloadError extends Error {
  override name = 'DownloadError';
}

export class FileError extends Error {
  override name = 'FileError';
}

/** What the storage and the sign-in call a failure. */
export const codeOf = (error: unknown): string =>
  String((error as {code?: unknown} | null | undefined)?.code ?? 'unknown');

/** Download addresses let anyone read the file, so reports and screens never show their token. */
export const hideToken = (text: string): string => text.replace(/([?&]token=)[^&#\s"']*/g, '$1');

/** What breadcrumbs tell of a failure. */
export const describeFailure = (failure: unknown): {errorMessage: string; errorName: string} =>
  failure instanceof Error
    ? {errorMessage: hideToken(failure.message), errorName: failure.name}
    : {errorMessage: hideToken(stringifyUnknown(failure)), errorName: ''};
