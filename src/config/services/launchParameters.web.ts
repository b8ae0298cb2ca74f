/** The parameters of the address that opened the app. */
export function launchParameters(): Record<string, string> {
  return Object.fromEntries(new URLSearchParams(location.search));
}
