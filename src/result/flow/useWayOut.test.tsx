/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import {useWayOut} from './useWayOut';

const facts = {
  hasReview: false,
  hasStreakGrown: false,
  hasReachedMilestone: false,
  hasEarnedSaver: false,
  isInviteDue: false,
  isPrizeDue: false,
  isRatingDue: false,
  isPromotionDue: false,
  isPushAskDue: false,
};

function openSummary() {
  const leave = jest.fn();
  const hook = renderHook(
    ({isRecorded}) => useWayOut({facts, isRecorded, leave, leavesAtOnce: false}),
    {initialProps: {isRecorded: false}},
  );
  expect(hook.result.current.place).toBe('recording');
  hook.rerender({isRecorded: true});
  expect(hook.result.current.place).toBe('summary');
  return {...hook, leave};
}
const press = (button: () => void) => act(button);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('impatient taps leave the result once, and it stays in sight until then', () => {
  const {result, leave} = openSummary();
  const {goOn} = result.current;
  press(goOn);
  press(goOn);
  press(result.current.goOn);
  expect(result.current.shown).toBe('summary');
  expect(leave).not.toHaveBeenCalled();
  act(() => jest.runAllTimers());
  expect(leave).toHaveBeenCalledTimes(1);
});

test('a result that has gone closes nothing else', () => {
  const {result, leave, unmount} = openSummary();
  press(result.current.goOn);
  unmount();
  act(() => jest.runAllTimers());
  expect(leave).not.toHaveBeenCalled();
});
