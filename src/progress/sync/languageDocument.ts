import {z} from 'zod';
import type {Crowns, LanguageProgress} from '@/backend/sdk/wire';
import {getCurrentWeekNumber} from '@/lib/dates';
import {field} from './documentField';

const NO_POINTS = [0, 0, 0, 0, 0, 0, 0];

/** Kept as they come, for one odd value must not cost a learner the others; only texts become numbers. */
const crowns = z
  .record(
    z.string(),
    z.record(
      z.string(),
      z.unknown().transform(count => (typeof count === 'string' ? Number(count) : count)),
    ),
  )
  .transform(units => units as Crowns);
const dayTotals = z.union([
  z.array(z.number()),
  z.record(z.string(), z.number()).transform(Object.values<number>),
]);
const tutorLesson = z
  .object({
    completed: z.unknown().optional().transform(Boolean),
    completedAt: z.number().catch(0),
    crown: z.number().catch(0),
  })
  .catch({completed: false, completedAt: 0, crown: 0});

const schema = z.object({
  goal: field(
    z.object({
      weekNumber: field(z.number(), getCurrentWeekNumber),
      weeklyGraphData: field(dayTotals, () => NO_POINTS),
    }),
    () => ({weekNumber: getCurrentWeekNumber(), weeklyGraphData: NO_POINTS}),
  ),
  bananas: field(z.number(), () => 0),
  coins: field(z.number(), () => 0),
  isExtraContentAvailable: z.boolean().optional().catch(undefined),
  lastCompletedLesson: field(
    z.object({unit: z.number(), lesson: z.number()}).nullable(),
    () => null,
  ),
  progress: field(crowns, () => ({})),
  progressChatbot: field(z.record(z.string(), z.unknown()), () => ({})),
  progressAITutor: z.record(z.string(), tutorLesson).optional().catch(undefined),
  uniqueProgress: field(z.record(z.string(), crowns), () => ({})),
  equivalentUnitGroups: field(
    z.array(z.looseObject({unitIds: z.array(z.union([z.string(), z.number()]))})),
    () => [],
  ),
} satisfies Record<keyof LanguageProgress, z.ZodType>);

export type LanguageDocument = z.infer<typeof schema>;

export const readLanguageDocument = (document: unknown): LanguageDocument =>
  schema.parse(document ?? {});
