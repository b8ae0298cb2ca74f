import {httpFetch} from './http';

/** Gives up when no response has come within `timeout` milliseconds. Reading its body may take longer. */
export async function fetchWithTimeout(
  url: string,
  {timeout = 100, ...options}: RequestInit & {timeout?: number} = {},
): Promise<Response> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    return await httpFetch(url, {...options, signal: abort.signal});
  } finally {
    clearTimeout(timer);
  }
}
