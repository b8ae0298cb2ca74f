/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {LocalParticipant} from '@/platform/live-room/types';
import {useAITutorPracticeNudge} from './useAITutorPracticeNudge';

/**
 * The tutor is speaking at the start, so a change of agentState to anything else counts as the end
 * of its turn and arms the nudge.
 */
const scene = {
  isRunning: true,
  agentState: 'speaking',
  isRecording: false,
  openPanel: 'none',
  hasDraft: false,
  learnerLineCount: 0,
  phraseIndex: 0,
};

/**
 * Mounts the hook with a participant that records the decoded packets, and returns handles that
 * read the latest render.
 */
function begin() {
  const nudges: unknown[] = [];
  const localParticipant = {
    publishData: async (payload: Uint8Array) => {
      nudges.push(JSON.parse(new TextDecoder().decode(payload)));
    },
  } as unknown as LocalParticipant;
  const view = renderHook(
    (props: typeof scene) => useAITutorPracticeNudge({...props, lessonId: 'l', localParticipant}),
    {initialProps: scene},
  );
  // Changes add up: each one is merged into the scene so far, so a test names only what differs.
  let now = scene;
  return {
    nudges,
    isOpen: () => view.result.current.isTipsOpen,
    toggleTips: () => act(() => view.result.current.toggleTips()),
    change(changes: Partial<typeof scene>) {
      now = {...now, ...changes};
      view.rerender(now);
    },
    // Inside act, so that state set by the timer is rendered before the next check.
    wait: (ms: number) => act(() => jest.advanceTimersByTime(ms)),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('after eight silent seconds the tutor helps, once for each turn of the learner', () => {
  const {nudges, isOpen, toggleTips, change, wait} = begin();
  // Neither speaking nor thinking counts as silence, however long it lasts.
  wait(9000);
  change({agentState: 'thinking'});
  wait(9000);
  expect(nudges).toEqual([]);

  change({agentState: 'listening'});
  // One millisecond short of the limit of 8000, then the last one.
  wait(7999);
  expect(isOpen()).toBe(false);
  wait(1);
  expect(isOpen()).toBe(true);
  expect(nudges).toEqual([{type: 'nudge', phrase: 0}]);

  toggleTips();
  // The tutor speaks again but the learner has said nothing, so the stage stays "nudged" and no
  // second nudge comes.
  change({agentState: 'speaking'});
  change({agentState: 'listening'});
  wait(9000);
  expect(nudges).toHaveLength(1);

  // A new learner line sets the stage back to "waiting"; the tutor's next words arm it again.
  change({learnerLineCount: 1, phraseIndex: 1});
  change({agentState: 'speaking'});
  change({agentState: 'listening'});
  wait(8000);
  expect(nudges.at(-1)).toEqual({type: 'nudge', phrase: 1});
});

test('only real silence counts, and from its beginning', () => {
  const {nudges, change, wait} = begin();
  change({agentState: 'listening'});
  wait(7000);
  // Recording drops the 7000 ms already waited, and the count starts from zero afterwards.
  change({isRecording: true});
  wait(9000);
  change({isRecording: false});
  wait(7000);
  // Another phrase restarts the time too: 7000 + 7000 ms gives no nudge, since neither stretch
  // reaches 8000.
  change({phraseIndex: 2});
  wait(7000);
  change({hasDraft: true});
  wait(9000);
  expect(nudges).toEqual([]);
  change({hasDraft: false});
  wait(8000);
  expect(nudges).toEqual([{type: 'nudge', phrase: 2}]);
});

test('speaking closes the help that came by itself, not the tips that the learner opened', () => {
  const {isOpen, toggleTips, change, wait} = begin();
  change({agentState: 'listening'});
  wait(8000);
  change({isRecording: true});
  expect(isOpen()).toBe(false);
  change({isRecording: false});
  // Opened by hand this time, so the balloon is "tips" and recording leaves it open. The keyboard
  // closes either kind.
  toggleTips();
  change({isRecording: true});
  expect(isOpen()).toBe(true);
  change({openPanel: 'keyboard'});
  expect(isOpen()).toBe(false);
});
