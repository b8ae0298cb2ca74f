/** Any value as text; unlike `String`, it also takes objects that have no text form. */
export function stringifyUnknown(value: unknown): string {
  try {
    return String(value);
  } catch {
    return Object.prototype.toString.call(value);
  }
}
