/** @jest-environment ./jest.browser.js */
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {FakeRunner, type RunnerCall} from '@/lesson/testing/fakeRunner';
import {contentDataActions} from '@/store/slices/contentData';
import {store} from '@/store/store';
import {QuizGame} from './QuizGame';

jest.mock('@/exercise/sounds/playFile', () => ({
  playFile: async () => true,
  playGameAnswerSound() {},
}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

const lesson = (...texts: string[]) => ({
  content: [Object.fromEntries(texts.map((original, index) => [`a010100${index}`, {original}]))],
  hash: '',
  unit: '01',
});

function play() {
  store.dispatch(contentDataActions.setTargetWords(lesson('hola', 'gracias', 'sí')));
  store.dispatch(contentDataActions.setLocaleWords(lesson('hello', 'thank you', 'yes')));
  const calls: RunnerCall[] = [];
  render(
    <Provider store={store}>
      <FakeRunner calls={calls}>{props => <QuizGame {...props} gameIndex={1} />}</FakeRunner>
    </Provider>,
  );
  return {calls, press: (testID: string) => fireEvent.click(screen.getByTestId(testID))};
}

const answer = {word: expect.objectContaining({wordId: 'a0101001'}), sentence: null};

test('a wrong answer first costs a mistake, then is recorded; the sheet leads on', async () => {
  const {calls, press} = play();
  press('RevealingGame.assetOneOriginal.card');
  press('GameContinueButton');
  expect(calls).toEqual([
    ['onSelectAnswer', 'hola'],
    ['onFinish', false],
    ['setIsCorrectAnswer', false, answer],
  ]);
  press('RevealingGame.assetTwoOriginal.card');
  expect(calls).toHaveLength(3);
  await screen.findByText('gracias', {selector: '[data-testid="BottomNavAnswerFeedback"] *'});
  press('GameContinueBtn');
  expect(calls.at(-1)).toEqual(['onFinish', true]);
});

test('the last choice counts, and a right answer costs nothing', () => {
  const {calls, press} = play();
  press('RevealingGame.assetOneOriginal.card');
  press('RevealingGame.assetTwoOriginal.card');
  press('GameContinueButton');
  expect(calls.slice(2)).toEqual([['setIsCorrectAnswer', true, answer]]);
});
