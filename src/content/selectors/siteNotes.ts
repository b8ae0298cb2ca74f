import {parseLessonKey} from '@/lib/contentIds';
import type {WordpressNote, WordpressNotes} from '@/store/slices/grammarAndCulture';

/** One list of titles serves both courses; only the keys of the unique course have a prefix. */
const isOfCourse = (prefix: string, isUniqueCourse: boolean) => (prefix !== '') === isUniqueCourse;

const byUnitAndLesson = (a: WordpressNote, b: WordpressNote) =>
  a.unit.localeCompare(b.unit) || a.lesson.localeCompare(b.lesson);

/** The grammar pages of the units, by unit and lesson. */
export function grammarNotesOfUnits(
  units: readonly string[] | null | undefined,
  titles: WordpressNotes | null | undefined,
  {isUniqueCourse}: {isUniqueCourse: boolean},
): WordpressNote[] {
  const keys = Object.entries(titles ?? {}).map(([key, note]) => ({...parseLessonKey(key), note}));
  return (units ?? [])
    .flatMap(id =>
      keys
        .filter(
          ({prefix = '', unit, lesson}) =>
            unit === id && Number(lesson) > 0 && isOfCourse(prefix, isUniqueCourse),
        )
        .map(({note}) => note),
    )
    .sort(byUnitAndLesson);
}
