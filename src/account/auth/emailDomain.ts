/** All that reports may tell of an address. */
export const emailDomain = (email: string | null | undefined): string | undefined =>
  email?.split('@')[1];
