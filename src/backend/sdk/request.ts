import {retry} from '@/lib/retry';
import type {ServiceResponse} from './wire';

export type QueryParams = Record<string, string | number | boolean | null | undefined>;

export type RequestOptions = {
  httpMethod?: 'GET' | 'POST' | 'PATCH';
  /** The body, which a GET never has. */
  params?: unknown;
  queryParams?: QueryParams;
  version?: string;
};

/** How services and the push channel reach the client that owns them. */
export type InternalOperations = {
  getAuthToken(): Promise<string>;
  getServiceUrl(serviceName: string): string;
  makeRequest<T>(
    serviceName: string,
    method: string,
    options?: RequestOptions,
  ): Promise<ServiceResponse<T>>;
  write<T>(
    serviceName: string,
    method: string,
    params: unknown,
  ): Promise<ServiceResponse<T> | null>;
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

const PAUSES_MS = [1000, 2000, 4000];

export async function retryWithExponentialBackoff<T>(
  operation: () => Promise<T>,
  description: string,
): Promise<T> {
  try {
    return await retry(operation, PAUSES_MS);
  } catch (error) {
    const reason = error instanceof Error ? error.message : JSON.stringify(error);
    const attempts = PAUSES_MS.length + 1;
    throw new Error(`Failed ${description} after ${attempts} attempts: ${reason}`, {cause: error});
  }
}
