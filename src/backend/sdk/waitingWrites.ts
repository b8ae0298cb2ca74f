import type {UserProfile, UserSettings} from './wire';

/** What the backend lacks while a write waits on the device. */
export type Place =
  | `profile.${keyof UserProfile}`
  | `settings.${keyof UserSettings}`
  | 'reminders'
  | `favoriteWords.${string}`
  | AwaitedPart;

const AWAITED_PARTS = ['progress', 'onboardingChecklist', 'weakVocab', 'favoriteWords'] as const;
/** Readings wait for a write that changes one of these. Of the learner's document they take the rest. */
export type AwaitedPart = (typeof AWAITED_PARTS)[number];

/** What a write says about itself where it is made. */
export type WriteMeaning = {
  /** Until the backend has the write, no reading takes from the learner what stands there. */
  protects: readonly Place[];
  /** It leaves nothing of what stood there, so that older writes need not be sent. */
  isWhole?: boolean;
};

export type FavoriteWordId = {nativeLanguage: string; targetLanguage: string; wordId: string};

export const placeOfWord = (word: FavoriteWordId): Place =>
  `favoriteWords.${word.nativeLanguage}.${word.targetLanguage}.${word.wordId}`;

export const placesOf = (part: 'profile' | 'settings', fields: object): Place[] =>
  Object.keys(fields).map(field => `${part}.${field}` as Place);

type Waiting = {service: string; protects: readonly Place[]};

/** Whether readings of these parts wait for the write. */
export const isAwaited = (
  {protects}: Pick<Waiting, 'protects'>,
  parts: readonly AwaitedPart[] = AWAITED_PARTS,
): boolean => protects.some(place => parts.some(part => part === place.split('.')[0]));

/** Only within one service, for writes to two of them can arrive in any order. */
export const leavesNothingOf = (newer: Waiting, older: Waiting): boolean =>
  newer.service === older.service &&
  older.protects.length > 0 &&
  older.protects.every(place => newer.protects.includes(place));
