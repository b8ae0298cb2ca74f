import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchWithTimeout} from '@/lib/fetchWithTimeout';

/** The JSON of an address on the content site; null when it can't be had, which has been reported. */
export async function fetchWordpressContent<T = unknown>(
  url: string,
  timeoutMs: number,
): Promise<T | null> {
  const startedAt = Date.now();
  let status: number | undefined;
  try {
    return await fetchWithTimeout<T>(url, {timeout: timeoutMs}, async response => {
      status = response.status;
      if (!response.ok) throw new Error(`WordPress responded ${status}`);
      return response.json();
    });
  } catch (error) {
    leaveBreadcrumb('WordPress fetch failed', {url, status, durationMs: Date.now() - startedAt});
    void BugTracker.notify(error instanceof Error ? error : new Error(String(error)));
    return null;
  }
}
