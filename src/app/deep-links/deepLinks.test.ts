/** @jest-environment ./jest.browser.js */

import {navigationRef} from '@/navigation/navigationRef';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {
  fetchUnitCrowns,
  nativeLanguageUpdated,
  savedUserAuthentication,
  shapedAllLearntData,
  targetLanguageUpdated,
} from '@/store/learnerActions';
import {updateRemoteConfig} from '@/store/slices/configs';
import {type Curriculum, curriculumActions} from '@/store/slices/curriculum';
import {fetchedLanguageCourses} from '@/store/slices/global';
import {updateIsTargetLanguageExists} from '@/store/slices/localSettings';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {resetAnalytics} from '@/store/slices/offlineMode';
import {type DeepLinkPayload, type UiState, uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {DeepLinkNavigationService} from './deepLinkNavigationService';
import {openOrHoldDeepLink} from './openOrHoldDeepLink';

const {dispatch} = store;
const service = DeepLinkNavigationService.getInstance();
const navigate = jest.fn();

/** Events wait in the store until the internet is there. */
const events = () => store.getState().offlineMode.analytics;
const outcome = () => {
  const {navigation, destination} = events().at(-1)?.parameter ?? {};
  return `${navigation}: ${destination}`;
};

beforeAll(() => {
  jest.useFakeTimers();
  service.setDispatch(dispatch);
  dispatch(nativeLanguageUpdated('en'));
  dispatch(targetLanguageUpdated('th'));
  dispatch(fetchedLanguageCourses({th: {lang: 'Thai', langCode: 'th', hasWriting: true}}));
  jest.runAllTimers();
  const curriculum = {levels: [{units: ['61', '7']}, {units: ['12']}]} as Curriculum;
  dispatch(curriculumActions.setCurriculum({languageCode: 'en_th', curriculum}));
  dispatch(fetchUnitCrowns({12: {1: 1, 2: 3}}));
  dispatch(shapedAllLearntData());
});

beforeEach(() => {
  navigate.mockReset();
  service.setNavigationRef({current: {navigate}});
  dispatch(resetAnalytics());
  dispatch(uiActions.setIsDeepLinkClicked(false));
  dispatch(uiActions.setPendingDeepLink(null));
});

type Case = [link: DeepLinkPayload, outcome: string, opened: unknown[], state?: Partial<UiState>];
const LEARN = ['home', {screen: 'learn_screen'}];
const INSTEAD = 'fallback: learn_screen';
const LESSON_2 = {screen: 'download-screen', screen_param_lesson: '2'};
const UNIT_7 = {screen: 'download-screen', screen_param_unit: '1'};
const GYM = {screen: 'course-progression-grammar-gym-scene'};

test.each<Case>([
  // Links that say too little, or too much.
  [{}, INSTEAD, LEARN],
  [{screen: 'unit', status: 'paused'}, INSTEAD, LEARN],
  [{screen: 'games'}, INSTEAD, LEARN],
  [{screen: 'vantu-wrapped-story'}, INSTEAD, LEARN],
  // Units are counted from 0 along the course path.
  [{screen: 'unit', screen_param_unit: '1'}, 'successful: unit', LEARN, {deepLinkUnitId: '7'}],
  [
    {screen: 'unit', screen_param_unit: '1', screen_param_isUniqueCourse: 'true'},
    'successful: unit',
    LEARN,
    {deepLinkUnitId: '7'},
  ],
  [{screen: 'unit', screen_param_unit: '3'}, INSTEAD, LEARN],
  [{screen: 'unit', screen_param_unit: '-1'}, INSTEAD, LEARN],
  [{screen: 'unit', screen_param_unit: 'x'}, INSTEAD, LEARN],
  [{screen: 'unit'}, INSTEAD, LEARN],
  [
    {...LESSON_2, screen_param_unit: '1'},
    'successful: download-screen',
    ['download-screen', {unit: '07', lesson: '2'}],
    {currentUnit: '1', isDeepLinkClicked: true},
  ],
  [
    {...LESSON_2, screen: 'course-download-screen', screen_param_unit: '0'},
    'successful: download-screen',
    ['download-screen', {unit: '61', lesson: '2', isUniqueCourse: false}],
  ],
  // Without a number it is the unit's first lesson.
  [
    {screen: 'download-screen', screen_param_unit: '1', screen_param_isLessonRelated: 'true'},
    'successful: download-screen',
    ['download-screen', {unit: '07', isLessonRelated: 'true'}],
  ],
  // A unique course has one unit.
  [
    {...LESSON_2, screen_param_unit: '0', screen_param_isUniqueCourse: 'true'},
    'successful: download-screen',
    ['download-screen', {unit: '01', lesson: '2', isUniqueCourse: true}],
    {isUniqueCourse: true},
  ],
  [{...LESSON_2, screen_param_unit: '1', screen_param_isUniqueCourse: 'true'}, INSTEAD, LEARN],
  // Downloads that no screen could follow.
  [{screen: 'download-screen', screen_param_unit: '1'}, INSTEAD, LEARN, {isDeepLinkClicked: false}],
  [{...LESSON_2, screen_param_unit: '3'}, INSTEAD, LEARN],
  [{...LESSON_2, screen_param_unit: '1', screen_param_lesson: '5'}, INSTEAD, LEARN],
  [{screen: 'download-screen', screen_param_chatbot: '21'}, INSTEAD, LEARN],
  [
    {screen: 'download-screen', screen_param_chatbot: '20'},
    'successful: download-screen',
    ['download-screen', {chatbot: '20'}],
  ],
  [
    {screen: 'review-root', screen_param_unit: '3'},
    'successful: review-root',
    ['review-root', {unit: '04'}],
  ],
  // A screen inside a stack is reached through it.
  [
    {screen: 'terms-to-practice-unit', screen_param_unitId: '07'},
    'successful: terms-to-practice-unit',
    ['review-root', {screen: 'terms-to-practice-unit', params: {unitId: '07'}}],
  ],
  // A unit's reviews come through the download, with what was learnt of it.
  [
    {screen: 'vocabulary-review-scene', screen_param_unit: '11'},
    'successful: vocabulary-review-scene',
    ['download-screen', expect.objectContaining({unit: '12', learntLessonIDs: ['1', '2']})],
  ],
  [
    {
      screen: 'review-root',
      sub_screen: 'grammar-review-scene',
      sub_screen_param_unit: '07',
      sub_screen_param_lesson: '3',
    },
    'successful: review-root/grammar-review-scene',
    ['download-screen', expect.objectContaining({isGrammar: true, unit: '07', lesson: '03'})],
  ],
  [{screen: 'flash-card-review-scene', screen_param_unit: '6'}, INSTEAD, LEARN],
  // The grammar gym goes by the unit's place.
  [
    {...GYM, screen_param_unit: '1'},
    `successful: ${GYM.screen}`,
    [GYM.screen, {pathUnitId: '2', source: 'path', unitId: '7'}],
  ],
  [{...GYM, screen_param_pathUnitId: '4'}, INSTEAD, LEARN],
  [GYM, INSTEAD, LEARN],
  [{screen: 'review-list'}, 'successful: review_screen', ['home', {screen: 'review_screen'}]],
  // Lessons that the language has.
  [
    {...UNIT_7, screen_param_gameType: 'writing'},
    'successful: download-screen',
    ['download-screen', {unit: '07', gameType: 'writing', isLessonRelated: true}],
  ],
  [{...UNIT_7, screen_param_gameType: 'speaking'}, INSTEAD, LEARN, {isDeepLinkClicked: false}],
  [{...UNIT_7, screen_param_gameType: 'flashcard_review'}, INSTEAD, LEARN],
  // Inner screens take their own parameters only.
  [
    {
      screen: 'settings-root',
      sub_screen: 'notifications-screen',
      screen_param_a: '1',
      sub_screen_param_b: '2',
    },
    'successful: settings-root/notifications-screen',
    ['settings-root', {screen: 'notifications-screen', params: {b: '2'}}],
  ],
  [
    {screen: 'learn_screen', sub_screen: 'streak'},
    'successful: learn_screen/streak',
    ['home', {screen: 'learn_screen', params: {screen: 'streak'}}],
    {isDeepLinkClicked: true, isStreakModalShown: true},
  ],
  [{screen: 'profile_screen'}, 'successful: profile_screen', ['home', {screen: 'profile_screen'}]],
  [{screen: 'next_lesson'}, 'successful: next_lesson', LEARN, {isNavigateNextLesson: true}],
  [{screen: 'ai-tutor-room', screen_param_lessonId: 'a'}, INSTEAD, LEARN],
])('%j', (link, expected, opened, state = {}) => {
  expect(service.processDeepLink({status: 'active', ...link})).toBe(true);
  expect(outcome()).toBe(expected);
  expect(navigate.mock.calls).toEqual([opened]);
  expect(store.getState().ui).toMatchObject(state);
});

test.each<DeepLinkPayload>([
  {...LESSON_2, screen_param_unit: '1'},
  {screen: 'course-progression-flashcard-scene', screen_param_unit: '6'},
  {screen: 'review-root', sub_screen: 'terms-to-practice-unit', sub_screen_param_unitId: '07'},
])('a unit that the organisation has barred stays shut: %j', link => {
  dispatch(offlineContentActions.setRestrictedUnits([6])); // unit 7
  service.processDeepLink({status: 'active', ...link});
  expect(navigate.mock.calls).toEqual([LEARN]);
  dispatch(offlineContentActions.setRestrictedUnits([]));
});

test('a link can never choose the server of a live room', () => {
  dispatch(updateRemoteConfig({...REMOTE_CONFIG_DEFAULTS, mainNavTabFeature: 'ai_tutor'}));
  service.processDeepLink({
    status: 'active',
    screen: 'ai-tutor-room',
    screen_param_lessonId: 'a1',
    screen_param_token: 'forged',
    screen_param_url: 'wss://elsewhere.example',
  });
  expect(navigate).toHaveBeenCalledWith('ai-tutor-room', {lessonId: 'a1', source: 'deep_link'});
});

test('a streak page makes way for what a later link opens', () => {
  const open = (link: DeepLinkPayload) => {
    service.processDeepLink({status: 'active', ...link});
    return store.getState().ui;
  };
  open({screen: 'learn_screen', sub_screen: 'streak'});
  expect(open({screen: 'learn_screen', sub_screen: 'streak-share'})).toMatchObject({
    isDeepLinkClicked: true,
    isStreakModalShown: false,
    isStreakShareModalShown: true,
  });
  expect(open({screen: 'next_lesson'})).toMatchObject({
    isDeepLinkClicked: false,
    isStreakShareModalShown: false,
  });
});

test('a screen that fails with the parameters of a link opens without them', () => {
  jest.spyOn(console, 'log').mockImplementation();
  navigate.mockImplementationOnce(() => {
    throw new Error('No such parameters');
  });
  const link = {status: 'active', screen: 'leaderboard', screen_param_x: 'y'};
  expect(service.processDeepLink(link)).toBe(true);
  expect(navigate).toHaveBeenLastCalledWith('leaderboard');
  expect(outcome()).toBe('fallback: leaderboard');

  service.setNavigationRef({current: null});
  expect(service.processDeepLink(link)).toBe(false);
});

test('links wait until home is ready; the newest one is kept and says that it was held', () => {
  const open = (screen: string) =>
    openOrHoldDeepLink({status: 'active', screen}, dispatch, service);
  expect(open('leaderboard')).toBe('held');
  expect(open('edit-profile')).toBe('held');
  expect(navigate).not.toHaveBeenCalled();
  expect(outcome()).toBe('held: edit-profile');

  const held = store.getState().ui.pendingDeepLink;
  service.processPendingDeepLink(held ?? {});
  expect(navigate.mock.calls).toEqual([['edit-profile', {}]]);
  expect(events().at(-1)?.parameter).toMatchObject({is_replay: true});

  dispatch(savedUserAuthentication());
  dispatch(updateIsTargetLanguageExists(true));
  expect(open('leaderboard')).toBe('held');
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest
    .spyOn(navigationRef, 'getRootState')
    .mockReturnValue({routeNames: ['home']} as ReturnType<typeof navigationRef.getRootState>);
  expect(open('leaderboard')).toBe('opened');
  expect(events().at(-1)?.parameter).not.toHaveProperty('is_replay');
});
