export type LabelArgument = string | number | boolean | null | undefined;

const PLACEHOLDER = /%(?:(\d+)\$)?[ds]/g;

/**
 * Fills "%s", "%d" and numbered placeholders such as "%2$s". A placeholder without an argument stays visible.
 *
 * Every placeholder moves the running index on, numbered ones too: translators mix both forms and rely on it.
 */
export function formatLabel(
  template: string | null | undefined,
  ...args: readonly LabelArgument[]
): string {
  if (!template) {
    return '';
  }
  let running = 0;
  return template.replace(PLACEHOLDER, (placeholder, number?: string) => {
    const value = args[number === undefined ? running : Number(number) - 1];
    running += 1;
    return value === undefined ? placeholder : String(value);
  });
}

/**
 * Puts a value in the place of the first occurrence of one token, for texts that name their tokens or whose numbers
 * are filled one after the other. The value stands as it is, whatever signs a learner's name may hold.
 */
export function fillPlaceholder(
  text: string | null | undefined,
  placeholder: string,
  value: string | number,
): string {
  return (text ?? '').replace(placeholder, () => String(value));
}
