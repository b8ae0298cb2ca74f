/** Older ids name their unit by its first two digits: "u0101". */
const LEGACY_ID = /^u\d{4}$/;
const NEW_ID = /^[a-z]{2}-u\d{2}(-l\d{2})?$/;

/** Such a lesson, "th-u01" or "th-u01-l02", is tied to its unit by the catalogue. */
export const isNewSchemeAITutorLessonId = (id: string | undefined): boolean =>
  NEW_ID.test(id ?? '');

export const isValidAITutorLessonId = (id: unknown): id is string =>
  typeof id === 'string' && (LEGACY_ID.test(id) || NEW_ID.test(id));

export const isValidAITutorUnitStorageId = (unit: unknown): unit is string =>
  typeof unit === 'string' && unit !== '';
