export const isHttpsLink = (value: unknown): value is string =>
  typeof value === 'string' && value.includes('https://');
