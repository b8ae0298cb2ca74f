import {z} from 'zod';

/** What the gym gives and asks for. */
export const GRAMMAR_GYM_DEFAULTS = {
  bananaPoints: 100,
  gamesPerSection: 2,
  lives: 3,
  timerSeconds: 60,
} as const;

export const GRAMMAR_GYM_TIME_UP_RULE = {costsLife: true, endsGame: true} as const;

export const GAME_TITLE_KEY_BY_TYPE = {
  form_forge: 'txt_grammar_gym_form_forge',
  lane_sort: 'txt_grammar_gym_lane_sort',
} as const satisfies Record<GrammarGymGameType, string>;

export const FORM_FORGE_TITLE_KEY_BY_MODE = {
  ending: 'txt_grammar_gym_finish_the_verb',
  whole_word: 'txt_grammar_gym_form_forge_pick',
} as const;

const filledText = z.string().min(1);

/** The rule page of a section. */
const teachSchema = z.object({
  heading: z.string(),
  rule: z.string(),
  example: z.object({target: filledText, translation: z.string()}).nullable(),
  table: z.array(z.object({word: filledText, meaning: z.string()})),
  tips: z.array(filledText),
});

const exerciseSchema = z.object({
  id: filledText,
  /** The right form, or the label of the right lane. */
  correct: filledText,
  wrong: z.array(filledText).min(1).max(5),
  fullAnswer: filledText,
  translation: z.string(),
  /** Of what the learner sees: the sentence with its gap, or the word on the card. */
  promptTranslation: z.string(),
  feedback: z.string(),
  accepted: z.array(filledText).optional(),
  context: z.string().optional(),
  pos: z.record(z.string(), z.string()).optional(),
});

export const formForgeExerciseSchema = exerciseSchema.extend({
  beforeGap: z.string(),
  afterGap: z.string(),
  mode: z.enum(['whole_word', 'ending']),
});

export const laneSortExerciseSchema = exerciseSchema.extend({prompt: filledText});

const sectionSchema = z.object({
  /** The base of its games' ids. */
  id: filledText,
  kind: z.enum(['new', 'review']),
  topic: z.string(),
  description: z.string(),
  teach: teachSchema,
});

export const formForgeSectionSchema = sectionSchema.extend({
  type: z.literal('form_forge'),
  exercises: z.array(formForgeExerciseSchema),
});

export const laneSortSectionSchema = sectionSchema
  .extend({
    type: z.literal('lane_sort'),
    exercises: z.array(laneSortExerciseSchema),
    lanes: z.array(z.object({label: filledText, subtitle: z.string().optional()})).min(2),
  })
  .superRefine(({lanes, exercises}, context) => {
    const labels = new Set(lanes.map(({label}) => label));
    if (labels.size < lanes.length) {
      context.addIssue({
        code: 'custom',
        path: ['lanes'],
        message: 'Lane labels must be unique',
      });
    }
    for (const [index, {correct}] of exercises.entries()) {
      if (labels.has(correct)) continue;
      context.addIssue({
        code: 'custom',
        path: ['exercises', index, 'correct'],
        message: `'${correct}' is not a lane`,
      });
    }
  });

export type Teach = z.infer<typeof teachSchema>;
export type FormForgeExercise = z.infer<typeof formForgeExerciseSchema>;
export type LaneSortExercise = z.infer<typeof laneSortExerciseSchema>;
export type FormForgeSection = z.infer<typeof formForgeSectionSchema>;
export type LaneSortSection = z.infer<typeof laneSortSectionSchema>;

/** The kinds of games that this version can play. */
const SCHEMA_BY_TYPE = {
  form_forge: formForgeSectionSchema,
  lane_sort: laneSortSectionSchema,
};
export type GrammarGymGameType = keyof typeof SCHEMA_BY_TYPE;
/** A workout game is a section, too, with a part of the exercises. */
export type GrammarGymSection = z.infer<(typeof SCHEMA_BY_TYPE)[GrammarGymGameType]>;

/** The backend may add games that only later versions play. */
const otherSectionSchema = z.object({id: z.string(), type: z.string()});
type AnySection = GrammarGymSection | z.infer<typeof otherSectionSchema>;

/** Its type says which form a section has to have, so that a problem names the field that is wrong. */
const anySectionSchema = otherSectionSchema.loose().transform((section, context): AnySection => {
  const schema: z.ZodType<AnySection> = isSupportedSection(section)
    ? SCHEMA_BY_TYPE[section.type]
    : otherSectionSchema;
  const {data, error} = schema.safeParse(section);
  if (data) return data;
  for (const {message, path} of error.issues) {
    context.addIssue({code: 'custom', message, path});
  }
  return z.NEVER;
});

export const grammarGymFileSchema = z.object({
  schemaVersion: z.literal(4),
  language: filledText,
  updatedAt: z.string(),
  gyms: z.array(
    z.object({
      /** The unit's place on the course path, from 1. Not its id. */
      unit: z.int().min(1),
      id: filledText,
      title: z.string(),
      sections: z.array(anySectionSchema),
    }),
  ),
});

export type GrammarGym = Omit<z.infer<typeof grammarGymFileSchema>['gyms'][number], 'sections'> & {
  sections: GrammarGymSection[];
};

export function isSupportedSection(section: {type: string}): section is GrammarGymSection {
  return Object.hasOwn(SCHEMA_BY_TYPE, section.type);
}

/** What there is to play. One mistake anywhere refuses the whole file. */
export function parseGrammarGymFile(file: unknown): GrammarGym[] {
  const {data, error} = grammarGymFileSchema.safeParse(file);
  if (!data) {
    const problem = error.issues[0];
    throw new Error(`Invalid Grammar Gym file at ${problem?.path.join('.')}: ${problem?.message}`);
  }
  return data.gyms
    .map(gym => ({
      ...gym,
      sections: gym.sections
        .filter(isSupportedSection)
        .filter(({exercises}) => exercises.length > 0),
    }))
    .filter(({sections}) => sections.length > 0);
}

export const getGymForUnit = (gyms: readonly GrammarGym[], unit: number): GrammarGym | undefined =>
  gyms.find(gym => gym.unit === unit);

/** Cuts each section into rounds. All sections play their first before any plays its second. */
export function toWorkoutGames(
  sections: readonly GrammarGymSection[],
  gamesPerSection: number,
): GrammarGymSection[] {
  const rounds = Array.from({length: gamesPerSection}, (_, round) => round);
  return rounds
    .flatMap(round => sections.map(section => toRound(section, round, gamesPerSection)))
    .filter(({exercises}) => exercises.length > 0);
}

function toRound<Section extends GrammarGymSection>(
  section: Section,
  round: number,
  rounds: number,
): Section {
  const size = Math.ceil(section.exercises.length / rounds);
  return {
    ...section,
    id: `${section.id}.${round + 1}`,
    exercises: section.exercises.slice(round * size, (round + 1) * size),
  };
}
