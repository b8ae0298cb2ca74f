import {z} from 'zod';
import type {Crowns, Fields, LanguageProgress, TutorLesson} from '@/backend/sdk/wire';
import {getCurrentWeekNumber} from '@/lib/dates';
import {field} from './documentField';

type UnitGroup = NonNullable<LanguageProgress['equivalentUnitGroups']>[number];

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
  } satisfies Fields<TutorLesson>)
  .catch({completed: false, completedAt: 0, crown: 0});

const schema = z.object({
  goal: field(
    z.object({
      weekNumber: field(z.number(), getCurrentWeekNumber),
      weeklyGraphData: field(dayTotals, () => NO_POINTS),
    } satisfies Fields<LanguageProgress['goal']>),
    () => ({weekNumber: getCurrentWeekNumber(), weeklyGraphData: NO_POINTS}),
  ),
  bananas: field(z.number(), () => 0),
  coins: field(z.number(), () => 0),
  isExtraContentAvailable: z.boolean().optional().catch(undefined),
  lastCompletedLesson: field(
    z
      .object({unit: z.number(), lesson: z.number()} satisfies Fields<
        LanguageProgress['lastCompletedLesson']
      >)
      .nullable(),
    () => null,
  ),
  progress: field(crowns, () => ({})),
  progressChatbot: field(z.record(z.string(), z.unknown()), () => ({})),
  progressAITutor: z.record(z.string(), tutorLesson).optional().catch(undefined),
  uniqueProgress: field(z.record(z.string(), crowns), () => ({})),
  equivalentUnitGroups: field(
    z.array(
      z.looseObject({
        unitIds: z.array(z.union([z.string(), z.number()])),
      } satisfies Fields<UnitGroup>),
    ),
    () => [],
  ),
} satisfies Required<Fields<LanguageProgress>>);

export type LanguageDocument = z.infer<typeof schema>;

export const readLanguageDocument = (document: unknown): LanguageDocument =>
  schema.parse(document ?? {});
