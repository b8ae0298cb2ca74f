/**
 * `fetch` whose failure looks the same everywhere: a request without an answer throws the type error
 * "Network request failed". Browsers word theirs differently, and Expo's `fetch` on phones throws a
 * plain error that begins with "fetch failed".
 */
export async function httpFetch(url: string, init?: RequestInit): Promise<Response> {
  try {
    return await fetch(url, init);
  } catch (error) {
    const isUnanswered =
      error instanceof TypeError ||
      (error instanceof Error && error.message.startsWith('fetch failed'));
    throw isUnanswered ? new TypeError('Network request failed') : error;
  }
}
