import {retry} from '@/lib/retry';
import type {WriteMeaning} from './waitingWrites';
import type {ServiceResponse} from './wire';

export type QueryParams = Record<string, string | number | boolean | null | undefined>;

export type RequestOptions = {
  method?: 'GET' | 'POST' | 'PATCH';
  queryParams?: QueryParams;
};

/** How services and the push channel reach the client that owns them. */
export type InternalOperations = {
  getAuthToken(): Promise<string>;
  getServiceUrl(serviceName: string): string;
  isOfflineModeEnabled(): boolean;
  /** A GET leaves out the params: it has no body. */
  makeRequest<T>(
    serviceName: string,
    method: string,
    params?: unknown,
    version?: string,
    options?: RequestOptions,
  ): Promise<ServiceResponse<T>>;
  /** Gives what the first sending gave, or nothing when the write has to wait. */
  queueOperation<T>(
    serviceName: string,
    method: string,
    params: unknown,
    meaning: WriteMeaning,
    send: () => Promise<T>,
  ): Promise<T | null>;
};

export function generateTraceId(): string {
  return `trace-${Math.random().toString(36).slice(2, 16)}`;
}

/** The query as an HTML form writes it; entries without a value are left out. */
export function buildQuery(params: QueryParams): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (value !== null && value !== undefined) query.append(name, String(value));
  }
  return query.toString();
}

export async function retryWithExponentialBackoff<T>(
  operation: () => Promise<T>,
  description: string,
  maxRetries = 3,
  baseDelay = 1000,
): Promise<T> {
  const pauses = Array.from({length: maxRetries}, (_, attempt) => baseDelay * 2 ** attempt);
  const attempts = maxRetries + 1;
  try {
    return await retry(async attempt => {
      try {
        return await operation();
      } catch (error) {
        console.warn(`Failed ${description}, attempt ${attempt} of ${attempts}:`, error);
        throw error;
      }
    }, pauses);
  } catch (error) {
    const reason = error instanceof Error ? error.message : JSON.stringify(error);
    throw new Error(`Failed ${description} after ${attempts} attempts: ${reason}`, {cause: error});
  }
}
