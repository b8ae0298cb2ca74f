export function isHttpsLink(value: unknown): value is string {
  return typeof value === 'string' && value.includes('https://');
}
