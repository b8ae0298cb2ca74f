/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {FakeRunner, type RunnerCall} from '@/lesson/testing/fakeRunner';
import {contentDataActions} from '@/store/slices/contentData';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {store} from '@/store/store';
import {ConversationGame} from './ConversationGame';

type Sound = {name: string; end: () => void; isStillWanted?: () => boolean};
const mockSounds: Sound[] = [];
jest.mock('@/exercise/sounds/playFile', () => ({
  playFile: (name: string, {isStillWanted}: Partial<Sound>) =>
    new Promise<boolean>(resolve =>
      mockSounds.push({name, end: () => resolve(true), isStillWanted}),
    ),
  playGameAnswerSound() {},
  stopPlayingSound() {},
}));
let mockIsInFront = true;
jest.mock('@/ui/navigation/useIsInFront', () => ({useIsInFront: () => mockIsInFront}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

function play(mode: 'animation' | 'test') {
  mockSounds.length = 0;
  const texts = ['one two three', 'four five six'];
  const lines = Object.fromEntries(texts.map((original, i) => [`a010120${i}`, {original}]));
  const content = {content: [lines], hash: '', unit: '01'};
  store.dispatch(contentDataActions.setTargetDialogues(content));
  store.dispatch(contentDataActions.setLocaleDialogues(content));
  const calls: RunnerCall[] = [];
  const lesson = () => (
    <Provider store={store}>
      <FakeRunner calls={calls}>{props => <ConversationGame {...props} mode={mode} />}</FakeRunner>
    </Provider>
  );
  const {rerender, unmount} = render(lesson());
  const setCovered = (isCovered: boolean) => {
    mockIsInFront = !isCovered;
    rerender(lesson());
  };
  const press = (testID: string) => fireEvent.click(screen.getByTestId(testID));
  const shownLines = () => screen.queryAllByTestId(/^GamesConversationPlay\./).length;
  return {calls, press, setCovered, shownLines, unmount};
}

test('each line comes when the one before it was heard, and none after the learner left', async () => {
  const {shownLines, unmount} = play('animation');
  expect(shownLines()).toBe(1);
  await act(async () => mockSounds[0]?.end());
  expect(shownLines()).toBe(2);
  expect(mockSounds.map(({name}) => name)).toEqual(['a0101200', 'a0101201']);
  unmount();

  const left = play('animation');
  left.unmount();
  await act(async () => mockSounds[0]?.end());
  expect(mockSounds).toHaveLength(1);
});

test('below another screen a dialogue is silent, and afterwards it goes on where it was', async () => {
  const {setCovered, shownLines} = play('animation');
  const hear = (place: number) => act(async () => mockSounds[place]?.end());
  await hear(0);
  setCovered(true);
  // Its sound may still be on its way.
  expect(mockSounds[1]?.isStillWanted?.()).toBe(false);
  await hear(1);
  expect(mockSounds).toHaveLength(2);
  setCovered(false);
  expect(mockSounds[2]?.name).toBe('a0101201');
  await hear(2);
  screen.getByTestId('IconButtonCircleStroke.Pressable');
  // What has been heard to its end doesn't begin anew.
  setCovered(true);
  setCovered(false);
  expect(mockSounds).toHaveLength(3);
  expect(shownLines()).toBe(2);
});

test('without sounds the lines come by the clock', async () => {
  jest.useFakeTimers();
  store.dispatch(userPreferenceActions.setIsSoundAutoPlayOn(false));
  const {shownLines} = play('animation');
  await act(() => jest.advanceTimersByTimeAsync(2999));
  expect(shownLines()).toBe(1);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(shownLines()).toBe(2);
  jest.useRealTimers();
});

test('a wrong answer costs one mistake before it is recorded, and then stays', async () => {
  const {calls, press} = play('test');
  const words = screen.getAllByTestId(/^ConversationGameOption\.\d$/).map(word => word.textContent);
  const isFirstLine = (word: string | null) => 'one two three'.includes(word ?? '');
  // The word of the second line goes into the first.
  const order = isFirstLine(words[0] ?? null) ? [2, 1] : [1, 2];
  for (const place of order) press(`ConversationGameOption.${place}`);
  press('GameContinueButton');
  expect(calls).toEqual([
    ['onAnswer'],
    ['onFinish', false],
    ['setIsCorrectAnswer', false, null, {formality: 'Informal', isCorrect: false, title: ''}],
  ]);
  const [slot] = screen.getAllByTestId('GamesConversationOptions.Pressable');
  if (slot) fireEvent.click(slot);
  fireEvent.click(await screen.findByTestId('GameContinueBtn'));
  expect(calls.slice(3).map(([name]) => name)).toEqual(['onPressContinueButton', 'onFinish']);
});
