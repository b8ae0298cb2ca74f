/*
 * Records what learners achieve in each target language and serves it back. Most writes go through
 * `change`, which reads the stored progress, applies a pure update and stores the result. A
 * finished activity normally arrives as one batch that touches points, week, crowns, checklist and
 * mistakes, and it is recorded once only. The smaller operations each change a single part and
 * have no such guard, so sending an adding one twice counts twice. Weak words are kept apart from
 * the progress and have their own two operations.
 */
import {createHash} from 'node:crypto';
import {z} from 'zod';
import type {
  Fields,
  LanguageProgress,
  ProgressBatch,
  ProgressData,
  TutorLesson,
  UnitMapping,
} from '@/backend/sdk/wire';
import {getCurrentWeekNumber} from '@/lib/dates';
import {VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {calculateCrowns} from '@/progress/crowns';
import type {Accounts} from '../accounts/accounts';
import type {CourseContent} from '../content/courseContent';
import type {Database, Table} from '../data/database';
import {HttpError} from '../http/router';
import {languageCode} from '../learners/languageCode';
import {
  addCrowns,
  addToWeek,
  addTutorLessons,
  copyUnits,
  readLanguageProgress,
  startWeek,
  toStored,
} from '../learners/languageProgress';
import type {Learners} from '../learners/learners';
import {recordLesson} from '../learners/onboardingChecklist';
import {addMistakes, clearWeakWords, readWeakWords} from '../learners/weakWords';
import type {Service} from './service';
import {readRewardPoints} from './streakService';

/**
 * Both the largest `limit` a request may ask for and the one it gets without asking.
 */
const LONGEST_LIST = 100;

const language = z.object({targetLanguage: languageCode});
const points = z.number().min(0);
/**
 * Takes `"12"` as well as `12` and gives the number; negative and broken numbers are refused.
 */
const id = z.coerce.number().int().min(0);

/**
 * Checked alone here, so that the batch and `updateWeeklyGraph` accept the same days and points.
 */
const weeklyGraph = z.object({
  addedPoints: points,
  currentDayPoints: points,
  dayNumber: z.number().int().min(0).max(6),
} satisfies Fields<ProgressData['weeklyGraph']>);

const lessonCrowns = z.object({
  crowns: z.number().min(0).max(3),
  isUniqueCourse: z.boolean().default(false),
  lessonId: id,
  nativeLanguage: languageCode.optional(),
  unitId: id,
} satisfies Fields<ProgressData['lessonCrowns']>);

const tutorLesson = z.object({
  completed: z.literal(true),
  completedAt: z.number(),
  crown: z.number(),
} satisfies Fields<TutorLesson>);

/**
 * Of the points and coins, the `current` totals are required but not used for the progress; only
 * what was added counts.
 */
const batch = z.object({
  targetLanguage: languageCode,
  progressData: z.object({
    bananaPoints: z.object({addedPoints: points, currentPoints: points} satisfies Fields<
      ProgressData['bananaPoints']
    >),
    coins: z.object({addedCoins: points, currentCoins: points} satisfies Fields<
      ProgressData['coins']
    >),
    weekNumber: z.number().int().min(1).max(53),
    weeklyGraph,
    lessonCrowns: lessonCrowns.optional(),
    chatbotId: id.optional(),
    onboardingChecklist: z
      .object({
        firstLesson: z.boolean().optional(),
        addLearn8WordCount: z.boolean().optional(),
      } satisfies Fields<ProgressData['onboardingChecklist']>)
      .optional(),
    progressAITutor: z.record(z.string(), tutorLesson).optional(),
    finishedAtUtc: z.number().optional(),
  } satisfies Fields<ProgressData>),
  lessonSignals: z
    .object({
      attemptId: z.string().min(1).max(100),
      eventAtUtc: z.number(),
      results: z
        .array(
          z.object({
            gameType: z.string(),
            mistakeItemIds: z.array(z.string()).max(100),
            answeredItemIds: z.array(z.string()).max(100),
          }),
        )
        .max(50),
    })
    .optional(),
} satisfies Fields<ProgressBatch>);

interface Parts {
  accounts: Accounts;
  content: CourseContent;
  database: Database;
  learners: Learners;
}

export function serveProgress(
  service: Service,
  {accounts, learners, database, content}: Parts,
): void {
  // Its keys are `uid/activity`, its values the time of recording.
  const attempts: Table<number> = database.table('attempts');
  accounts.onRemoved(uid => {
    for (const [attempt] of attempts.entries()) {
      // The slash belongs to the test: without it, removing `ab` would also remove the attempts of
      // `abc`.
      if (attempt.startsWith(`${uid}/`)) attempts.delete(attempt);
    }
  });

  const read = (uid: string, targetLanguage: string) =>
    readLanguageProgress(learners.read(uid, 'languageProgress', targetLanguage));

  // Reading, updating and writing happen without an await between them, so no other request can
  // slip in and have its change overwritten. `update` gets the full progress and must return all
  // of it, not only the changed part.
  function change(
    uid: string,
    targetLanguage: string,
    update: (progress: LanguageProgress) => LanguageProgress,
  ): void {
    const progress = toStored(update(read(uid, targetLanguage)));
    learners.write(uid, progress, 'languageProgress', targetLanguage);
  }

  service.post('batchUpdateProgressData', batch, ({uid, body}) => {
    const {targetLanguage, progressData, lessonSignals} = body;
    // An activity that is recorded again may come with other totals from before it.
    const activity = lessonSignals?.attemptId ?? progressData.finishedAtUtc ?? fingerprint(body);
    // The device's attempt id comes first, then the time of finishing; the hash of the whole body
    // is the last resort, because it differs as soon as any total does. With attempt `a7`, learner
    // `u1` gets the key `u1/a7`.
    const attempt = `${uid}/${activity}`;
    // Thrown before anything is written, so a repeated sending leaves points and crowns as they
    // are. The client can tell this case by the code.
    if (attempts.get(attempt)) {
      throw new HttpError(409, {
        error: {code: 'DUPLICATE_ATTEMPT', message: 'This activity is already recorded'},
      });
    }
    // Nothing is awaited between the check and this mark, so two sendings that arrive together
    // can't both pass.
    attempts.set(attempt, Date.now());

    // What the device had before does not count: it may include lessons that its queue sends later.
    const {bananaPoints, coins, chatbotId, progressAITutor, onboardingChecklist} = progressData;
    const crowns = progressData.lessonCrowns;
    // Without a network a device doesn't know that another one has reached the milestone, or the day before it.
    const reward = readRewardPoints(learners, uid, progressData.finishedAtUtc);
    // If a reward is known here, it replaces the device's own sum. With 20 points for the week and
    // a reward of 50, the learner gets 70, whatever `bananaPoints` says; a reward of 0 leaves 20.
    // Only undefined lets the device's number stand.
    const addedPoints =
      reward === undefined
        ? bananaPoints.addedPoints
        : progressData.weeklyGraph.addedPoints + reward;
    // Each step takes the result of the one before, so all parts of the activity are stored in a
    // single write.
    change(uid, targetLanguage, before => {
      let after: LanguageProgress = {
        ...before,
        bananas: before.bananas + addedPoints,
        coins: before.coins + coins.addedCoins,
      };
      // The week gets its points as the device sent them, without the reward.
      after = addToWeek(after, progressData.weekNumber, progressData.weeklyGraph);
      if (crowns) after = addCrowns(after, toLessonCrowns(crowns));
      if (progressAITutor) after = addTutorLessons(after, progressAITutor);
      // An id of 0 counts as no dialogue here.
      return chatbotId ? addDialogue(after, chatbotId) : after;
    });
    // Needs the crowns, too, since unit and lesson make up the key that tells lessons apart, such
    // as `es 3 12`.
    if (onboardingChecklist && crowns) {
      recordLesson(learners, uid, {
        key: `${targetLanguage} ${crowns.unitId} ${crowns.lessonId}`,
        isFirstLesson: onboardingChecklist.firstLesson === true,
        teachesWords:
          onboardingChecklist.addLearn8WordCount === true &&
          VOCABULARY_LESSON_CODES.includes(crowns.lessonId),
      });
    }
    // Kept outside `change`, because mistakes belong to the weak words and not to the language's
    // progress.
    if (lessonSignals) addMistakes(learners, uid, targetLanguage, lessonSignals);
  });

  service.post('getUserLanguageProgress', language, ({uid, body}) =>
    read(uid, body.targetLanguage),
  );
  // The newer form also says which units stand for one another; here every unit stands for itself.
  service.get(
    'getUserLanguageProgress',
    language,
    ({uid, body}): LanguageProgress => ({
      ...read(uid, body.targetLanguage),
      equivalentUnitGroups: [],
    }),
  );

  service.post(
    'updateWeekNumber',
    language.extend({weekNumber: z.number().int().min(1).max(53)}),
    ({uid, body}) =>
      change(uid, body.targetLanguage, progress => startWeek(progress, body.weekNumber)),
  );
  // The schema's fields lie beside `targetLanguage`, not inside `lessonCrowns` as in a batch, so
  // `body` itself can be converted.
  service.post('updateUserLessonCrowns', language.extend(lessonCrowns.shape), ({uid, body}) =>
    change(uid, body.targetLanguage, progress => addCrowns(progress, toLessonCrowns(body))),
  );
  service.post(
    'updateUserCrowns',
    language.extend({
      unitId: id,
      lesson: id,
      wrongAnswers: id,
      isExam: z.boolean(),
      isWritingGame: z.boolean(),
      isUniqueCourse: z.boolean(),
      nativeLanguage: languageCode,
    }),
    ({uid, body: {lesson, wrongAnswers, isExam, isWritingGame, ...body}}) => {
      // This form sends the number of mistakes instead of crowns. They are computed here, and
      // `lesson` is renamed to `lessonId`, so that the rest takes the same way as other crowns.
      const crowns = calculateCrowns(wrongAnswers, isExam, isWritingGame);
      change(uid, body.targetLanguage, progress =>
        addCrowns(progress, toLessonCrowns({...body, lessonId: lesson, crowns})),
      );
    },
  );
  service.post(
    'bulkCopyUnits',
    language.extend({
      mappings: z.array(z.object({from: id, to: id} satisfies Fields<UnitMapping>)),
    }),
    ({uid, body}) =>
      change(uid, body.targetLanguage, progress => copyUnits(progress, body.mappings)),
  );

  // Sets the total, so repeating it does no harm, while `updateUserCoins` adds to it.
  service.post('updateCoins', language.extend({totalCoins: points}), ({uid, body}) =>
    change(uid, body.targetLanguage, progress => ({...progress, coins: body.totalCoins})),
  );
  service.post('updateUserCoins', language.extend({addedCoins: points}), ({uid, body}) =>
    change(uid, body.targetLanguage, progress => ({
      ...progress,
      coins: progress.coins + body.addedCoins,
    })),
  );
  service.post('updateUserBananaPoints', language.extend({addedPoints: points}), ({uid, body}) =>
    change(uid, body.targetLanguage, progress => ({
      ...progress,
      bananas: progress.bananas + body.addedPoints,
    })),
  );
  // The request names no week, so the points go to the week that the stored goal is in, or to the
  // current one if no week is stored.
  service.post('updateWeeklyGraph', language.extend(weeklyGraph.shape), ({uid, body}) =>
    change(uid, body.targetLanguage, progress =>
      addToWeek(progress, progress.goal.weekNumber ?? getCurrentWeekNumber(), body),
    ),
  );
  service.post('updateUserChatbot', language.extend({chatbotId: id}), ({uid, body}) =>
    change(uid, body.targetLanguage, progress => addDialogue(progress, body.chatbotId)),
  );
  // All but the lesson's id may be missing: the time is then now and the crown 0. `completed` is
  // stored as true whatever was sent.
  service.post(
    'updateUserAITutor',
    language.extend({aiTutorId: z.string(), ...tutorLesson.partial().shape}),
    ({uid, body: {targetLanguage, aiTutorId, completedAt = Date.now(), crown = 0}}) =>
      change(uid, targetLanguage, progress =>
        addTutorLessons(progress, {[aiTutorId]: {completed: true, completedAt, crown}}),
      ),
  );
  service.post(
    'updateExtraContentEligibility',
    language.extend({isExtraContentAvailable: z.boolean()}),
    ({uid, body: {targetLanguage, isExtraContentAvailable}}) =>
      change(uid, targetLanguage, progress => ({...progress, isExtraContentAvailable})),
  );

  // The language in the path arrives in `body` beside the query's values, and is checked by the
  // same schema.
  const weakWords = 'users/me/learning-signals/{language}/weak-vocab';
  const weakWordsQuery = z.object({
    language: languageCode,
    nativeLanguage: languageCode,
    limit: z.coerce.number().int().min(1).max(LONGEST_LIST).default(LONGEST_LIST),
    since: z.iso.datetime().optional(),
  });
  service.get(weakWords, weakWordsQuery, ({uid, body}) => {
    const target = body.language;
    // Without `since` the limit is 0, the start of Unix time, which lets all words through.
    const since = body.since ? Date.parse(body.since) : 0;
    // Filters, sorts and cuts before describing, so that only words in the answer are looked up.
    // Counts of 5, 2 and 9 with a limit of 2 give the words with 9 and 5.
    const items = Object.entries(readWeakWords(learners, uid, target))
      .filter(([, word]) => word.lastMistakeAt >= since)
      .sort(([, a], [, b]) => b.mistakeCount - a.mistakeCount)
      .slice(0, body.limit)
      .map(([wordId, {mistakeCount}]) => ({
        wordId,
        mistakeCount,
        ...content.describeWord(wordId, {target, native: body.nativeLanguage}),
      }));
    return {items};
  });
  // Clears only the words named, so those that the learner still gets wrong stay.
  service.post(
    `${weakWords}/clear`,
    z.object({language: languageCode, wordIds: z.array(z.string())}),
    ({uid, body}) => clearWeakWords(learners, uid, body.language, body.wordIds),
  );
}

/**
 * Dialogues are keys set to true, so doing one again changes nothing.
 */
const addDialogue = (progress: LanguageProgress, chatbotId: number): LanguageProgress => ({
  ...progress,
  progressChatbot: {...progress.progressChatbot, [chatbotId]: true},
});

/**
 * Brings the crowns of all operations into the one form that `addCrowns` takes. The native
 * language is passed on only for a unique course; otherwise it is dropped, even if it was sent.
 */
function toLessonCrowns(given: z.output<typeof lessonCrowns>) {
  return {
    unit: given.unitId,
    lesson: given.lessonId,
    crowns: given.crowns,
    uniqueCourseOf: given.isUniqueCourse ? given.nativeLanguage : undefined,
  };
}

/**
 * Equal bodies give equal hashes, so an unchanged repeat finds its own mark, while a single other
 * number makes it a new activity.
 */
function fingerprint(body: unknown): string {
  return createHash('sha256').update(JSON.stringify(body)).digest('hex');
}
