/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {FakeRunner, type RunnerCall} from '@/lesson/testing/fakeRunner';
import {contentDataActions} from '@/store/slices/contentData';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {store} from '@/store/store';
import {FlashcardGame} from './FlashcardGame';

/** What was asked for, and how the latest sound ends. */
const mockSounds = {asked: [] as string[], end: (_isHeard: boolean) => {}};

jest.mock('@/exercise/sounds/playFile', () => ({
  playFile(name: string, {isStillWanted}: {isStillWanted(): boolean}) {
    mockSounds.end(false);
    if (isStillWanted()) mockSounds.asked.push(name);
    return new Promise(resolve => {
      mockSounds.end = resolve;
    });
  },
}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

const WORD = 'a0101001';
const SENTENCE = 'a0101101';
const lesson = (id: string, item: {original: string; word?: string}) => ({
  content: [{[id]: item}],
  hash: '',
  unit: '01',
});

function show(isAutoPlayed = true) {
  mockSounds.asked = [];
  store.dispatch(userPreferenceActions.setIsSoundAutoPlayOn(isAutoPlayed));
  store.dispatch(contentDataActions.setTargetWords(lesson(WORD, {original: 'hola'})));
  store.dispatch(contentDataActions.setLocaleWords(lesson(WORD, {original: 'hello'})));
  const spanish = lesson(SENTENCE, {original: '¡Hola, Ana!', word: WORD});
  store.dispatch(contentDataActions.setTargetSentences(spanish));
  const english = lesson(SENTENCE, {original: 'Hello, Ana!', word: WORD});
  store.dispatch(contentDataActions.setLocaleSentences(english));
  const calls: RunnerCall[] = [];
  const {unmount} = render(
    <Provider store={store}>
      <FakeRunner calls={calls}>
        {props => <FlashcardGame {...props} gameIndex={0} onFinishCurrentGame={() => {}} />}
      </FakeRunner>
    </Provider>,
  );
  const endSound = (isHeard = true) => act(async () => mockSounds.end(isHeard));
  return {calls, unmount, endSound};
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the sentence follows its word', async () => {
  const {endSound} = show();
  await endSound();
  expect(mockSounds.asked).toEqual([WORD, SENTENCE]);
});

test('a sound that the learner taps is not cut off by the sentence', async () => {
  const {endSound} = show();
  fireEvent.click(screen.getByTestId(`FlashCard.TextRow.1.${WORD}.pressable`));
  await endSound();
  expect(mockSounds.asked).toEqual([WORD, WORD]);
});

test('the sentence is not heard over the next step', async () => {
  const {endSound, unmount} = show();
  unmount();
  await endSound();
  expect(mockSounds.asked).toEqual([WORD]);
});

test('without automatic sound the learner can go on all the same', () => {
  const {calls} = show(false);
  act(() => jest.advanceTimersByTime(499));
  expect(calls).toEqual([]);
  act(() => jest.advanceTimersByTime(1));
  expect(calls).toEqual([['onFinish', true]]);
  expect(mockSounds.asked).toEqual([]);
});
