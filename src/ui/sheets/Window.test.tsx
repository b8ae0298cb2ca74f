/** @jest-environment ./jest.browser.js */
import {act, render, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {Modal} from '@/platform/app/modal';
import {Window} from './Window';

jest.useFakeTimers();

test('a window that was refused below a page of the system comes once that has gone', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const draw = (isStoreOpen: boolean, isSecondWanted = false) => (
    <>
      <Modal visible={isStoreOpen}>
        <Text>Store</Text>
      </Modal>
      <Window visible>
        <Text>Badge</Text>
      </Window>
      <Window visible={isSecondWanted}>
        <Text>Streak</Text>
      </Window>
    </>
  );
  const {rerender} = render(draw(true));
  // What a timer sets off is drawn before the next one runs.
  const wait = (seconds: number) => {
    for (let step = 0; step < seconds * 10; step++) act(() => jest.advanceTimersByTime(100));
  };
  wait(5);
  expect(screen.queryByText('Badge')).toBeNull();

  rerender(draw(false, true));
  wait(8);
  expect(screen.getByText('Badge')).toBeTruthy();
  expect(screen.getByText('Streak')).toBeTruthy();
});
