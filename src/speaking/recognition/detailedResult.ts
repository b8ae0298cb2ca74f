import {z} from 'zod';

// The service's detailed answer to one phrase, as far as the app reads it.

const Word = z.looseObject({
  Word: z.string().catch(''),
  PronunciationAssessment: z
    .looseObject({
      AccuracyScore: z.number().optional().catch(undefined),
      ErrorType: z.string().optional().catch(undefined),
    })
    .optional()
    .catch(undefined),
});
const Alternative = z.looseObject({
  Confidence: z.number().catch(0),
  Lexical: z.string().catch(''),
  Display: z.string().catch(''),
  Words: z.array(Word).catch([]),
});
const DetailedResult = z.looseObject({NBest: z.array(Alternative).catch([])});

export type AssessedWord = z.infer<typeof Word>;
export type Alternative = z.infer<typeof Alternative>;

/** What may have been said, best first; nothing when the answer is no JSON. */
export function readAlternatives(json: string | null | undefined): Alternative[] | undefined {
  try {
    return DetailedResult.parse(JSON.parse(json ?? '')).NBest;
  } catch {
    return undefined;
  }
}
