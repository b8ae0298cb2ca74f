/*
 * Keeps the times of a practice session as it moves between phases: when it was offered, when that
 * offer closed, when it began, and the windows it spent on its own screen. The central function
 * takes the old times and both phases, and gives back new times without altering the old. Windows
 * open when a practice starts running and close when the phase leaves the screen phases.
 */
import type {PracticePhase, PracticeSession, PracticeWindow} from './practiceTypes';

export type PracticeTimes = Pick<
  PracticeSession,
  'startedAt' | 'offeredAt' | 'offerClosedAt' | 'practiceWindows'
>;

/** While these last, the practice has a screen of its own. */
export const PRACTICE_SCREEN_PHASES: readonly PracticePhase[] = [
  'starting',
  'running',
  'completed',
];

export const openWindow = (windows: PracticeWindow[], start: number): PracticeWindow[] => [
  ...windows,
  {start, end: null},
];

export const closeWindows = (windows: PracticeWindow[], end: number): PracticeWindow[] =>
  windows.map(window => (window.end === null ? {...window, end} : window));

export const leftPracticeScreen = (from: PracticePhase, to: PracticePhase): boolean =>
  PRACTICE_SCREEN_PHASES.includes(from) && !PRACTICE_SCREEN_PHASES.includes(to);

export const NO_TIMES: PracticeTimes = {
  startedAt: null,
  offeredAt: null,
  offerClosedAt: null,
  practiceWindows: [],
};

/** Notes when the practice went from one phase into another. */
export function noteTimes(
  times: PracticeTimes,
  from: PracticePhase,
  to: PracticePhase,
  now: number,
): PracticeTimes {
  // Without this, a repeated "running" would open a second window.
  if (from === to) return times;
  const noted = {...times};
  if (to === 'offered')
    Object.assign(noted, {startedAt: null, offeredAt: now, offerClosedAt: null});
  // Whatever follows the offer closes it, so going straight from "offered" to "running" sets this
  // and startedAt to the same moment.
  if (from === 'offered') noted.offerClosedAt = now;
  if (to === 'running') {
    noted.startedAt = now;
    noted.practiceWindows = openWindow(noted.practiceWindows, now);
  }
  // "running" to "completed" stays on the screen, so the window remains open until the phase after
  // that.
  if (leftPracticeScreen(from, to))
    noted.practiceWindows = closeWindows(noted.practiceWindows, now);
  return noted;
}
