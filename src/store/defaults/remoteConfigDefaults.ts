import type {RuleSet} from '@/config/remote/ruleSet';

/** Marks a literal as a rule set. */
export const defineRuleSet = (ruleSet: RuleSet): RuleSet => ruleSet;

const ruleSetOf = (default_value: unknown) =>
  defineRuleSet({schema_version: 1, default_value, rules: []});

const DISABLED = ruleSetOf({enabled: false});

/**
 * Every key of the remote configuration with its value when the server says nothing. Keys that are
 * missing here are not accepted from the server. The server's parameters bear exactly these names.
 */
export const REMOTE_CONFIG_DEFAULTS = {
  /** The Script (alphabet) tab. */
  alphabetLearningScriptContentEnabled: DISABLED,
  /** Replays the answer's sound after Check. */
  answerAudioReplayEnabled: DISABLED,
  /** Native languages for which a sign-up by e-mail sends a confirmation. */
  confirmationEmailLanguages: ['en', 'de', 'fr', 'ja', 'ko'],
  isAITutorPracticeStepEnabled: false,
  isAITutorPreferenceStepEnabled: true,
  isAITutorWelcomeStepEnabled: true,
  /** The optional flashcards node on the course path. */
  flashcardNodeEnabled: false,
  /** AI tutor tiles on the course path, for the share of learners that the next value gives. */
  isAITutorCoursePathEnabled: false,
  /** Percentage of learners by language pair, for example {"en_th": 30}. */
  aiTutorCoursePathRolloutPct: {} as Record<string, number>,
  grammarGymEnabled: DISABLED,
  grammarGymTimer: DISABLED,
  /** Whether a single-language edition may use the push service (Android). */
  oneSignalLanguageApps: DISABLED,
  /** Percentage of installs asked for push permission after a lesson; 0 turns that ask off. */
  pushAskAfterLessonPct: 90,
  pushAskNoPickerPct: ruleSetOf({pct: 0}),
  pushReaskAfterLessonEnabled: DISABLED,
  wordpressRequestTimeout: ruleSetOf({timeoutMs: 8000}),
  /** The newer progress fetch, and greyed crowns taken over from equivalent units. */
  ghostCrownsEnabled: false,
  genderNeutralLanguages: [
    'th',
    'fil',
    'km',
    'yue',
    'ms',
    'ml',
    'vi',
    'lo',
    'bn',
    'ka',
    'af',
    'ja',
    'ko',
    'zh',
    'mn',
    'in',
    'tr',
    'my',
    'et',
    'fi',
    'zh-TW',
    'yo',
    'hu',
  ],
  /** An empty text stands for the app's built-in link. */
  inAppUrls: {
    blogURL: '',
    facebookURL: '',
    feedbackURL: '',
    instagramURL: '',
    oneLinkOrluneURL: '',
    privacyPolicyURL: '',
    redditURL: '',
    termsOfUseURL: '',
    twitterURL: '',
    websiteURL: '',
  },
  incompleteLanguages: [] as string[],
  /** The five-star review modal after login. */
  isEnableReviewScreen: false,
  isSentStreakPushes: false,
  /** Language code to the other names by which the course search finds it. */
  languageAliases: ruleSetOf({}),
  /** Anchors the recommended lesson on the last completed one. */
  lastCompletedLessonAnchorEnabled: false,
  learnALanguageChallengeConfig: {
    acceptanceEndDate: '2026-12-21',
    acceptanceStartDate: '2026-11-23',
    durationDays: 7,
    enabled: true,
    id: 'year_end_challenge',
  },
  learnerSignalsEnabled: true,
  lessonRecipeAssignment: ruleSetOf({default: 'vocab-default'}),
  /** Lessons play recipes from the backend instead of the built-in one. */
  lessonRecipesEnabled: DISABLED,
  /** The year-end story's window: {enabled, startDate, endDate}. */
  vantuWrappedConfig: DISABLED,
  /** Retirement notice of a single-language edition. Not a rule set: it has a form of its own. */
  lsAppMigrationConfig: {
    defaultValue: {enabled: false, retirement_date: null as string | null},
    rules: [] as unknown[],
  },
  /** What the main navigation tab holds: "dialog" or "ai_tutor". */
  mainNavTabFeature: 'dialog',
  numberOfIncompleteLanguages: 15,
  onboardingHoldPledgeEnabled: false,
  /** {enabled: true} is the variant, {enabled: false} the control, anything else no experiment. */
  onboardingDatedPlanEnabled: ruleSetOf(null),
  onboardingPersonalizedRevealEnabled: false,
  /** Course languages scored by pronunciation assessment; "all" for every one that supports it. */
  paAzureLanguages: [''],
  /** App versions that are updated at once instead of in the background. */
  showUpdateModalVersions: [] as string[],
  speakingGameAzureRateLimit: 600,
  speakingGameUsageResetEnabled: false,
  streakSaverMaxEarned: 2,
  streakShareAttachedURL: 'https://vantu.app/learn',
  /** Course languages scored by speech-to-text; "all" for every one that supports it. */
  sttAzureLanguages: ['all'],
  termsToPracticeEnabled: false,
  /** The instant from which weak words count; empty: only the 90-day floor applies. */
  termsToPracticeSince: '',
  /** Native and target codes, joined, of the pairs that have a unique course. */
  uniqueCourseLanguages: ['enth', 'ende', 'ensr', 'enin'],
};

export type RemoteConfigKey = keyof typeof REMOTE_CONFIG_DEFAULTS;

export type RemoteConfigs = typeof REMOTE_CONFIG_DEFAULTS;

/**
 * What the server sent, or an older version stored, with the built-in value where it has none. What is no list
 * where the app looks for one counts as none, or as an empty one if it says no.
 */
export function completeRemoteConfigs(
  values: Readonly<Record<string, unknown>> | undefined,
): RemoteConfigs {
  const complete = Object.entries(REMOTE_CONFIG_DEFAULTS).map(([key, builtIn]) => {
    const value = values?.[key] ?? builtIn;
    if (!Array.isArray(builtIn) || Array.isArray(value)) return [key, value];
    return [key, value ? builtIn : []];
  });
  return Object.fromEntries(complete);
}
