/** @jest-environment ./jest.browser.js */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import type {RecipeStep} from '@/store/slices/lessonRecipes';
import {uiActions} from '@/store/slices/ui';
import {GameContainerView} from './GameContainerView';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
  useNavigation: () => ({addListener: () => () => {}}),
}));
jest.mock('@/exercise/sounds/playFile', () => ({
  ...jest.requireActual('@/exercise/sounds/playFile'),
  playFile: async () => true,
}));
jest.mock('@/ui/pictures/ImageBase', () => ({ImageBase: () => null}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

test('a checked step can be answered again after a lesson of the other course', async () => {
  jest.useFakeTimers();
  const words = [0, 1, 2, 3].map(place => [`enth010100${place}`, {original: `word ${place}`}]);
  const texts = {'01': {content: [Object.fromEntries(words)], hash: '', unit: '01'}};
  const isOn = {schema_version: 1 as const, default_value: {enabled: true}, rules: []};
  const steps = [0, 1, 2, 3, 0, 1, 2].map(
    (position): RecipeStep => ({game: 'quiz', content: {type: 'word', position}}),
  );
  const store = createLearnerStore({
    auth: signedIn(),
    ui: {isUniqueCourse: true},
    configs: {remoteConfigs: {...REMOTE_CONFIG_DEFAULTS, lessonRecipesEnabled: isOn}},
    lessonRecipes: {recipes: {'vocab-default': {id: '', steps}}},
    course: {targetWords: texts, nativeWords: texts},
  });
  const client = new QueryClient();
  const lesson = () => (
    <QueryClientProvider client={client}>
      <Provider store={store}>
        <GameContainerView params={{unit: '01', lesson: '01'}} gameType="lesson" />
      </Provider>
    </QueryClientProvider>
  );
  const {rerender} = render(lesson());
  const showCourse = (isUniqueCourse: boolean) => {
    mockIsFocused = isUniqueCourse;
    act(() => void store.dispatch(uiActions.setIsUniqueCourseSelected(isUniqueCourse)));
    rerender(lesson());
  };
  const answer = async () => {
    fireEvent.click(screen.getByTestId('RevealingGame.assetOneOriginal.card'));
    fireEvent.click(screen.getByTestId('GameContinueButton'));
    await act(() => jest.advanceTimersByTimeAsync(500));
    screen.getByTestId('BottomNavAnswerFeedback');
  };
  await answer();
  showCourse(false);
  showCourse(true);
  expect(screen.queryByTestId('BottomNavAnswerFeedback')).toBeNull();
  await answer();
});
