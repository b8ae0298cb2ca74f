/** An object that is neither null nor a list. */
export function isPlainRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export const isFilledRecord = (value: unknown): value is Record<string, unknown> =>
  isPlainRecord(value) && Object.keys(value).length > 0;
