/** @jest-environment ./jest.browser.js */
import {createEvent, fireEvent, render, screen} from '@testing-library/react';
import {Pressable} from 'react-native';
import {pressChoicesBySpace} from './choiceKeys';

test('Space presses a choice once, however long it is held, and does not scroll', () => {
  pressChoicesBySpace();
  const onPress = jest.fn();
  render(<Pressable accessibilityRole="radio" onPress={onPress} />);
  const choice = screen.getByRole('radio');
  for (const repeat of [false, true]) {
    const event = createEvent.keyDown(choice, {key: ' ', repeat});
    fireEvent(choice, event);
    expect(event.defaultPrevented).toBe(true);
  }
  fireEvent.keyUp(choice, {key: ' '});
  expect(onPress).toHaveBeenCalledTimes(1);
});
