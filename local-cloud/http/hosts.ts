/** Names of this machine; the last one is how an Android emulator calls it. */
const LOCAL_HOSTS = /^(([\w-]+\.)?localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?$/i;

export function isLocalHost(host: string | undefined): boolean {
  return host !== undefined && LOCAL_HOSTS.test(host);
}

/** `push` for http://push.localhost:9200; nothing for the app itself at http://localhost:9200. */
export function serviceOf(host: string | undefined): string | undefined {
  return host?.match(/^([\w-]+)\.localhost\b/i)?.[1]?.toLowerCase();
}
