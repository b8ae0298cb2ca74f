/**
 * `fetch` whose failure looks the same everywhere: a request without an answer throws the type error
 * "Network request failed", as phones do, also where a browser says "Failed to fetch".
 */
export async function httpFetch(url: string, init?: RequestInit): Promise<Response> {
  try {
    return await fetch(url, init);
  } catch (error) {
    throw error instanceof TypeError ? new TypeError('Network request failed') : error;
  }
}
