import {isVantuDatabaseError} from '../sdk/errors';
import {ErrorCodes} from '../sdk/wire';

const TRANSIENT_MARK = '__isExpectedTransientNetworkError';

const DATABASE_CODES: ReadonlySet<string> = new Set([
  ErrorCodes.NETWORK_ERROR,
  ErrorCodes.TIMEOUT_ERROR,
  ErrorCodes.SERVICE_UNAVAILABLE,
  ErrorCodes.UNAUTHORIZED,
]);

const AUTH_CODES: ReadonlySet<string> = new Set([
  'auth/network-request-failed',
  'auth/user-token-expired',
  'auth/too-many-requests',
]);

/** How a cloud function fails that gave no answer. */
export const UNANSWERED_CALLABLE_CODES: ReadonlySet<string> = new Set([
  'unavailable',
  'deadline-exceeded',
]);

/** True for failures that belong to life with a bad connection; they are reported, but quietly. */
export function isExpectedTransientError(error: unknown): boolean {
  const inner = (error as {cause?: unknown} | null | undefined)?.cause ?? error;
  if (isMarked(error) || isMarked(inner)) return true;
  if (isVantuDatabaseError(inner)) return DATABASE_CODES.has(inner.code);
  const code = (inner as {code?: unknown} | null | undefined)?.code;
  if (typeof code === 'string' && (AUTH_CODES.has(code) || UNANSWERED_CALLABLE_CODES.has(code))) {
    return true;
  }
  return inner instanceof TypeError && inner.message === 'Network request failed';
}

/** Marks the error for `isExpectedTransientError`, invisibly in its serialised form. */
export function markTransientNetworkError<T>(error: T): T {
  if (typeof error === 'object' && error !== null) {
    Object.defineProperty(error, TRANSIENT_MARK, {
      value: true,
      enumerable: false,
      writable: true,
      configurable: true,
    });
  }
  return error;
}

function isMarked(value: unknown): boolean {
  return (
    typeof value === 'object' &&
    value !== null &&
    (value as Record<string, unknown>)[TRANSIENT_MARK] === true
  );
}
