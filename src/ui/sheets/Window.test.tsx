/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {Modal} from '@/platform/app/modal';
import {Window, WindowHost} from './Window';

jest.useFakeTimers();

const refused = jest.spyOn(console, 'error').mockImplementation(() => {});
beforeEach(() => refused.mockClear());

test('a window that was refused below a page of the system comes once that has gone', () => {
  const draw = (isStoreOpen: boolean, isSecondWanted = false) => (
    <>
      <Modal visible={isStoreOpen}>
        <Text>Store</Text>
      </Modal>
      <WindowHost>
        <Window visible>
          <Text>Badge</Text>
        </Window>
        <Window visible={isSecondWanted}>
          <Text>Streak</Text>
        </Window>
      </WindowHost>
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

test('a window whose component goes while it slides in, or below another one, leaves nothing behind', () => {
  const draw = (isSheetThere: boolean, isNoticeOpen: boolean) => (
    <WindowHost>
      {isSheetThere ? (
        <Window visible animationType="slide">
          <Text>Sheet</Text>
        </Window>
      ) : null}
      <Window visible={isNoticeOpen}>
        <Text>Notice</Text>
      </Window>
    </WindowHost>
  );
  const getWindow = () => document.querySelector('[aria-modal]');
  const endMotion = () => {
    for (let part = getWindow(); part; part = part.parentElement) fireEvent.animationEnd(part);
  };
  const {rerender} = render(draw(true, false));
  rerender(draw(false, false));
  endMotion();
  expect(getWindow()).toBeNull();

  rerender(draw(true, false));
  endMotion();
  rerender(draw(true, true));
  const notice = screen.getByText('Notice');
  rerender(draw(false, true));
  expect(screen.queryByText('Sheet')).toBeNull();
  expect(screen.getByText('Notice')).toBe(notice);
  rerender(draw(false, false));
  expect(getWindow()).toBeNull();
  expect(refused).not.toHaveBeenCalled();
});
