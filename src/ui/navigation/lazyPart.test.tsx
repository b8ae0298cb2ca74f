/** @jest-environment ./jest.browser.js */
import {act, render, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {lazyPart} from './lazyPart';

test('a part comes also after a network that was away for an hour', async () => {
  jest.useFakeTimers();
  let isOnline = false;
  const Part = lazyPart(async () => {
    if (!isOnline) throw new Error('offline');
    return () => <Text>here</Text>;
  });
  render(<Part />);
  await act(() => jest.advanceTimersByTimeAsync(3_600_000));
  expect(screen.queryByText('here')).toBeNull();
  isOnline = true;
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('here')).toBeTruthy();
  jest.useRealTimers();
});
