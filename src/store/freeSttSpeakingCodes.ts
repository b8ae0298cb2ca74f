/** Fields of a language course that older course lists still carry. The app never keeps them. */
export const FREE_STT_SPEAKING_CODE_FIELDS = [
  'langCodeSpeakingAndroid',
  'langCodeSpeakingIos',
] as const;

type Courses<Course> = Readonly<Record<string, Course | null | undefined>>;
type FreeSttField = (typeof FREE_STT_SPEAKING_CODE_FIELDS)[number];

export function hasFreeSttSpeakingCodes(courses: Courses<object> | null | undefined): boolean {
  return Object.values(courses ?? {}).some(
    course => course && FREE_STT_SPEAKING_CODE_FIELDS.some(field => field in course),
  );
}

export function omitFreeSttSpeakingCodes<Course extends object>(
  courses: Courses<Course> | null | undefined,
): Record<string, Omit<Course, FreeSttField>> {
  return Object.fromEntries(
    Object.entries(courses ?? {}).map(([langCode, course]) => {
      const kept: Partial<Record<FreeSttField, unknown>> & object = {...course};
      for (const field of FREE_STT_SPEAKING_CODE_FIELDS) {
        delete kept[field];
      }
      return [langCode, kept as Omit<Course, FreeSttField>];
    }),
  );
}
