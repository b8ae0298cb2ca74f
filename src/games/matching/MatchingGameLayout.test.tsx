/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {store} from '@/store/store';
import {MatchingGameLayout} from './MatchingGameLayout';
import type {MatchingCard} from './matchingRules';

jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

const cards = ['hola', 'sí'].flatMap((name): MatchingCard[] => [
  {id: `${name}.word`, type: 'label', name},
  {id: `${name}.picture`, type: 'image', name},
]);
const press = (id: string) => fireEvent.click(screen.getByTestId(`MatchingGame.${id}.card`));

function startGame() {
  jest.useFakeTimers();
  const onFinish = jest.fn();
  const playSound = jest.fn();
  render(
    <Provider store={store}>
      <MatchingGameLayout
        title=""
        cards={cards}
        onFinish={onFinish}
        playGameAnswerSound={playSound}
        isEffectEnabled
        isStaging={false}
        isTranscriptOn={false}
        isUniqueCourse={false}
      />
    </Provider>,
  );
  return {onFinish, playSound};
}

test('a tap just as a flash ends does not leave the pair flashing for good', () => {
  const {onFinish, playSound} = startGame();
  press('hola.word');
  press('hola.picture');
  // The end of the flash is not drawn yet when the tap comes.
  act(() => {
    jest.advanceTimersByTime(200);
    press('sí.word');
  });
  press('sí.picture');
  act(() => jest.advanceTimersByTime(200));
  expect(playSound).toHaveBeenCalledTimes(2);
  expect(onFinish.mock.calls).toEqual([[true]]);
});

test('screen readers tell the verdict on each pair, and which words are done', () => {
  startGame();
  press('hola.word');
  press('sí.picture');
  screen.getByText('Incorrect');
  act(() => jest.advanceTimersByTime(200));
  press('hola.word');
  press('hola.word');
  expect(screen.queryByText('Incorrect')).toBeNull();
  press('hola.word');
  press('hola.picture');
  screen.getByText('Correct!');
  act(() => jest.advanceTimersByTime(200));
  expect(screen.getAllByRole('button', {name: 'hola, Correct!'})).toHaveLength(2);
});
