import {z} from 'zod';
import {getCurrentWeekNumber} from '@/lib/dates';
import type {UnitCrowns} from '@/store/slices/profileProgress';

/** Kept as they come, for one odd value must not cost a learner the others; only texts become numbers. */
const unitCrowns = z
  .record(
    z.string(),
    z.record(
      z.string(),
      z.unknown().transform(crowns => (typeof crowns === 'string' ? Number(crowns) : crowns)),
    ),
  )
  .transform(crowns => crowns as UnitCrowns)
  .catch({});
const dayTotals = z
  .union([z.array(z.number()), z.record(z.string(), z.number()).transform(Object.values)])
  .catch([0, 0, 0, 0, 0, 0, 0]);

const schema = z.object({
  goal: z
    .object({
      weekNumber: z.number().catch(() => getCurrentWeekNumber()),
      weeklyGraphData: dayTotals,
    })
    .catch(() => ({weekNumber: getCurrentWeekNumber(), weeklyGraphData: [0, 0, 0, 0, 0, 0, 0]})),
  bananas: z.number().catch(0),
  coins: z.number().catch(0),
  lastCompletedLesson: z.object({unit: z.number(), lesson: z.number()}).optional().catch(undefined),
  progress: unitCrowns,
  progressChatbot: z.record(z.string(), z.unknown()).catch({}),
  progressAITutor: z
    .record(
      z.string(),
      z
        .object({
          completed: z.unknown().optional().transform(Boolean),
          completedAt: z.number().catch(0),
          crown: z.number().catch(0),
        })
        .catch({completed: false, completedAt: 0, crown: 0}),
    )
    .optional()
    .catch(undefined),
  uniqueProgress: z.record(z.string(), unitCrowns).catch({}),
  equivalentUnitGroups: z
    .array(z.looseObject({unitIds: z.array(z.union([z.string(), z.number()]))}))
    .catch([]),
});

export type LanguageDocument = z.infer<typeof schema>;

export const readLanguageDocument = (document: unknown): LanguageDocument =>
  schema.parse(document ?? {});
