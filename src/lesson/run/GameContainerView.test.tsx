/** @jest-environment ./jest.browser.js */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import type {GameType} from '@/lib/gameTypes';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {getNativeUnitWords, getTargetUnitWords, removeCourseContent} from '@/store/slices/course';
import type {RecipeStep} from '@/store/slices/lessonRecipes';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {GameContainerView} from './GameContainerView';

let mockIsFocused = true;
const mockGoBack = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
  useNavigation: () => ({
    addListener: () => () => {},
    getState() {},
    getParent() {},
    canGoBack: () => true,
    goBack: mockGoBack,
  }),
}));
jest.mock('@/exercise/sounds/playFile', () => ({
  ...jest.requireActual('@/exercise/sounds/playFile'),
  playFile: async () => true,
}));
jest.mock('@/games/notes/NotePage', () => ({NotePage: () => null}));
jest.mock('@/ui/animation/LottieView', () => ({LottieView: () => null}));
jest.mock('@/ui/pictures/ImageBase', () => ({ImageBase: () => null}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

type Parts = Parameters<typeof createLearnerStore>[0];

/** Starts a lesson, and can show one of the other course above it. */
function play(gameType: GameType, parts: Parts) {
  jest.useFakeTimers();
  mockIsFocused = true;
  const store = createLearnerStore({auth: signedIn(), ...parts});
  const isUniqueCourse = uiSelectors.selectIsUniqueCourse(store.getState());
  const client = new QueryClient();
  const lesson = () => (
    <QueryClientProvider client={client}>
      <Provider store={store}>
        <GameContainerView params={{unit: '01', lesson: '01'}} gameType={gameType} />
      </Provider>
    </QueryClientProvider>
  );
  const {rerender} = render(lesson());
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const setCovered = async (isCovered: boolean) => {
    mockIsFocused = !isCovered;
    const isUnique = isCovered !== isUniqueCourse;
    act(() => void store.dispatch(uiActions.setIsUniqueCourseSelected(isUnique)));
    rerender(lesson());
    await pass(500);
  };
  return {store, pass, setCovered};
}

test('a checked step is still there after a lesson of the other course, but not once its content was removed', async () => {
  const words = [0, 1, 2, 3].map(place => [`enth010100${place}`, {original: `word ${place}`}]);
  const text = {content: [Object.fromEntries(words)], hash: '', unit: '01'};
  const texts = {'01': text};
  const isOn = {schema_version: 1 as const, default_value: {enabled: true}, rules: []};
  const steps = [0, 1, 2, 3, 0, 1, 2].map(
    (position): RecipeStep => ({game: 'quiz', content: {type: 'word', position}}),
  );
  const {store, pass, setCovered} = play('lesson', {
    ui: {isUniqueCourse: true},
    configs: {remoteConfigs: {...REMOTE_CONFIG_DEFAULTS, lessonRecipesEnabled: isOn}},
    lessonRecipes: {recipes: {'vocab-default': {id: '', steps}}},
    course: {targetWords: texts, nativeWords: texts},
  });
  fireEvent.click(screen.getByTestId('RevealingGame.assetOneOriginal.card'));
  fireEvent.click(screen.getByTestId('GameContinueButton'));
  await pass(500);
  const feedback = screen.getByTestId('BottomNavAnswerFeedback');
  await setCovered(true);
  await setCovered(false);
  expect(screen.getByTestId('BottomNavAnswerFeedback')).toBe(feedback);

  await setCovered(true);
  act(() => void store.dispatch(removeCourseContent()));
  act(() => {
    store.dispatch(getTargetUnitWords(text));
    store.dispatch(getNativeUnitWords(text));
  });
  expect(mockGoBack).not.toHaveBeenCalled();
  await setCovered(false);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

test('a lesson is not over because that of the other course above it is shorter', async () => {
  const pages = (...slugs: string[]) =>
    Object.fromEntries(slugs.map(slug => [slug, {slug, html: slug}])) as never;
  const {store, pass, setCovered} = play('grammar', {
    grammarAndCulture: {siteGrammar: pages('0101', '0102')},
    course: {courseWordpressGrammars: pages('enth0101')},
  });
  const press = (button: string) =>
    fireEvent.click(screen.getByTestId(`GrammarNavigation.${button}`));
  press('Next');
  await setCovered(true);
  expect(screen.queryByTestId('ResultScene')).toBeNull();
  await setCovered(false);
  press('Done');
  await pass(8000);
  expect(store.getState().profileProgress.learntGrammars).toEqual({1: ['8']});
});
