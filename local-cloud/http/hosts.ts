/** Names of this machine; the last one is how an Android emulator calls it. */
const LOCAL_HOSTS = /^(([\w-]+\.)?localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?$/i;

/** Pages from elsewhere get no answer, not even under a name that leads to this machine. */
export function isLocal({host, origin}: {host?: string; origin?: string}): boolean {
  const pageHost = origin === undefined ? host : hostOf(origin);
  return LOCAL_HOSTS.test(host ?? '') && LOCAL_HOSTS.test(pageHost ?? '');
}

/** `push` for http://push.localhost:9200; nothing for the app itself at http://localhost:9200. */
export function serviceOf(host: string | undefined): string | undefined {
  return host?.match(/^([\w-]+)\.localhost\b/i)?.[1]?.toLowerCase();
}

function hostOf(origin: string): string | undefined {
  return URL.canParse(origin) ? new URL(origin).host : undefined;
}
