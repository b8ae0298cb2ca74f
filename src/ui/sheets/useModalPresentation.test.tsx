/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import {pressBack} from '@/platform/app/backButton';
import {disableAndroidHardwareBackPress} from './backDismiss';
import {useModalPresentation} from './useModalPresentation';
import {useSheetInteractionGate} from './useSheetInteractionGate';

/** A sheet that closes at once and reports it, as the real one does after its motion. */
function openSheet(isDismissible = true) {
  const onClose = jest.fn();
  const sheet = {present: jest.fn(), dismiss: jest.fn()};
  const hook = renderHook(
    ({isOpen}) => {
      const presentation = useModalPresentation(isOpen, onClose, isDismissible);
      presentation.modalRef.current ??= sheet;
      return presentation;
    },
    {initialProps: {isOpen: false}},
  );
  sheet.dismiss.mockImplementation(() => hook.result.current.onDismiss());
  hook.rerender({isOpen: true});
  return {...hook, onClose, sheet};
}

test('the back button closes the newest sheet first, then the one under it', () => {
  const older = openSheet();
  const newer = openSheet();
  act(pressBack);
  expect([older.onClose, newer.onClose].map(close => close.mock.calls.length)).toEqual([0, 1]);
  act(pressBack);
  expect([older.onClose, newer.onClose].map(close => close.mock.calls.length)).toEqual([1, 1]);
});

test('a sheet that must stay passes the press on to the screen, not to the sheet under it', () => {
  const onBack = jest.fn();
  const screen = disableAndroidHardwareBackPress(onBack);
  const older = openSheet();
  const staying = openSheet(false);
  act(pressBack);
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(older.sheet.dismiss).not.toHaveBeenCalled();
  staying.unmount();
  act(pressBack);
  expect(older.onClose).toHaveBeenCalledTimes(1);
  expect(onBack).toHaveBeenCalledTimes(1);
  screen.remove();
});

test('closing is reported once, whoever closed, and the next opening is a fresh sheet', () => {
  const {onClose, rerender, result, sheet} = openSheet();
  act(() => result.current.onDismiss()); // a swipe
  rerender({isOpen: false});
  expect(sheet.dismiss).not.toHaveBeenCalled();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(result.current.modalKey).toBe(1);
  rerender({isOpen: true});
  rerender({isOpen: false}); // the owner
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(sheet.present).toHaveBeenCalledTimes(2);
});

test('touches pass once the sheet rests, or after a second', () => {
  jest.useFakeTimers();
  const {result, rerender} = renderHook(({isOpen}) => useSheetInteractionGate(isOpen, 100), {
    initialProps: {isOpen: true},
  });
  expect(result.current.pointerEvents).toBe('none');
  act(() => jest.advanceTimersByTime(999));
  expect(result.current.pointerEvents).toBe('none');
  act(() => jest.advanceTimersByTime(1));
  expect(result.current.pointerEvents).toBe('auto');
  rerender({isOpen: false});
  expect(result.current.pointerEvents).toBe('none');
  rerender({isOpen: true});
  act(() => result.current.onSheetChange(0));
  expect(result.current.pointerEvents).toBe('auto');
  jest.useRealTimers();
});
