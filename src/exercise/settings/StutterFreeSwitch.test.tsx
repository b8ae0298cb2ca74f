/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {StutterFreeSwitch} from './StutterFreeSwitch';

test('it moves at once, reports only where it came to rest, and follows its owner', () => {
  jest.useFakeTimers();
  const onValueChange = jest.fn();
  const show = (value: boolean) => (
    <StutterFreeSwitch value={value} onValueChange={onValueChange} useNativeDriver={false} />
  );
  const {rerender} = render(show(false));
  const input = screen.getByRole<HTMLInputElement>('switch');
  fireEvent.click(input);
  expect(input.checked).toBe(true);
  fireEvent.click(input);
  fireEvent.click(input);
  act(() => jest.advanceTimersByTime(50));
  expect(onValueChange.mock.calls).toEqual([[true]]);
  rerender(show(true));
  rerender(show(false));
  expect(input.checked).toBe(false);
});
