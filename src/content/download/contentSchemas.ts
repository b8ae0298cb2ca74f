import {z} from 'zod';
import {isString} from '@/lib/text';

const text = z.string().nullish();
/** Readers take any form but a list that holds something else than texts. */
const texts = z
  .unknown()
  .refine(value => !Array.isArray(value) || value.every(isString))
  .optional();

/** Words, sentences or dialogue lines by content id. */
export const LESSON = z.record(
  z.string(),
  z.looseObject({
    original: text,
    transcript: text,
    word: text,
    speaker: z.union([z.number(), z.string()]).nullish(),
    alternatives: texts,
    transcriptionAlternatives: texts,
  }),
);

/** Some files write a lesson without items as an empty list. */
const LESSON_OR_NONE = z.union([LESSON, z.tuple([])]);

/**
 * What the files of a unit hold. Wrong types would lock the learner out of the screens that stumble
 * over them; what readers can take passes, for a refused file keeps the whole unit away.
 */
export const LESSONS = z.union([
  z.array(LESSON_OR_NONE.nullable()),
  z.record(z.string(), LESSON_OR_NONE),
]);
/** Readers pass over what is no text. */
export const NUMBERS = z.record(z.string(), z.unknown());
export const CHARACTERS = z.record(
  z.string(),
  z.looseObject({transcript: text, path: text, guide: text}),
);
