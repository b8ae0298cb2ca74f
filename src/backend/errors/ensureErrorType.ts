/** Whatever was thrown, as an error. */
export function ensureErrorType(value: unknown): Error {
  if (isError(value)) return value;
  return new Error(describe(value));
}

function isError(value: unknown): value is Error {
  try {
    return value instanceof Error;
  } catch {
    return false;
  }
}

function describe(value: unknown): string {
  if (typeof value === 'object') {
    try {
      return JSON.stringify(value) ?? String(value);
    } catch {
      // Falls back to the text form, for example for a cycle.
    }
  }
  try {
    return String(value);
  } catch {
    return 'Unserializable error';
  }
}
