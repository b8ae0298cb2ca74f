import {httpFetch} from './http';

/** Fetches and reads an answer, and gives up when that takes longer than `timeout` milliseconds. */
export async function fetchWithTimeout<Answer>(
  url: string,
  {timeout = 100, ...options}: RequestInit & {timeout?: number},
  read: (response: Response) => Promise<Answer>,
): Promise<Answer> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await read(await httpFetch(url, {...options, signal: abort.signal}));
    // Android gives what has come until then as if it were all.
    if (abort.signal.aborted) throw new TypeError('Network request failed');
    return answer;
  } finally {
    clearTimeout(timer);
  }
}
