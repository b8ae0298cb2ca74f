import type {z} from 'zod';
import type {StreakSaver} from '@/lib/streakSaver';

/**
 * What travels between the app and its backend services. Both sides import these names, so this
 * module imports nothing of the app but types of `lib/`. A field that is renamed here is an error
 * wherever either side writes or reads it.
 */

/** A document as it arrives: its fields are known by name, and what they hold is still to be checked. */
export type Received<Document> = {[Field in keyof Document]?: unknown};

/** Says what a record's fields hold. A renamed one is an error where it is checked. */
export type Fields<Document> = {[Field in keyof Document]: z.ZodType};

export const SERVICE_NAMES = {
  CURRICULUM: 'curriculum-service',
  FAVORITES: 'favorites-service',
  PROFILE: 'profile-service',
  PROGRESS: 'progress-service',
  SETTINGS: 'settings-service',
  STREAK: 'streak-service',
  WEBSOCKET: 'websocket-service',
} as const;

export type ServiceName = (typeof SERVICE_NAMES)[keyof typeof SERVICE_NAMES];

export const ErrorCodes = {
  UNAUTHORIZED: 'UNAUTHORIZED',
  FORBIDDEN: 'FORBIDDEN',
  VALIDATION_ERROR: 'VALIDATION_ERROR',
  RESOURCE_NOT_FOUND: 'RESOURCE_NOT_FOUND',
  DUPLICATE_ATTEMPT: 'DUPLICATE_ATTEMPT',
  TIMEOUT_ERROR: 'TIMEOUT_ERROR',
  RATE_LIMIT_EXCEEDED: 'RATE_LIMIT_EXCEEDED',
  INTERNAL_SERVER_ERROR: 'INTERNAL_SERVER_ERROR',
  SERVICE_UNAVAILABLE: 'SERVICE_UNAVAILABLE',
  NETWORK_ERROR: 'NETWORK_ERROR',
  EXTERNAL_API_ERROR: 'EXTERNAL_API_ERROR',
} as const;

/** The JSON body of a reply with a status from 200 to 299. */
export type ServiceResponse<T = unknown> = {
  success: boolean;
  data?: T;
  error?: {code?: string; message?: string};
};

/** The JSON body that other statuses may carry; 409 answers with the nested message. */
export type ErrorBody = {message?: unknown; error?: {message?: unknown}};

// The push channel

export const PUSH_EVENTS = {WELCOME: 'connection', CHANGE: 'firestore_change'} as const;

export type WelcomeMessage = {message: string; [key: string]: unknown};

/** The `data` text of a change message holds this record as JSON. */
export type FirestoreChangeEvent = {
  payload: {
    event: {
      /** `users/<uid>`, `users/<uid>/languageProgress/<language>` or `users/<uid>/favoriteWords/<native>_<target>` */
      document: string;
      params?: {targetLanguage?: string; languagePair?: string; [key: string]: unknown};
    };
    change: {after: Record<string, unknown>};
  };
};

// Favourite words

export type FavoriteWords = {favoriteWords: Record<string, unknown>};

// Settings

export type MarketingEmailSource = 'signup' | 'login' | 'settings';

export type ReminderSchedule = {
  reminderGoal: unknown;
  reminderTime: {hour: number; minute: number};
  weekDays: {day: string; isSelected: boolean}[];
};

// Profile

/** The `profile` of the learner's document. */
export type UserProfile = {
  achievements: AchievementRecord[];
  clickID: string;
  currentStreak: number;
  /** Seconds since 1970. */
  dateLastPlayed: number;
  email: string;
  intent: UserIntent;
  longestStreak: number;
  name: string;
  nativeLanguage: string;
  orlunePromoShownAt: number;
  photoURL: string;
  ratingModalShownAt: number;
  referrer: string;
  referrerId: string;
  streakChallenge: Record<string, unknown>;
  streakRecords: string[];
  streakSaver: StreakSaver;
  /** What the streak service keeps. It wins over the fields that devices count by themselves. */
  streaks: Streaks;
  targetLanguage: string;
  usedLanguagesIds: string[];
  user: Record<string, unknown>;
  userInfo: Record<string, unknown>;
  uuid: string;
};

export type UserSettings = {
  isEffectEnabled: boolean;
  isKeyboardShortcutEnabled: boolean;
  isReminderOn: boolean;
  isSoundAutoPlayOn: boolean;
  isTranscriptEnabled: boolean;
  isWeeklyProgressOn: boolean;
  marketingEmail: {enabled: boolean; source: MarketingEmailSource};
  voiceSpeed: number;
};

export type UserDocument = {
  profile?: Received<UserProfile>;
  settings?: Received<UserSettings>;
  reminders?: Received<ReminderSchedule>;
};

export type UserIntent = {
  dailyGoal?: unknown;
  declaredLevel?: unknown;
  motivation?: unknown;
  skillFocus?: unknown;
};

type OnboardingChecklistSteps = {
  firstLesson: boolean;
  flashcards: boolean;
  learn8Words: boolean;
  saveFavorite: boolean;
  streak3Days: boolean;
  unitExam: boolean;
};

export type OnboardingChecklistDocument = {
  createdAt: number;
  isRewardClaimed: boolean;
  onboardingChecklist: OnboardingChecklistSteps;
};

export type OnboardingChecklistUpdate = Partial<OnboardingChecklistSteps> & {
  createdAtUtcMs?: number;
  rewardClaimed?: boolean;
};

// Progress

/** By unit and lesson. */
export type Crowns = {[unit: string]: {[lesson: string]: number}};

export type TutorLesson = {completed: true; completedAt: number; crown: number};

/** A learner's progress in one target language. */
export type LanguageProgress = {
  goal: {weekNumber?: number; weeklyGraphData: number[]};
  bananas: number;
  coins: number;
  isExtraContentAvailable?: boolean;
  lastCompletedLesson?: {unit: number; lesson: number};
  progress: Crowns;
  progressChatbot: {[id: string]: true};
  progressAITutor?: {[lesson: string]: TutorLesson};
  uniqueProgress?: {[nativeLanguage: string]: Crowns};
  /** Units whose lessons count as the same. */
  equivalentUnitGroups?: {unitIds: (string | number)[]}[];
};

/** The crowns of one unit also count for another one. */
export type UnitMapping = {from: string | number; to: string | number};

export type ProgressData = {
  bananaPoints: {addedPoints: number; currentPoints: number};
  coins: {addedCoins: number; currentCoins: number};
  weekNumber: number;
  weeklyGraph: {addedPoints: number; currentDayPoints: number; dayNumber: number};
  lessonCrowns?: {
    crowns: number;
    isUniqueCourse: boolean;
    lessonId: string | number;
    nativeLanguage: string;
    unitId: string | number;
  };
  chatbotId?: number;
  onboardingChecklist?: {firstLesson?: true; addLearn8WordCount?: true};
  progressAITutor?: LanguageProgress['progressAITutor'];
  /** Tells apart two activities that earned the same. */
  finishedAtUtc?: number;
};

/** What a lesson showed about single words: the backend turns it into the words to practise. */
export type LessonSignals = {
  attemptId: string;
  dateKey: string;
  eventAtUtc: number;
  timezone: string;
  [key: string]: unknown;
};

export type ProgressBatch = {
  targetLanguage: string;
  progressData: ProgressData;
  lessonSignals?: LessonSignals;
};

export type WeakVocabQuery = {
  nativeLanguage: string;
  limit?: number;
  sortBy?: string;
  since?: string;
};

// Streaks and achievements

/** Each has a rule that gives it whenever it holds. */
const RULE_BADGES = [
  'BeginnerJourney',
  'Fireball',
  'Firework',
  'Comet',
  'Overachiever',
  'BananaChamp',
  'Royalty',
] as const;

/** Each belongs to one day of the streak. */
export const MILESTONE_BADGES = [
  'Meteor',
  'Lightning',
  'Aurora',
  'Nova',
  '1YearAnniversary',
] as const;

/** Badges that come again and again: "400Days", "2YearAnniversary". */
export const RECURRING_BADGE = /^(\d+)(Days|YearAnniversary)$/;

export type RuleBadge = (typeof RULE_BADGES)[number];
export type NamedBadge = RuleBadge | (typeof MILESTONE_BADGES)[number];
export type BadgeName = NamedBadge | `${number}${'Days' | 'YearAnniversary'}`;

export type AchievementRecord<Name extends string = string> = {name: Name; earned: boolean};

/** A learner may have got others from a newer version of the app. */
export const isKnownBadge = (badge: AchievementRecord): badge is AchievementRecord<BadgeName> =>
  [...RULE_BADGES, ...MILESTONE_BADGES].some(name => name === badge.name) ||
  RECURRING_BADGE.test(badge.name);

export type Streaks = {
  currentStreak: number;
  longestStreak: number;
  /** Seconds since 1970. */
  dateLastPlayed: number;
  streakRecords: string[];
  streakSaver: StreakSaver;
  activeBpBurst?: {multiplier: number; expiresAtUtc: number};
};

export type StreakData = {
  currentStreak: number;
  /** Seconds since 1970. */
  dateLastPlayed: number;
  streakRecords: unknown[];
  streakSaver: unknown;
  streakChallenge: {
    completedDate: null;
    counter: 0;
    isAccepted: false;
    isCompleted: false;
    isLostChallenge: false;
  };
  longestStreak?: number;
};

export type StreakActivity = {
  dateKey: string;
  finishedAtUtc: number;
  timezone: string;
  enableMilestones: boolean;
  language: string;
  milestonesVersion: number;
};

export type StreakActivityReply = {
  didEarnStreakSaver: boolean;
  currentStreak: number;
  earnedStreakSaverAfter: number;
  milestoneHit?: {reward?: unknown; boosterExpiresAtUtc?: number; [key: string]: unknown} | null;
};

export type MigrationStatus = {migrated: boolean; shouldMigrate: boolean};

export type MigrationReply = {
  success: boolean;
  migratedMonths: number;
  migratedRecords: number;
  reason: string;
};

export type StreakStateReply = {streakReset?: {lastStreak: number} | null};
