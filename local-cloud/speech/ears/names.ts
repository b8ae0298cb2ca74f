/** Two ways to write the same words sound alike. */
export const lettersOf = (text: string): string =>
  text.toLowerCase().replace(/[^\p{L}\p{M}\p{N}]/gu, '');

/** By which the ears know a text. */
export const nameOf = (language: string, text: string): string => `${language}:${lettersOf(text)}`;
