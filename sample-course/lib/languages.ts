/**
 * The languages of the course, each with the title of its column in the tables. Who speaks one of
 * them can learn the others.
 */
export const LANGUAGES = {en: 'english', th: 'thai', es: 'spanish'} as const;

export type Language = keyof typeof LANGUAGES;
export const ALL_LANGUAGES = Object.keys(LANGUAGES) as Language[];
export type LanguageColumn = (typeof LANGUAGES)[Language];
