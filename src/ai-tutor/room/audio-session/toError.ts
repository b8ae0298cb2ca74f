/** An error as it is; anything else with a word on where it came from. */
export function toError(value: unknown, context: string): Error {
  return value instanceof Error ? value : new Error(`${context}: ${describe(value)}`);
}

function describe(value: unknown): string {
  try {
    const text = JSON.stringify(value);
    if (text) return text;
  } catch {
    // A circle, or a number that is too large.
  }
  return Object.prototype.toString.call(value);
}
