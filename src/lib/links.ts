/** An uploaded photo; only the local cloud serves them without encryption. */
export function isWebAddress(value: unknown): value is string {
  return typeof value === 'string' && /https?:\/\//.test(value);
}
