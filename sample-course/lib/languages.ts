/** The languages of the course, each with the title of its column in the tables. */
export const LANGUAGES = {en: 'english', th: 'thai', es: 'spanish'} as const;

export type Language = keyof typeof LANGUAGES;
export type LanguageColumn = (typeof LANGUAGES)[Language];

/** What learners who speak English can learn. */
export const TARGETS = ['th', 'es'] as const satisfies Language[];
