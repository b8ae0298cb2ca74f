/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {type ResultFlowInput, useResultFlowHandlers} from './useResultFlowHandlers';

const mockGoBack = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({goBack: mockGoBack, dispatch: jest.fn()}),
}));
jest.mock('@/platform/system/links', () => ({openUrl: jest.fn(async () => {})}));

function start(input: Partial<ResultFlowInput> = {}) {
  const store = createLearnerStore({auth: signedIn()});
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const streak = {
    isStreakSceneModal: false,
    isShowStreakSaverEarnedModal: false,
    onStreakMilestonesProgressPress: jest.fn(),
    onEarnedStreakSaverMainButtonPress: jest.fn(),
    setMilestoneHit: jest.fn(),
    setShowMilestoneReward: jest.fn(),
    ...input.streak,
  };
  const hook = renderHook(
    () =>
      useResultFlowHandlers({
        unit: '01',
        lesson: '02',
        isRegularLesson: true,
        isModeTrial: false,
        isShowRating: false,
        isUnitOneLessonOneCompleted: false,
        setShowRestartModal: jest.fn(),
        ...input,
        streak,
      }),
    {wrapper},
  );
  return {...hook, store, streak, press: (run: () => void) => act(run)};
}
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('impatient taps leave the result once', async () => {
  const {result, press} = start();
  press(result.current.onPrimaryButtonPress);
  press(result.current.onPrimaryButtonPress);
  await wait(499);
  expect(mockGoBack).not.toHaveBeenCalled();
  await wait(1000);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

test('a caller with a way out of its own is asked once, after the screens in between', () => {
  const pending: (() => void)[] = [];
  const take = (exit: () => void) => pending.push(exit) > 0;
  const onPressContinue = jest.fn();
  const interceptors = {interceptAfterLessonExit: take, interceptBeforeHome: take};
  const {result, press} = start({onPressContinue, ...interceptors});
  press(result.current.onPrimaryButtonPress);
  press(() => pending[0]?.());
  expect(onPressContinue).not.toHaveBeenCalled();
  press(() => pending[1]?.());
  press(() => pending[1]?.());
  expect(onPressContinue).toHaveBeenCalledTimes(1);
});

test('a result that has gone closes nothing else', async () => {
  const {result, press, unmount} = start();
  press(result.current.onPrimaryButtonPress);
  unmount();
  await wait(1000);
  expect(mockGoBack).not.toHaveBeenCalled();
});

test('screens in between take the exit over, one after the other, and give it back', async () => {
  const pending: (() => void)[] = [];
  const take = (exit: () => void) => pending.push(exit) > 0;
  const {result, press} = start({interceptAfterLessonExit: take, interceptBeforeHome: take});
  press(result.current.onPrimaryButtonPress);
  await wait(1000);
  expect(pending).toHaveLength(1);
  press(() => pending[0]?.());
  await wait(1000);
  expect(pending).toHaveLength(2);
  expect(mockGoBack).not.toHaveBeenCalled();
  press(() => pending[1]?.());
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});

test('rating the app ends the question for good, and returns the learner', async () => {
  const {result, press, store} = start({isShowRating: true});
  press(result.current.onPrimaryButtonPress);
  expect(result.current.rating.isShowRatingView).toBe(true);
  await wait(1000);
  expect(mockGoBack).not.toHaveBeenCalled();
  press(result.current.rating.onRatingPrimary);
  await wait(200);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  expect(store.getState().localSettings.isUserRatedApp).toBe(true);
});
