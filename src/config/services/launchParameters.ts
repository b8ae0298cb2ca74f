/** On a phone, links reach the attribution service through its own library. */
export function launchParameters(): Record<string, string> {
  return {};
}
