import type {UserProfile, UserSettings} from './wire';

/** What the backend lacks while a write waits on the device. */
export type Place =
  | `profile.${keyof UserProfile}`
  | `settings.${keyof UserSettings}`
  | 'reminders'
  | `favoriteWords.${string}`
  | AwaitedPart;

/** Readings wait for a write that changes one of these. Of the learner's document they take the rest. */
export type AwaitedPart = 'progress' | 'onboardingChecklist' | 'weakVocab' | 'favoriteWords';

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

export const isAwaited = ({protects}: Pick<Waiting, 'protects'>, part: AwaitedPart): boolean =>
  protects.some(place => place.split('.')[0] === part);

/** Only within one service, for writes to two of them can arrive in any order. */
export const leavesNothingOf = (newer: Waiting, older: Waiting): boolean =>
  newer.service === older.service &&
  older.protects.length > 0 &&
  older.protects.every(place => newer.protects.includes(place));
