import type {RuleSet} from '@/config/remote/ruleSet';

/** Marks a literal as a rule set. */
export const defineRuleSet = (ruleSet: RuleSet): RuleSet => ruleSet;

const DISABLED = defineRuleSet({schema_version: 1, default_value: {enabled: false}, rules: []});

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
  pushAskNoPickerPct: defineRuleSet({schema_version: 1, default_value: {pct: 0}, rules: []}),
  pushReaskAfterLessonEnabled: DISABLED,
  wordpressRequestTimeout: defineRuleSet({
    schema_version: 1,
    default_value: {timeoutMs: 8000},
    rules: [],
  }),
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
  languageAliases: defineRuleSet({schema_version: 1, default_value: {}, rules: []}),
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
  lessonRecipeAssignment: defineRuleSet({
    schema_version: 1,
    default_value: {default: 'vocab-default'},
    rules: [],
  }),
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
  onboardingDatedPlanEnabled: defineRuleSet({schema_version: 1, default_value: null, rules: []}),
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

/** The map as it is stored. One that an older version stored can lack keys. */
export type RemoteConfigs = Partial<typeof REMOTE_CONFIG_DEFAULTS>;

/**
 * The map that a server or an older version gave, with the built-in value where it has none. What is no list where the
 * app looks for one counts as none: no screen could be drawn with it.
 */
export function completeRemoteConfigs(
  values: Readonly<Record<string, unknown>> | undefined,
): typeof REMOTE_CONFIG_DEFAULTS {
  const complete: Record<string, unknown> = {...REMOTE_CONFIG_DEFAULTS};
  for (const [key, builtIn] of Object.entries(REMOTE_CONFIG_DEFAULTS)) {
    const value = values?.[key];
    if (value !== undefined && (Array.isArray(value) || !Array.isArray(builtIn))) {
      complete[key] = value;
    }
  }
  return complete as typeof REMOTE_CONFIG_DEFAULTS;
}
