import {isPlainRecord} from '@/lib/isPlainRecord';
import {createDefaultAchievements} from '../slices/achievements';
import {createDefaultAuthAndUserIdentity} from '../slices/auth';
import {createDefaultCurrentStreak} from '../slices/currentStreak';
import {PROFILE_INITIAL_STATE} from '../slices/profile';
import {createDefaultSections, PROFILE_PROGRESS_INITIAL_STATE} from '../slices/profileProgress';
import {completeStreakSaver} from '../slices/streakSaver';
import type {Migration} from './migrate';
import {
  copyIf,
  isBoolean,
  isDefined,
  isList,
  isNumber,
  isText,
  pickIf,
  type Tree,
} from './storedValues';

const PROGRESS_FIELDS = [
  'chatbotProgress',
  'learntCultureNotes',
  'learntCultureNotesIDs',
  'learntExams',
  'learntExamsIDs',
  'learntGrammars',
  'learntGrammarsIDs',
  'learntUnitIDs',
  'learntUnits',
  'haveLearntMultiExams',
  'haveLearntSomeCultures',
  'haveLearntSomeGrammars',
  'haveLearntSomeUnits',
  'unitCrowns',
  'unitProgress',
  'unitSectionProgress',
];

const PROFILE_FIELDS = [
  'bananas',
  'coins',
  'coinsSpent',
  'currentUnit',
  'dailyGoal',
  'isEffectEnabled',
  'isExtraContentAvailable',
  'isFetchingUserData',
  'isSoundAutoPlayOn',
  'isTranscriptOn',
  'progressModifier',
  'transcription',
  'voiceSpeed',
  'weekNumber',
  'weeklyGraph',
];

const STREAK_NUMBERS = ['currentStreak', 'dateLastPlayed', 'longestStreak'];

const streakValues = (source: unknown): Tree => ({
  ...pickIf(isNumber, source, STREAK_NUMBERS),
  ...pickIf(isList, source, ['streakRecords']),
});

/** The old profile kept its streak in several places; the backend's `streaks` is the one to trust. */
function profileStreak(profile: Tree): Tree {
  const fromBackend = pickIf(isNumber, profile.streaks, STREAK_NUMBERS);
  return Object.keys(fromBackend).length > 0
    ? fromBackend
    : {...streakValues(profile.currentStreak), ...streakValues(profile)};
}

/** Later sources win. */
const normalizeCurrentStreak = (stored: unknown, profile: unknown): Tree => ({
  ...streakValues(createDefaultCurrentStreak()),
  ...streakValues(stored),
  ...(isPlainRecord(profile) && {
    ...streakValues(profile.currentStreak),
    ...profileStreak(profile),
  }),
});

function knownUser(stored: unknown): Tree {
  const user = createDefaultAuthAndUserIdentity().currentUser;
  const known = copyIf(isPlainRecord, stored);
  return {
    ...user,
    ...known,
    metadata: known?.metadata ?? user.metadata,
    providerData: copyIf(isList, known?.providerData) ?? user.providerData,
  };
}

/** The old profile held everything about the learner. This hands its fields to the slices of today. */
export const splitProfile: Migration = {
  profileProgress: (stored, {profile}) =>
    isPlainRecord(stored)
      ? stored
      : {
          ...PROFILE_PROGRESS_INITIAL_STATE,
          ...pickIf(isDefined, profile, PROGRESS_FIELDS),
          unitSectionProgress: {
            ...createDefaultSections(),
            ...copyIf(isPlainRecord, profile?.unitSectionProgress),
          },
        },
  profile: profile => ({...PROFILE_INITIAL_STATE, ...pickIf(isDefined, profile, PROFILE_FIELDS)}),
  achievements: (stored, {profile}) => {
    const known = copyIf(isList, stored) ?? copyIf(isList, profile?.achievements);
    return known?.map(achievement => ({...(achievement as object)})) ?? createDefaultAchievements();
  },
  streakSaver: (stored, {profile}) =>
    completeStreakSaver(isPlainRecord(stored) ? stored : profile?.streakSaver),
  currentStreak: (stored, {profile}) => normalizeCurrentStreak(stored, profile),
  auth: (stored, {profile}) => ({
    ...createDefaultAuthAndUserIdentity(),
    ...(isPlainRecord(stored) && {
      currentUser: knownUser(stored.currentUser),
      ...pickIf(isDefined, stored, [
        'didSelectLanguage',
        'isUserLoggedIn',
        'nativeLanguage',
        'photoURL',
        'referrer',
        'targetLanguage',
        'usedLanguagesIds',
        'userName',
        'uuid',
      ]),
    }),
    ...pickIf(value => isText(value) && value !== '', profile, ['uuid']),
    ...pickIf(isText, profile, ['userName', 'photoURL', 'targetLanguage', 'referrer']),
    ...pickIf(isList, profile, ['usedLanguagesIds']),
    ...pickIf(isBoolean, profile, ['didSelectLanguage']),
  }),
};
