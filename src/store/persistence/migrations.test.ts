import {DEFAULT_LABELS} from '../defaults/defaultLabels';
import {rootReducer} from '../rootReducer';
import {migrate} from './migrate';
import {migrations} from './migrations';
import type {Tree} from './storedValues';

const fail = (slices: string[], error: unknown) => {
  throw new Error(`${slices}: ${error}`);
};
const upgrade = (from: number, tree: Tree, to = 69) =>
  migrate(
    tree,
    from,
    Object.fromEntries(Object.entries(migrations).filter(([version]) => Number(version) <= to)),
    fail,
  );

test('the versions that exist', () => {
  const versions = Object.keys(migrations).map(Number);
  const range = (from: number, to: number) =>
    Array.from({length: to - from + 1}, (_, i) => from + i);
  expect(versions).toEqual([...range(0, 4), ...range(23, 31), ...range(33, 69)]);
});

test('an empty tree of every version becomes the initial state where it says anything', () => {
  const initial: Tree = rootReducer(undefined, {type: 'start'});
  for (const version of [-1, 4, 22, 30, 31, 45, 68]) {
    for (const [key, slice] of Object.entries(upgrade(version, {}))) {
      // Streaks and survey answers of old versions start with the time of the upgrade.
      expect(initial[key]).toMatchObject(
        key === 'currentStreak' ? {currentStreak: 0} : key === 'global' ? {} : (slice as Tree),
      );
    }
  }
});

describe('31 splits the profile', () => {
  const split = (tree: Tree): Record<string, Tree> => upgrade(30, tree, 31) as Record<string, Tree>;

  test('progress and points', () => {
    const {profile, profileProgress} = split({
      profile: {
        bananas: 7,
        unitCrowns: {1: {1: 3}},
        unitSectionProgress: {section1: {completedPercentage: 50}},
        junk: 1,
      },
    });
    expect(profile).toMatchObject({bananas: 7, coins: 0});
    expect(profile).not.toHaveProperty('junk');
    expect(profileProgress).toMatchObject({
      unitCrowns: {1: {1: 3}},
      unitSectionProgress: {
        section1: {completedPercentage: 50},
        section5: {completedPercentage: 0},
      },
    });
    const stored = {unitCrowns: {2: {1: 1}}};
    expect(split({profile: {unitCrowns: {}}, profileProgress: stored}).profileProgress).toEqual(
      stored,
    );
  });

  test.each<[string, Tree, Tree]>([
    [
      'the slice alone',
      {currentStreak: {currentStreak: 3, longestStreak: 9}},
      {currentStreak: 3, longestStreak: 9},
    ],
    [
      'the profile wins over the slice',
      {
        currentStreak: {currentStreak: 3, longestStreak: 9},
        profile: {currentStreak: {currentStreak: 4}},
      },
      {currentStreak: 4, longestStreak: 9},
    ],
    [
      'the streaks of the backend win over both',
      {
        currentStreak: {currentStreak: 3},
        profile: {
          currentStreak: {currentStreak: 4, streakRecords: ['2026-01-01']},
          streaks: {currentStreak: 12},
        },
      },
      {currentStreak: 12, streakRecords: ['2026-01-01']},
    ],
    [
      'fields of the profile itself',
      {
        profile: {
          currentStreak: 5,
          dateLastPlayed: 100,
          longestStreak: 'many',
          streakRecords: ['2026-01-02'],
        },
      },
      {currentStreak: 5, dateLastPlayed: 100, longestStreak: 0, streakRecords: ['2026-01-02']},
    ],
    [
      'with streaks, the fields of the profile itself do not count',
      {profile: {dateLastPlayed: 100, longestStreak: 30, streaks: {longestStreak: 20}}},
      {longestStreak: 20},
    ],
  ])('streak: %s', (_, tree, expected) => {
    const {currentStreak} = split(tree);
    expect(currentStreak).toMatchObject(expected);
    expect(currentStreak).not.toHaveProperty('currentStreakStartDate');
  });

  test('identity', () => {
    const {auth} = split({
      auth: {
        currentUser: {uid: 'u1', email: 'a@b.c'},
        isUserLoggedIn: true,
        userName: 'Old',
        uuid: 'kept',
        nativeLanguage: 'en',
      },
      profile: {
        uuid: '',
        userName: 'New',
        targetLanguage: 'th',
        usedLanguagesIds: 'th',
        didSelectLanguage: true,
      },
    });
    expect(auth).toEqual({
      currentUser: {
        uid: 'u1',
        email: 'a@b.c',
        displayName: 'Vantu Learner',
        isAnonymous: true,
        isNewUser: true,
        metadata: {creationTime: '', lastSignInTime: ''},
        photoURL: '',
        providerData: [],
      },
      courseLearnerID: '',
      didSelectLanguage: true,
      isUserLoggedIn: true,
      lastLearnerID: '',
      nativeLanguage: 'en',
      photoURL: '',
      referrer: '',
      targetLanguage: 'th',
      usedLanguagesIds: [],
      userName: 'New',
      uuid: 'kept',
    });
  });

  test('streak savers and achievements', () => {
    const profile = {
      streakSaver: {earnedStreakSaver: 2},
      achievements: [{name: 'Comet', earned: true}],
    };
    expect(split({profile})).toMatchObject({
      streakSaver: {
        appliedDates: [],
        earnedDates: [],
        earnedStreakSaver: 2,
        realConsecutiveDays: 7,
      },
      achievements: [{name: 'Comet', earned: true}],
    });
    expect(split({profile, streakSaver: {realConsecutiveDays: 3}}).streakSaver).toMatchObject({
      earnedStreakSaver: 1,
      realConsecutiveDays: 3,
    });
  });
});

test('preferences go from the profile to userPreference, then those of the old settings win', () => {
  const profile = {
    voiceSpeed: 0.5,
    isEffectEnabled: false,
    isTranscriptOn: true,
    dailyGoal: '20',
    bananas: 3,
  };
  const tree = {
    profile,
    userPreference: {voiceSpeed: 2},
    settings: {isTranscriptEnabled: false, isReminderOn: true},
  };
  const before = structuredClone(tree);
  const {userPreference, profile: newProfile, settings} = upgrade(30, tree) as Record<string, Tree>;
  expect(userPreference).toMatchObject({
    voiceSpeed: 0.5,
    isEffectEnabled: false,
    isTranscriptOn: false,
    isReminderOn: true,
    dailyGoal: 0,
  });
  expect(newProfile).toMatchObject({bananas: 3});
  expect(newProfile).not.toHaveProperty('voiceSpeed');
  expect(settings).toBeUndefined();
  expect(tree).toEqual(before);
});

test('the old units become content, downloads, pages and saved words', () => {
  const units = {
    targetWords: {'01': {hash: 'h'}},
    localeWords: null,
    downloadedUnits: ['01'],
    downloadedReviewVocab: ['02'],
    lastLessonType: 'exam',
    siteTarget: 'th',
    siteGrammar: {'0101': {}},
    favoriteWords: {a0101001: true},
  };
  expect(upgrade(27, {units}, 42)).toMatchObject({
    contentData: {targetWords: units.targetWords, localeWords: {}, unitSounds: {}},
    grammarAndCulture: {siteTarget: 'th', siteGrammar: units.siteGrammar, siteNative: ''},
    offlineContent: {
      downloadedUnits: ['01'],
      downloadedReviewVocab: ['02'],
      lastLessonType: 'exam',
      localUnitsData: {targetWords: units.targetWords, siteTarget: 'th'},
    },
    saveToFavorite: {favoriteWords: units.favoriteWords},
  });
  const {offlineContent, units: rest} = upgrade(27, {units}, 42) as Record<string, Tree>;
  expect(offlineContent?.localUnitsData).not.toHaveProperty('downloadedUnits');
  expect(rest).toBeUndefined();
  // Later versions download everything again.
  expect(upgrade(27, {units})).toMatchObject({
    contentData: {targetWords: {}},
    offlineContent: {downloadedUnits: []},
  });
});

test.each<[string, number, Tree, Tree]>([
  [
    '24 empties the answers of the survey',
    23,
    {storage: {choices: {name: 'Ann'}, intentSyncedUids: ['u']}},
    {storage: {choices: {name: '', languageAspect: ['']}, intentSyncedUids: ['u']}},
  ],
  [
    '26 keeps that the tutor is known',
    25,
    {aiTutor: {hasCompletedOnboarding: true, lessons: [1]}},
    {aiTutor: {hasCompletedOnboarding: true, lessons: []}},
  ],
  [
    '50 a study time that is no text',
    49,
    {storage: {choices: {studyTime: 5, name: 'A'}}},
    {storage: {choices: {studyTime: '', name: 'A'}}},
  ],
  [
    '51 a stored text stays',
    50,
    {global: {globalLabels: {txt_goal_estimator_headline: 'Ziel!'}}},
    {
      global: {
        globalLabels: {txt_goal_estimator_headline: 'Ziel!', txt_goal_estimator_graph_now: 'Now'},
      },
    },
  ],
  [
    '53 Cantonese',
    52,
    {global: {languageCourses: {yue: {stt: 'x'}}}},
    {global: {languageCourses: {yue: {pa: 'zh-HK', stt: 'x'}}}},
  ],
  [
    '53 without Cantonese',
    52,
    {global: {languageCourses: {th: {}}}},
    {global: {languageCourses: {th: {}}}},
  ],
  [
    '57 paid speech codes go',
    56,
    {global: {languageCourses: {th: {langCodeSpeakingIos: 'x', lang: 'Thai'}}}},
    {global: {languageCourses: {th: {lang: 'Thai'}}}},
  ],
  [
    '61 no empty categories',
    60,
    {grammarAndCulture: {cultureCategory: [], grammarCategory: [1]}},
    {grammarAndCulture: {cultureCategory: null, grammarCategory: [1]}},
  ],
  [
    '63 runs by challenge',
    62,
    {challenge: {byUser: {a: {challengeId: 'c7'}, b: {failed: true}, c: {runs: {}}, d: null}}},
    {
      challenge: {
        byUser: {
          a: {runs: {c7: {challengeId: 'c7'}}},
          b: {runs: {learn_a_language_challenge: {failed: true}}},
          c: {runs: {}},
          d: null,
        },
      },
    },
  ],
  [
    '65 the bucket stays',
    64,
    {localSettings: {pushAskBucket: 42}},
    {localSettings: {pushAskBucket: 42, pushAskPending: null}},
  ],
])('%s', (_, from, tree, expected) => {
  expect(upgrade(from, tree)).toMatchObject(expected);
});

test('the texts that updates brought are those that a new learner has', () => {
  const {global} = upgrade(50, {}) as {global: {globalLabels: Tree}};
  expect(Object.keys(global.globalLabels)).toHaveLength(25);
  expect(global.globalLabels).toMatchObject({
    txt_goal_estimator_context: 'With %1$s min/day, %2$s in ~%3$s weeks.',
    txt_tap_vantu: 'Tap Vantu to commit to your plan',
    txt_goal_estimator_benefit_writing: 'write with accuracy',
  });
  expect(DEFAULT_LABELS).toMatchObject(global.globalLabels);
});
