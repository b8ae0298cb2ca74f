import type {Place} from '@/backend/sdk/waitingWrites';
import {readingWaitsFor} from '@/backend/sdk/writesOnTheWay';
import {
  addFavoriteWord,
  fetchFavoriteWords,
  removeFavoriteWord,
} from '@/review/favorites/favoriteWords';
import {loginUserSuccess, targetLanguageUpdated} from '@/store/learnerActions';
import {listeners} from '@/store/listeners';
import {reminderScheduleSynced, reminderScheduleUpdated} from '@/store/slices/reminder';
import {favoriteWordsOutdated} from '@/store/slices/saveToFavorite';
import {uiActions} from '@/store/slices/ui';
import {createLearnerStore, signedIn} from '../testing';
import {syncUserLanguageProgress} from './syncUserLanguageProgress';
import {syncUserProfile} from './syncUserProfile';

let mockWaiting: {protects: Place[]}[] = [];
const mockBackend = {
  offline: {
    isEmpty: true,
    sendUntried: jest.fn(async () => {}),
    getStatus: () => ({operations: mockWaiting}),
    get protectedPlaces() {
      return mockWaiting.flatMap(({protects}) => protects);
    },
  },
  favorites: {getFavoriteWords: async (): Promise<object> => ({})},
  streak: {updateAchievements: jest.fn(async () => {})},
  profile: {
    getUserData: jest.fn<Promise<unknown>, []>(),
    updateRatingModalShownAt: jest.fn(async () => {}),
  },
  progress: {getUserLanguageProgress: jest.fn<Promise<unknown>, [string, string]>()},
};
let mockSdk: typeof mockBackend | null = mockBackend;
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return mockSdk;
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: () => {}}));
let mockPermission = 'granted';
jest.mock('@/platform/system/permissions', () => ({checkPermission: async () => mockPermission}));

const createStore = (parts: Parameters<typeof createLearnerStore>[0] = {}) =>
  createLearnerStore({
    auth: signedIn(),
    ui: {isInternetReachable: true},
    profile: {bananas: 50},
    profileProgress: {unitCrowns: {1: {1: 3}}},
    ...parts,
  });
type Store = ReturnType<typeof createStore>;
const NO_TEXT = {original: '', transcript: '', translated: ''};

/** The backend's answers come when the test says so, in any order. */
function holdAnswers() {
  const answers: {resolve(document: unknown): void; reject(error: Error): void}[] = [];
  mockBackend.progress.getUserLanguageProgress.mockImplementation(
    () => new Promise((resolve, reject) => answers.push({resolve, reject})),
  );
  return answers;
}
const isHydrating = (store: Store) => store.getState().profileProgress.isHydratingLanguageProgress;

beforeEach(() => {
  mockSdk = mockBackend;
  mockPermission = 'granted';
  mockWaiting = [];
  mockBackend.offline.isEmpty = true;
  mockBackend.progress.getUserLanguageProgress.mockReset().mockResolvedValue({});
});

describe('progress in one language', () => {
  test('replaces what the device has; a pushed change adds to it', async () => {
    const store = createStore();
    mockBackend.progress.getUserLanguageProgress.mockResolvedValue({
      bananas: 300,
      progress: {2: {1: 2, 7: '1', 8: 3}},
      goal: {weekNumber: 20, weeklyGraphData: {0: 5, 1: 6}},
      progressChatbot: {4: true},
      lastCompletedLesson: {unit: 2, lesson: 7},
    });
    await store.dispatch(syncUserLanguageProgress('th', null));
    expect(store.getState().profileProgress).toMatchObject({
      unitCrowns: {2: {1: 2, 7: 1, 8: 3}},
      unitProgress: {2: 3},
      chatbotProgress: [4],
      lastCompletedLesson: {unit: 2, lesson: 7},
    });
    expect(store.getState().profileProgress.unitCrowns[1]).toBeUndefined();
    expect(store.getState().userPreference.weeklyGraph).toEqual([5, 6]);
    expect(store.getState().ui.syncedProgressKey).toBe('u1:th');

    await store.dispatch(syncUserLanguageProgress('th', {bananas: 310, progress: {3: {1: 3}}}));
    expect(store.getState().profileProgress.unitProgress).toEqual({2: 3, 3: 3});
    expect(store.getState().profileProgress.lastCompletedLesson).toEqual({unit: 2, lesson: 7});
    expect(store.getState().profile.bananas).toBe(310);

    store.dispatch(targetLanguageUpdated('es'));
    await store.dispatch(syncUserLanguageProgress('th', {bananas: 999}));
    expect(store.getState().profile.bananas).toBe(310);
  });

  test('a field that nobody can read leaves what the device has, an absent one means none', async () => {
    const store = createStore({profile: {bananas: 50, coins: 5}});
    mockBackend.progress.getUserLanguageProgress.mockResolvedValue({
      bananas: '300',
      progress: [3],
      goal: {weekNumber: 20, weeklyGraphData: 'x'},
      lastCompletedLesson: {unit: 2, lesson: 7},
    });
    await store.dispatch(syncUserLanguageProgress('th', null));
    const {profile, profileProgress, userPreference} = store.getState();
    expect(profile).toMatchObject({bananas: 50, coins: 0});
    expect(userPreference.weekNumber).toBe(20);
    expect(profileProgress).toMatchObject({
      unitCrowns: {1: {1: 3}},
      lastCompletedLesson: {unit: 2, lesson: 7},
    });
  });

  test.each([
    ['language', targetLanguageUpdated('es')],
    ['learner', loginUserSuccess(signedIn('u2').currentUser)],
  ])('an answer that comes after a change of %s is dropped', async (_, change) => {
    const [store, answers] = [createStore(), holdAnswers()];
    const sync = store.dispatch(syncUserLanguageProgress('th', null));
    store.dispatch(change);
    answers[0]?.resolve({bananas: 999});
    await sync;
    expect(store.getState().profile.bananas).toBe(50);
    expect(isHydrating(store)).toBe(false);
  });

  test('only the latest sync may say that nothing more is coming', async () => {
    const [store, answers] = [createStore(), holdAnswers()];
    const first = store.dispatch(syncUserLanguageProgress('th', null));
    store.dispatch(targetLanguageUpdated('es'));
    const second = store.dispatch(syncUserLanguageProgress('es', null));
    answers[0]?.reject(new Error('late'));
    await expect(first).rejects.toThrow('late');
    expect(isHydrating(store)).toBe(true);
    answers[1]?.resolve({bananas: 7});
    await second;
    expect(isHydrating(store)).toBe(false);
    expect(store.getState().profile.bananas).toBe(7);

    // Every lesson brings another reading, for which nobody waits.
    const third = store.dispatch(syncUserLanguageProgress('es', null));
    expect(isHydrating(store)).toBe(false);
    answers[2]?.resolve({bananas: 8});
    await third;
    expect(store.getState().profile.bananas).toBe(8);
  });

  test('lessons finished offline are sent before the progress is read', async () => {
    const store = createStore();
    mockBackend.offline.isEmpty = false;
    mockBackend.offline.sendUntried.mockImplementationOnce(async () => {
      mockBackend.progress.getUserLanguageProgress.mockResolvedValue({progress: {1: {1: 3}}});
    });
    await store.dispatch(syncUserLanguageProgress('th', null));
    expect(store.getState().profileProgress.unitCrowns).toEqual({1: {1: 3}});
  });

  test('while a lesson waits to be sent, the device keeps what it has', async () => {
    const store = createStore();
    mockWaiting = [{protects: ['progress', 'onboardingChecklist']}];
    mockBackend.offline.isEmpty = false;
    await store.dispatch(syncUserLanguageProgress('th', {bananas: 10}));
    expect(store.getState().profile.bananas).toBe(50);
    const synced = store.dispatch(syncUserLanguageProgress('th', null));
    await expect(synced).rejects.toThrow('last changes');
    expect(store.getState().profileProgress.unitCrowns).toEqual({1: {1: 3}});
  });

  test.each([
    ['finished', () => readingWaitsFor(Promise.resolve())],
    [
      'pushed',
      (store: Store) => store.dispatch(syncUserLanguageProgress('th', {progress: {1: {1: 3}}})),
    ],
    [
      'pushed on a bad network',
      (store: Store) => {
        store.dispatch(uiActions.setIsInternetReachable(false));
        return store.dispatch(syncUserLanguageProgress('th', {progress: {1: {1: 3}}}));
      },
    ],
  ])('a lesson %s while the progress is read is not taken away again', async (_, change) => {
    const [store, answers] = [createStore(), holdAnswers()];
    const sync = store.dispatch(syncUserLanguageProgress('th', null));
    change(store);
    answers[0]?.resolve({progress: {}});
    await new Promise(setImmediate);
    expect(store.getState().profileProgress.unitCrowns).toEqual({1: {1: 3}});
    answers[1]?.resolve({progress: {1: {1: 3, 2: 2}}});
    await sync;
    expect(store.getState().profileProgress.unitCrowns).toEqual({1: {1: 3, 2: 2}});
  });

  test('without a client or internet the device keeps what it has', async () => {
    mockSdk = null;
    const store = createStore();
    await store.dispatch(syncUserLanguageProgress('th', null));
    await store.dispatch(syncUserProfile('th', null));
    expect(store.getState().profileProgress.unitCrowns).toEqual({1: {1: 3}});
    expect(isHydrating(store)).toBe(false);
  });
});

test.each([undefined, null, {}])('a success that says %o takes nothing away', async answer => {
  const store = createStore({currentStreak: {currentStreak: 4}});
  mockBackend.profile.getUserData.mockResolvedValue(answer);
  mockBackend.progress.getUserLanguageProgress.mockResolvedValue(answer);
  const {profile, profileProgress, currentStreak, userPreference} = store.getState();
  await expect(store.dispatch(syncUserProfile('th', null))).rejects.toThrow('no user document');
  await store.dispatch(syncUserLanguageProgress('th', null));
  expect(store.getState()).toMatchObject({profile, currentStreak, userPreference});
  expect(store.getState().profileProgress.unitCrowns).toEqual(profileProgress.unitCrowns);
  expect(isHydrating(store)).toBe(false);
});

test('words starred elsewhere come with each reading, those starred without a client stay', async () => {
  const word = {assets: {one: NO_TEXT, two: NO_TEXT}, soundFiles: {soundFileOne: ''}};
  const favoriteWords = {a0101001: true, a0101002: true} as const;
  const store = createStore({saveToFavorite: {favoriteWords}});
  mockSdk = null;
  store.dispatch(addFavoriteWord('a0101003', word.assets, word.soundFiles));
  store.dispatch(removeFavoriteWord('a0101002'));
  mockSdk = mockBackend;
  mockBackend.profile.getUserData.mockResolvedValue({profile: {name: 'Ann'}});
  jest
    .spyOn(mockBackend.favorites, 'getFavoriteWords')
    .mockResolvedValue({favoriteWords: {a0101002: true, a0101004: true}});
  const stopListening = listeners.startListening({
    actionCreator: favoriteWordsOutdated,
    effect: (_, {dispatch}) => dispatch(fetchFavoriteWords()),
  });
  await store.dispatch(syncUserProfile('th', null));
  await new Promise(setImmediate);
  stopListening();
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0101003: word, a0101004: true});
});

describe('the learner document', () => {
  const document = {
    profile: {
      name: 'Ann',
      currentStreak: 4,
      streaks: {currentStreak: 6, streakSaver: {earnedStreakSaver: 2}},
      achievements: [{name: 'Meteor', earned: true}],
      streakSaver: 'odd',
      userInfo: {challengeAvatarGrantedAt: {year_end_challenge: 5}},
    },
    settings: {isReminderOn: true, voiceSpeed: 0.5, marketingEmail: {enabled: true}},
    reminders: {reminderTime: {hour: 7, minute: 30}},
  };

  test('spreads over streak, achievements, settings and reminders', async () => {
    const store = createStore({challenge: {activeUserId: 'u1'}});
    mockBackend.profile.getUserData.mockResolvedValue(document);
    await store.dispatch(syncUserProfile('', null));
    const state = store.getState();
    expect(state.auth.userName).toBe('Ann');
    expect(state.currentStreak).toMatchObject({currentStreak: 4, streaks: {currentStreak: 6}});
    expect(state.achievements).toHaveLength(8);
    expect(state.userPreference).toMatchObject({
      isReminderOn: true,
      voiceSpeed: 0.5,
      isMarketingEmailOn: true,
      isTranscriptOn: true,
    });
    expect(state.reminder.isScheduledNotificationsEnabled).toBe(true);
    expect(state.reminder.scheduleNotificationsReminder).toMatchObject({
      reminderGoal: 200,
      reminderTime: {hour: 7, minute: 30},
    });
    expect(state.challenge.byUser.u1?.runs.year_end_challenge).toMatchObject({completedAt: 5});
  });

  test('leaves alone what was changed here and waits to be sent', async () => {
    mockWaiting = [{protects: ['profile.name', 'settings.voiceSpeed', 'reminders']}];
    const store = createStore({auth: {...signedIn(), userName: 'Anna'}});
    await store.dispatch(syncUserProfile('th', document));
    expect(store.getState().auth.userName).toBe('Anna');
    expect(store.getState().userPreference).toMatchObject({
      voiceSpeed: 1,
      isMarketingEmailOn: true,
    });
    const {reminderTime} = store.getState().reminder.scheduleNotificationsReminder;
    expect(reminderTime).not.toEqual(document.reminders.reminderTime);
  });

  test('takes no badge away, and the backend hears of those that it lacks and knows', async () => {
    const ofNewerVersion = {name: 'Pioneer', earned: true};
    const store = createStore({achievements: [{name: 'Comet', earned: true}, ofNewerVersion]});
    mockBackend.profile.getUserData.mockResolvedValue(document);
    await store.dispatch(syncUserProfile('th', null));
    const {achievements} = store.getState();
    expect(achievements.flatMap(({name, earned}) => (earned ? name : []))).toEqual([
      'Meteor',
      'Comet',
      'Pioneer',
    ]);
    const known = achievements.filter(({name}) => name !== 'Pioneer');
    expect(mockBackend.streak.updateAchievements.mock.calls).toEqual([[known]]);
  });

  test('is answered only when the app has asked for it, for a write would bring the next news', async () => {
    const achievements = [{name: 'Comet', earned: true}];
    const store = createStore({achievements, localSettings: {isUserRatedApp: true}});
    const {updateRatingModalShownAt} = mockBackend.profile;
    const {updateAchievements} = mockBackend.streak;
    updateAchievements.mockClear();
    await store.dispatch(syncUserProfile('th', document));
    expect(
      [updateRatingModalShownAt, updateAchievements].map(({mock}) => mock.calls.length),
    ).toEqual([0, 0]);
    expect(store.getState().achievements).toContainEqual(achievements[0]);
    mockBackend.profile.getUserData.mockResolvedValue(document);
    await store.dispatch(syncUserProfile('th', null));
    expect(
      [updateRatingModalShownAt, updateAchievements].map(({mock}) => mock.calls.length),
    ).toEqual([1, 1]);

    // Of what is on its way the backend knows nothing yet.
    mockWaiting = [{protects: ['profile.ratingModalShownAt', 'profile.achievements']}];
    await store.dispatch(syncUserProfile('th', null));
    expect(updateRatingModalShownAt).toHaveBeenCalledTimes(1);
    expect(updateAchievements).toHaveBeenCalledTimes(1);
  });

  test('switches no reminder on where notifications may not appear', async () => {
    mockPermission = 'denied';
    const store = createStore();
    await store.dispatch(syncUserProfile('th', document));
    expect(store.getState().userPreference.isReminderOn).toBe(true);
    expect(store.getState().reminder.isScheduledNotificationsEnabled).toBe(false);
    expect(mockBackend.progress.getUserLanguageProgress).not.toHaveBeenCalled();
  });

  test('leaves reminders that were chosen here until they are sent', async () => {
    const store = createStore({reminder: {isScheduledNotificationsEnabled: true}});
    store.dispatch(reminderScheduleUpdated({reminderTime: {hour: 20, minute: 15}}));
    const chosen = store.getState().reminder;
    const older = {...document, settings: {isReminderOn: false}};
    await store.dispatch(syncUserProfile('th', older));
    expect(store.getState().reminder).toEqual(chosen);

    store.dispatch(reminderScheduleSynced(chosen.scheduleNotificationsReminder));
    await store.dispatch(syncUserProfile('th', older));
    expect(store.getState().reminder).toMatchObject({
      isScheduledNotificationsEnabled: false,
      isScheduleUnsent: false,
      scheduleNotificationsReminder: {reminderTime: {hour: 7, minute: 30}},
    });
  });

  test("keeps reminders on that a new learner's document does not mention", async () => {
    const store = createStore({reminder: {isScheduledNotificationsEnabled: true}});
    await store.dispatch(syncUserProfile('th', {profile: {}, settings: {}, reminders: {}}));
    expect(store.getState().reminder.isScheduledNotificationsEnabled).toBe(true);
  });

  test('does not take back what was pushed while it was read', async () => {
    const store = createStore();
    let answer = (_: unknown) => {};
    const newer = {profile: {name: 'Anna'}};
    mockBackend.profile.getUserData.mockResolvedValue(newer).mockReturnValueOnce(
      new Promise(resolve => {
        answer = resolve;
      }),
    );
    const sync = store.dispatch(syncUserProfile('th', null));
    await store.dispatch(syncUserProfile('th', newer));
    answer(document);
    await sync;
    expect(store.getState().auth.userName).toBe('Anna');
  });

  test('is dropped when somebody else has signed in', async () => {
    const store = createStore();
    let answer = (_: unknown) => {};
    mockBackend.profile.getUserData.mockReturnValue(
      new Promise(resolve => {
        answer = resolve;
      }),
    );
    const sync = store.dispatch(syncUserProfile('th', null));
    store.dispatch(loginUserSuccess(signedIn('u2').currentUser));
    answer(document);
    await sync;
    expect(store.getState().auth.userName).toBe('');
    expect(store.getState().currentStreak.currentStreak).toBe(0);
  });
});
