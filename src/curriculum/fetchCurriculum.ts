import {z} from 'zod';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {Curriculum} from '@/store/slices/curriculum';
import {getDefaultCurriculum} from './defaultCurriculum';

const CurriculumSchema = z.looseObject({
  version: z.number().catch(1),
  source: z.string().catch(''),
  nativeLanguages: z.array(z.string()).catch([]),
  updatedAt: z.coerce.string().catch(''),
  levels: z.array(
    z.looseObject({id: z.string(), labelKey: z.string(), units: z.array(z.string()).catch([])}),
  ),
});

/** Always gives a curriculum: the built-in one when the service fails. */
export async function fetchCurriculum(pair: {
  nativeLanguage: string;
  targetLanguage: string;
}): Promise<Curriculum> {
  try {
    if (!sdk?.curriculum) throw new Error('SDK curriculum module not initialized');
    const answer = await sdk.curriculum.getCurriculum(pair);
    return CurriculumSchema.parse(answer?.curriculum);
  } catch (error) {
    if (error instanceof Error) void BugTracker.notify(error);
    return getDefaultCurriculum();
  }
}
