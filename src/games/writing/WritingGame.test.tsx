/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {FakeRunner, type RunnerCall} from '@/lesson/testing/fakeRunner';
import {contentDataActions} from '@/store/slices/contentData';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {store} from '@/store/store';
import type {WritingCanvasProps} from './WritingCanvas';
import {WritingGame} from './WritingGame';

jest.mock('@/exercise/sounds/playFile', () => ({
  playFile: async () => true,
  playGameAnswerSound() {},
}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));
// A finger's line needs a real screen.
jest.mock('./WritingCanvas', () => {
  const {Text} = jest.requireActual('react-native');
  return {
    WritingCanvas: ({isShowGuide, onFinish, onAnimationFinished}: WritingCanvasProps) => (
      <>
        <Text onPress={onAnimationFinished}>watched</Text>
        <Text onPress={() => onFinish(true)}>right</Text>
        <Text onPress={() => onFinish(false)}>wrong</Text>
        <Text>{isShowGuide ? 'guided' : 'alone'}</Text>
      </>
    ),
  };
});

function play(path = 'M0 0 L9 9') {
  const content = {ก: {transcript: 'gor gai', path}};
  store.dispatch(contentDataActions.setCharacters({content, hash: '', unit: '01'}));
  store.dispatch(userPreferenceActions.setIsSoundAutoPlayOn(false));
  const calls: RunnerCall[] = [];
  render(
    <Provider store={store}>
      <FakeRunner calls={calls} gameType="writing">
        {props => (
          <WritingGame
            {...props}
            gameIndex="ก"
            onDisableContinueButton={() => props.setMainButtonEnabled(false)}
          />
        )}
      </FakeRunner>
    </Provider>,
  );
  const press = (...names: string[]) => {
    for (const name of names) fireEvent.click(screen.getByText(name));
  };
  return {calls, press};
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the third wrong stroke by heart brings the guide, and is reported with the character', () => {
  const {calls, press} = play();
  press('watched');
  press('wrong', 'right');
  act(() => jest.advanceTimersByTime(1000));
  press('wrong', 'wrong');
  screen.getByText('alone');
  press('wrong', 'wrong');
  screen.getByText('guided');
  calls.length = 0;
  press('right');
  expect(calls).toEqual([['setNumberOfWritingMistakes', 3], ['onAnswer']]);
  act(() => jest.advanceTimersByTime(50));
  fireEvent.click(screen.getByTestId('GameContinueBtn'));
  expect(calls.slice(-2)).toEqual([
    ['setIsCorrectAnswer', true],
    ['onFinish', true],
  ]);
});

test('a mode chosen after tracing is not taken away', () => {
  const {press} = play();
  press('watched', 'right', 'Animation');
  act(() => jest.advanceTimersByTime(1000));
  screen.getByText('Watch how to write.');
});

test('a character that cannot be shown is skipped once', () => {
  expect(play('').calls).toEqual([['onSkip']]);
});
