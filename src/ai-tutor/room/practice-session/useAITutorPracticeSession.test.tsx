/** @jest-environment ./jest.browser.js */
import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react';
import {Provider} from 'react-redux';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {AITutorRoomPacket} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import {logEvent} from '@/config/analytics/logEvent';
import type {LocalParticipant} from '@/platform/live-room/types';
import {useAITutorPracticeSession} from './useAITutorPracticeSession';

// Both are replaced so that the tests can count reports and events. logEvent has to return a plain
// action, because the hook dispatches its result into a real store.
jest.mock('@/ai-tutor/reporting/reportAITutorError', () => ({reportAITutorError: jest.fn()}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: jest.fn(() => ({type: 'logged'})),
}));

const phrase = {th: 'ก', ro: 'k', en: 'k'};
const offer: Extract<AITutorRoomPacket, {type: 'practice_offered'}> = {
  type: 'practice_offered',
  lesson_id: 'th-u01',
  scene_id: 'cafe',
  title: '',
  place: '',
  goal: '',
  steps: ['', '', ''],
  phrases: [phrase, phrase, phrase],
};

/**
 * Renders the hook with an offer already received, so an enabled learner starts in "offered" and
 * "offer_shown" is the first control. The transport functions are handed out so that a test can
 * make them fail or wait.
 */
function enterRoom({isEnabled = true, canSay = true} = {}) {
  const store = configureStore({
    reducer: () => ({configs: {remoteConfigs: {isAITutorPracticeStepEnabled: isEnabled}}}),
  });
  const controls: string[] = [];
  // Only this default implementation records a control. A call that a test makes reject is counted
  // by the mock but never reaches the list.
  const publishData = jest.fn(async (payload: Uint8Array) => {
    controls.push(JSON.parse(new TextDecoder().decode(payload)).type);
  });
  const sendText = jest.fn(async () => {});
  const whenConnected = jest.fn(async () => {});
  const localParticipant = {publishData, sendText, whenConnected} as unknown as LocalParticipant;
  const hook = renderHook(() => useAITutorPracticeSession({lessonId: 'th-u01', localParticipant}), {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  });
  // Reads the newest render each time; a session kept in a variable would show old state.
  const session = () => hook.result.current;
  act(() => session().handlePacket({...offer, can_say_phrases: canSay}));
  return {session, controls, publishData, sendText, whenConnected, unmount: hook.unmount};
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});

// One millisecond before the limit the start still stands; at 5000 it ends as "end_missing" and
// the tutor is sent "cancel".
test('a start that nobody answers is called off after five seconds', () => {
  const {session, controls} = enterRoom();
  act(() => session().startPractice());
  act(() => jest.advanceTimersByTime(4999));
  expect(session().state.phase).toBe('starting');
  act(() => jest.advanceTimersByTime(1));
  expect(session().state).toMatchObject({phase: 'idle', outcome: 'end_missing'});
  expect(controls).toEqual(['offer_shown', 'start', 'cancel']);
});

// The answer comes at 4000 ms and the clock then runs far past 5000, which shows that the start
// timer was cleared. The window opens at the same moment as startedAt and has no end yet.
test('an answered start runs on', () => {
  const {session, controls} = enterRoom();
  act(() => session().startPractice());
  act(() => jest.advanceTimersByTime(4000));
  act(() => session().handlePacket({type: 'practice_started', lesson_id: 'th-u01', via: 'tap'}));
  act(() => jest.advanceTimersByTime(10_000));
  expect(session().state.phase).toBe('running');
  expect(session().practiceWindows).toEqual([{start: session().startedAt, end: null}]);
  expect(controls).toEqual(['offer_shown', 'start']);
});

// Three calls: "offer_shown" went through before the mock began to fail, then "skip" and its
// single retry. Only the failed retry is reported.
test('a control that gets lost is sent once more, then reported', async () => {
  const {session, publishData, unmount} = enterRoom();
  publishData.mockRejectedValue(new Error('no way'));
  act(() => session().skipPractice());
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(publishData).toHaveBeenCalledTimes(3);
  expect(reportAITutorError).toHaveBeenCalledTimes(1);
  unmount();
});

// The first "skip" fails, and its retry is held back by whenConnected however long that takes.
// Thirty seconds pass without a new control; it goes out once the promise resolves.
test('a control waits until the room is connected again', async () => {
  const {session, controls, publishData, whenConnected} = enterRoom();
  let reconnect = () => {};
  whenConnected.mockReturnValue(
    new Promise(resolve => {
      reconnect = resolve;
    }),
  );
  publishData.mockRejectedValueOnce(new Error('not connected'));
  act(() => session().skipPractice());
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(controls).toEqual(['offer_shown']);
  await act(async () => reconnect());
  expect(controls).toEqual(['offer_shown', 'skip']);
});

test('a control that gets lost as the learner leaves is not sent again', async () => {
  const {session, publishData, unmount} = enterRoom();
  publishData.mockRejectedValue(new Error('no way'));
  await act(() => jest.advanceTimersByTimeAsync(500));
  // Drops the "offer_shown" call from the count but keeps the rejecting implementation, so the one
  // call expected below is "skip".
  publishData.mockClear();
  act(() => session().skipPractice());
  // Unmounting in the same tick as the tap means the rejection is handled after the learner has
  // left, so no retry is planned and nothing is reported.
  unmount();
  await jest.advanceTimersByTimeAsync(500);
  expect(publishData).toHaveBeenCalledTimes(1);
  expect(reportAITutorError).not.toHaveBeenCalled();
});

// A failed send rejects to the caller and leaves no line. Blank text is dropped silently, and the
// surrounding spaces are trimmed before sending, so one line and one typed turn remain.
test('a typed answer joins the lines only when it has arrived', async () => {
  const {session, sendText} = enterRoom();
  act(() => session().handlePacket({type: 'practice_started', lesson_id: 'th-u01', via: 'tap'}));
  sendText.mockRejectedValueOnce(new Error('no way'));
  await expect(session().sendTypedAnswer('กาแฟ')).rejects.toThrow('no way');
  expect(session().typedLines).toEqual([]);
  await act(() => session().sendTypedAnswer('  '));
  await act(() => session().sendTypedAnswer(' กาแฟ '));
  expect(sendText).toHaveBeenLastCalledWith('กาแฟ', 'lk.chat');
  expect(session().typedLines).toMatchObject([{isUser: true, message: 'กาแฟ'}]);
  expect(session().state.typedTurns).toBe(1);
});

test('phrases are said only on an offer that allows it', () => {
  const {session, controls} = enterRoom({canSay: false});
  session().sayPhrase(0);
  expect(controls).toEqual(['offer_shown']);
  const other = enterRoom();
  // Of these only 2 is a valid phrase index; 3 is out of range and 1.5 is not whole, so a single
  // "say" goes out.
  for (const index of [3, 1.5, 2]) other.session().sayPhrase(index);
  expect(other.controls).toEqual(['offer_shown', 'say']);
});

// The offer packet is ignored entirely: the phase stays "idle", and neither a control nor an
// analytics event goes out.
test('a learner without practices hears of none', () => {
  const {session, controls} = enterRoom({isEnabled: false});
  expect(session()).toMatchObject({isEnabled: false, state: {phase: 'idle'}});
  expect(controls).toEqual([]);
  expect(logEvent).not.toHaveBeenCalled();
});
