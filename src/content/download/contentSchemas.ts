import {z} from 'zod';

const text = z.string().nullish();
const texts = z.union([z.array(z.string()), z.string()]).nullish();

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

/** What the files of a unit hold; screens rely on it. */
export const LESSONS = z.union([z.array(LESSON.nullable()), z.record(z.string(), LESSON)]);
export const NUMBERS = z.record(z.string(), z.string());
export const CHARACTERS = z.record(
  z.string(),
  z.looseObject({transcript: text, path: text, guide: text}),
);
