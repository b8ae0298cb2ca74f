/*
 * Runs the completion thunk against a learner store with the backend client and analytics mocked.
 * One test checks the exact progress payload, with attention to how the week's points are carried
 * over. The other checks that the lesson is marked as completed whether the backend is skipped or
 * refuses the call.
 */
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {getCurrentWeekDay, getCurrentWeekNumber} from '@/lib/dates';
import {backendFor} from '@/progress/backendWrite';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {completeAITutorLesson} from './completeAITutorLesson';

jest.mock('@/ai-tutor/reporting/reportAITutorError', () => ({reportAITutorError: jest.fn()}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: () => () => {},
  updateUserProperties() {},
}));
jest.mock('@/progress/backendWrite', () => ({backendFor: jest.fn()}));

const batchUpdateProgressData = jest.fn(async (..._args: unknown[]) => null);
// Clearing wipes the recorded calls, which the "not called" check below relies on, and then each
// test gets the mocked client again.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(backendFor).mockReturnValue({progress: {batchUpdateProgressData}} as never);
});

test.each([
  [0, 40],
  [1, 0],
])('a lesson leaves points as they are; %i weeks later the day has %i', async (weeks, points) => {
  const dayNumber = getCurrentWeekDay();
  // Only today's place holds 40, so reading any other day would give 0 and fail the first case. In
  // the second case the stored week is one behind, so the same 40 must not be sent.
  const weeklyGraph = Array.from({length: 7}, (_, day) => (day === dayNumber ? 40 : 0));
  const {dispatch, getState} = createLearnerStore({
    auth: signedIn(),
    profile: {bananas: 90, coins: 3},
    userPreference: {weekNumber: getCurrentWeekNumber() - weeks, weeklyGraph} as never,
  });
  await dispatch(completeAITutorLesson('th-u01'));
  expect(getState().aiTutor.completedLessons).toEqual(['th-u01']);
  expect(batchUpdateProgressData).toHaveBeenCalledWith('th', {
    bananaPoints: {addedPoints: 0, currentPoints: 90},
    coins: {addedCoins: 0, currentCoins: 3},
    progressAITutor: getState().aiTutor.lessonProgress,
    weekNumber: getCurrentWeekNumber(),
    weeklyGraph: {addedPoints: 0, currentDayPoints: points, dayNumber},
  });
});

test('a lesson counts on the device whatever becomes of the backend', async () => {
  const complete = async (auth: Partial<ReturnType<typeof signedIn>>) => {
    const {dispatch, getState} = createLearnerStore({auth: {...signedIn(), ...auth}});
    await dispatch(completeAITutorLesson('th-u01'));
    expect(getState().aiTutor.completedLessons).toEqual(['th-u01']);
  };
  await complete({isUserLoggedIn: false});
  // This has to be checked before the second learner below, whose completion does reach the
  // backend.
  expect(batchUpdateProgressData).not.toHaveBeenCalled();

  // The refusal comes as a rejected promise, so it must show up in the report and not as a failed
  // dispatch.
  batchUpdateProgressData.mockRejectedValueOnce(new Error('refused'));
  await complete({});
  expect(reportAITutorError).toHaveBeenCalledWith(new Error('refused'), 'syncProgress', {
    lessonId: 'th-u01',
    targetLanguage: 'th',
  });
});
