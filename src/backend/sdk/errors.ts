import {type ErrorBody, ErrorCodes, type ServiceResponse} from './wire';

/** Every failed answer of the backend. Callers decide by `code` alone. */
export class VantuDatabaseError extends Error {
  readonly isVantuDatabaseError = true;

  constructor(
    readonly code: string,
    message: string,
    readonly originalError?: unknown,
    readonly details?: unknown,
  ) {
    super(message);
    this.name = 'VantuDatabaseError';
  }

  toJSON() {
    const {name, message, code, details, stack} = this;
    return {name, message, code, details, stack};
  }
}

export class AuthenticationError extends VantuDatabaseError {
  constructor(message = 'Authentication failed', originalError?: unknown) {
    super(ErrorCodes.UNAUTHORIZED, message, originalError);
    this.name = 'AuthenticationError';
  }
}

export class ValidationError extends VantuDatabaseError {
  constructor(field: string, message: string, originalError?: unknown) {
    super(ErrorCodes.VALIDATION_ERROR, `Validation failed for ${field}: ${message}`, originalError);
    this.name = 'ValidationError';
  }
}

export class NetworkError extends VantuDatabaseError {
  constructor(message = 'Network request failed', originalError?: unknown) {
    super(ErrorCodes.NETWORK_ERROR, message, originalError);
    this.name = 'NetworkError';
  }
}

export class ServiceError extends VantuDatabaseError {
  constructor(service: string, message: string, originalError?: unknown) {
    super(ErrorCodes.EXTERNAL_API_ERROR, `${service} service error: ${message}`, originalError);
    this.name = 'ServiceError';
  }
}

/** Goes by the flag, not the class, so that an error copied or rebuilt from JSON passes too. */
export function isVantuDatabaseError(value: unknown): value is VantuDatabaseError {
  return (
    typeof value === 'object' &&
    value !== null &&
    (value as {isVantuDatabaseError?: unknown}).isVantuDatabaseError === true
  );
}

/** The error of a reply that arrived with a status from 200 to 299 but reports a failure. */
export function createErrorFromResponse(reply: ServiceResponse | null | undefined) {
  const error = reply?.error;
  return new VantuDatabaseError(
    error?.code || ErrorCodes.EXTERNAL_API_ERROR,
    error ? (error.message ?? '') : 'Invalid response',
  );
}

/** The error for any other status; the caller throws it. */
export function handleHttpError(status: number, statusText: string, body?: ErrorBody | null) {
  switch (status) {
    case 400:
      return new ValidationError('request', messageText(body?.message, 'Bad request'));
    case 401:
      return new AuthenticationError(messageText(body?.message, 'Unauthorized'));
    case 403:
      return new VantuDatabaseError(ErrorCodes.FORBIDDEN, messageText(body?.message, 'Forbidden'));
    case 404:
      return new VantuDatabaseError(
        ErrorCodes.RESOURCE_NOT_FOUND,
        messageText(body?.message, 'Not found'),
      );
    case 408:
      return new VantuDatabaseError(ErrorCodes.TIMEOUT_ERROR, 'Request timeout');
    case 409:
      return new VantuDatabaseError(
        ErrorCodes.DUPLICATE_ATTEMPT,
        messageText(body?.error?.message, 'Duplicate attempt'),
      );
    case 429:
      return new VantuDatabaseError(ErrorCodes.RATE_LIMIT_EXCEEDED, 'Rate limit exceeded');
    case 500:
      return new VantuDatabaseError(ErrorCodes.INTERNAL_SERVER_ERROR, 'Internal server error');
    case 502:
    case 503:
    case 504:
      return new VantuDatabaseError(ErrorCodes.SERVICE_UNAVAILABLE, 'Service unavailable');
    default:
      return new VantuDatabaseError(ErrorCodes.EXTERNAL_API_ERROR, `HTTP ${status}: ${statusText}`);
  }
}

function messageText(value: unknown, fallback: string): string {
  const text = Array.isArray(value) ? value.join(', ') : value ? String(value) : '';
  return text || fallback;
}

const CONNECTION_CODES = ['ENOTFOUND', 'ECONNREFUSED', 'ETIMEDOUT', 'ECONNRESET'];
const NETWORK_WORDS = /\b(network|fetch|connection|timeout|offline)\b/i;

export function isNetworkError(error: unknown): boolean {
  if (error instanceof NetworkError || error instanceof TypeError) return true;
  const {cause, message} = (error ?? {}) as {cause?: {code?: unknown}; message?: unknown};
  return (
    CONNECTION_CODES.includes(String(cause?.code)) || NETWORK_WORDS.test(String(message ?? ''))
  );
}
