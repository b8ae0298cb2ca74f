import {
  clearUserData,
  clearUserProfile,
  fetchUnitCrowns,
  languageStatsUpdated,
  loginUserSuccess,
  logoutUserSuccess,
  shapedAllLearntData,
  targetLanguageUpdated,
  updatedUserData,
} from '../learnerActions';
import {type RootState, rootReducer} from '../rootReducer';
import {aiTutorLessonCompleted, syncAITutorProgress} from './aiTutor';
import {DEFAULT_AUTH_CURRENT_USER} from './auth';
import {
  shapeDownloadedChatbots,
  updateChatbotMapping,
  updateChatbotNativeContent,
  updateChatbotSounds,
  updateChatbotTargetContent,
} from './chatbot';
import {contentDataActions} from './contentData';
import {curriculumActions} from './curriculum';
import {grammarAndCultureActions} from './grammarAndCulture';
import {
  resetLocalSettings,
  updateInAppReviewModal,
  updateIsReopenApp,
  updatePushAskBucket,
} from './localSettings';
import {resetAllDownloadedUnits, setUnits, updateAnalytics, updateUnitStatus} from './offlineMode';
import {profileActions} from './profile';
import {reminderScheduleUpdated} from './reminder';
import {forceResetSpeakingGameUsage, resetSpeakingGameUsage} from './storage';
import {userPreferenceActions} from './userPreference';

const START = rootReducer(undefined, {type: 'start'});
const run = (...steps: {type: string}[]): RootState => steps.reduce(rootReducer, START);

test('an unknown action changes nothing', () => {
  expect(rootReducer(START, {type: 'unknown'})).toBe(START);
});

test('points and settings wait for their learner, and for nobody else', () => {
  const signIn = (uid: string) => loginUserSuccess({...DEFAULT_AUTH_CURRENT_USER, uid});
  const left = run(
    signIn('ann'),
    curriculumActions.setSelectedLevelId({languageKey: 'en_th', levelId: 'advanced'}),
    profileActions.setBananas(500),
    userPreferenceActions.setIsEffectEnabled(false),
    userPreferenceActions.setHasUserLearnedToday(true),
    reminderScheduleUpdated({reminderGoal: 400}),
    logoutUserSuccess(),
    userPreferenceActions.setIsMarketingEmailOn(true),
  );
  const {profile, userPreference, reminder} = rootReducer(left, signIn('ann'));
  expect({profile, userPreference, reminder}).toEqual({
    profile: left.profile,
    userPreference: left.userPreference,
    reminder: left.reminder,
  });
  const next = rootReducer(left, signIn('ben'));
  expect(next.curriculum).toEqual(START.curriculum);
  expect(next).toMatchObject({
    profile: START.profile,
    // Chosen for the sign-up.
    userPreference: {...START.userPreference, isMarketingEmailOn: true},
    reminder: {scheduleNotificationsReminder: START.reminder.scheduleNotificationsReminder},
  });
});

test('logout forgets the learner, but not the languages', () => {
  const user = {...DEFAULT_AUTH_CURRENT_USER, uid: 'u1', displayName: 'Ann'};
  const state = run(
    loginUserSuccess(user),
    targetLanguageUpdated('th'),
    languageStatsUpdated({userName: 'Ann', uuid: 'x', usedLanguagesIds: ['th'], currentStreak: 4}),
    languageStatsUpdated({bananas: 5, coins: 1}),
  );
  expect(state.auth).toMatchObject({
    userName: 'Ann',
    uuid: 'x',
    usedLanguagesIds: ['th'],
    currentUser: user,
  });
  expect(state.currentStreak.currentStreak).toBe(4);

  const after = [clearUserData(), clearUserProfile(), logoutUserSuccess()].reduce(
    rootReducer,
    state,
  );
  expect(after.auth).toEqual({
    ...START.auth,
    targetLanguage: 'th',
    didSelectLanguage: true,
    lastLearnerID: 'u1',
    courseLearnerID: 'u1',
  });
  expect(after.currentStreak.currentStreak).toBe(0);
});

test('a finished lesson', () => {
  const state = run(
    fetchUnitCrowns({3: {1: 3}}),
    fetchUnitCrowns({3: {2: 1}}),
    updatedUserData({unitCrowns: {unit: 3, lesson: 2, crowns: 2}, chatbotProgress: 4, bananas: 20}),
    updatedUserData({unitCrowns: {unit: 3, lesson: 9, crowns: 3}, chatbotProgress: 4}),
    updatedUserData({
      unitCrowns: {unit: 1, lesson: 1, crowns: 3},
      isUniqueCourse: true,
      chatbotProgress: 5,
    }),
  );
  expect(state.profileProgress).toMatchObject({
    unitCrowns: {3: {1: 3, 2: 2, 9: 3}},
    lastCompletedLesson: {unit: 3, lesson: 2},
    chatbotProgress: [4, 5],
  });
  expect(state.profile.bananas).toBe(20);

  const shaped = rootReducer(state, shapedAllLearntData());
  expect(shaped.profileProgress.learntUnitIDs).toEqual(['03']);
  expect(rootReducer(shaped, shapedAllLearntData())).toBe(shaped);
});

test.each([
  [
    {earnedStreakSaver: 2},
    {appliedDates: [], earnedDates: [], earnedStreakSaver: 2, realConsecutiveDays: 7},
  ],
  [null, START.streakSaver],
  [undefined, {...START.streakSaver, earnedStreakSaver: 5}],
])('streak saver %j of a lesson', (streakSaver, expected) => {
  const state = run(
    updatedUserData({streakSaver: {earnedStreakSaver: 5}}),
    updatedUserData({streakSaver}),
  );
  expect(state.streakSaver).toEqual(expected);
});

test('logout keeps what the push experiment knows of the device', () => {
  const {localSettings} = run(
    updatePushAskBucket(42),
    updateIsReopenApp(true),
    updateInAppReviewModal({appReopened: true}),
    updateInAppReviewModal({numberOfShownTime: 1}),
  );
  expect(localSettings.inAppReviewModal).toEqual({
    appReopened: true,
    date: null,
    isNativeModalClosed: true,
    numberOfShownTime: 1,
  });
  const state = rootReducer({...START, localSettings}, resetLocalSettings());
  expect(state.localSettings).toEqual({
    ...START.localSettings,
    isAppInChina: false,
    pushAskBucket: 42,
  });
});

describe('speaking exercises of a day', () => {
  const usageAfter = (
    usage: Partial<RootState['storage']['speakingGame']>,
    action: {type: string} = resetSpeakingGameUsage(),
  ) => {
    const speakingGame = {...START.storage.speakingGame, ...usage};
    return rootReducer({...START, storage: {...START.storage, speakingGame}}, action).storage
      .speakingGame;
  };
  const yesterdayEvening = new Date(2026, 4, 1, 23, 59, 59, 500).getTime();

  test('a counter begun in the last second of a day is over at midnight, not before', () => {
    const usage = {currentPlayingDate: yesterdayEvening, currentSpeakingGameUsage: 5};
    jest.useFakeTimers({now: yesterdayEvening + 400});
    expect(usageAfter(usage)).toMatchObject(usage);
    jest.useFakeTimers({now: yesterdayEvening + 500});
    expect(usageAfter(usage)).toMatchObject({
      currentSpeakingGameUsage: 0,
      currentPlayingDate: Date.now(),
    });
  });

  test('the limit of the build', () => {
    jest.useFakeTimers({now: yesterdayEvening});
    const today = {currentPlayingDate: yesterdayEvening};
    expect(usageAfter({...today, currentSpeakingGameUsage: 9}).isRateLimitReached).toBe(false);
    expect(usageAfter({...today, currentSpeakingGameUsage: 10}).isRateLimitReached).toBe(true);
    expect(
      usageAfter({...today, currentSpeakingGameUsage: 10}, forceResetSpeakingGameUsage()),
    ).toMatchObject({
      currentSpeakingGameUsage: 0,
      lastUsageForceResetDate: yesterdayEvening,
    });
  });
});

test('unit content is parsed, and broken content leaves the old in place', () => {
  const record = {unit: '01', hash: 'h', size: 3};
  const state = run(contentDataActions.setTargetWords({...record, content: '[{"a":1}]'}));
  expect(state.contentData.targetWords).toEqual({'01': {content: [{a: 1}], hash: 'h', size: 3}});
  expect(() =>
    rootReducer(state, contentDataActions.setTargetWords({...record, content: '<html>'})),
  ).toThrow();
});

test('a reset of the downloads loses nothing that waits to be sent', () => {
  const {offlineMode} = run(
    setUnits({normalUnits: {'01': {status: 'completed', progress: 100, retryCount: 0}}}),
    updateUnitStatus('unique', '01', 'failed', 'no internet'),
    updateUnitStatus('unique', '01', 'completed'),
    updateAnalytics({eventName: 'lesson_start'}),
  );
  expect(offlineMode.uniqueUnits['01']).toMatchObject({status: 'completed', error: 'no internet'});
  const pending = {'01': {status: 'pending', progress: 0, retryCount: 0}};
  expect(rootReducer({...START, offlineMode}, resetAllDownloadedUnits()).offlineMode).toEqual({
    ...START.offlineMode,
    normalUnits: pending,
    uniqueUnits: pending,
    analytics: [{eventName: 'lesson_start'}],
  });
});

test('a dialogue counts as downloaded with all its parts; the first needs no mapping', () => {
  const part = (dialogueNumber: string, content: unknown = ['x']) => ({
    content,
    dialogueNumber,
    hash: 'h',
    size: 1,
  });
  const {chatbot} = run(
    ...['00', '01', '02', '03'].flatMap(dialogue => [
      updateChatbotSounds(part(dialogue)),
      updateChatbotTargetContent(part(dialogue)),
      updateChatbotNativeContent(part(dialogue)),
    ]),
    updateChatbotMapping(part('01')),
    updateChatbotMapping(part('02')),
    // A newer file is on its way.
    updateChatbotSounds(part('01', [])),
    shapeDownloadedChatbots(),
  );
  expect(chatbot.chatbotSounds.map(({dialogueNumber}) => dialogueNumber)).toEqual([
    '00',
    '01',
    '02',
    '03',
  ]);
  expect(chatbot.downloadedChatbots).toEqual(['00', '02']);
});

test('the later completion of a tutor lesson wins and never costs a crown', () => {
  const state = run(aiTutorLessonCompleted({lessonId: 'u0101', completedAt: 5, crown: 3}));
  const same = rootReducer(
    state,
    aiTutorLessonCompleted({lessonId: 'u0101', completedAt: 5, crown: 9}),
  );
  expect(same.aiTutor).toBe(state.aiTutor);
  const synced = rootReducer(
    state,
    syncAITutorProgress({u0101: {completed: true, completedAt: 9, crown: 1}, u0102: {crown: 2}}),
  );
  expect(synced.aiTutor).toMatchObject({
    completedLessons: ['u0101'],
    lessonProgress: {
      u0101: {completed: true, completedAt: 9, crown: 3},
      u0102: {completed: false, completedAt: 0, crown: 2},
    },
  });
});

test('posts of another language pair go as soon as the first fetch starts', () => {
  const actions = grammarAndCultureActions;
  const post = {unit: '01', lesson: '01', slug: 's', title: 't', html: ''};
  const state = run(
    actions.fetchSiteGrammarStart({native: 'en', target: 'th'}),
    actions.fetchSiteGrammarSuccess({'0101': post}),
    actions.fetchSiteCultureNoteStart({native: 'en', target: 'th'}),
  );
  expect(state.grammarAndCulture.siteGrammar).toEqual({'0101': post});
  const next = rootReducer(state, actions.fetchSiteCultureNoteStart({native: 'en', target: 'de'}));
  expect(next.grammarAndCulture).toMatchObject({siteGrammar: null, siteTarget: 'de'});
});
