/** Puts the values at "%1$s", "%2$s" and so on; a place without a value stays as it is. */
export function fillPositionalLabel(
  template: string | null | undefined,
  ...values: string[]
): string {
  return (template ?? '').replace(/%(\d+)\$s/g, (place, number) => values[number - 1] ?? place);
}
