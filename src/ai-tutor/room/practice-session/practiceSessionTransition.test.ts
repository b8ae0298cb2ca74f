/*
 * Runs series of events through the practice transition and checks the final state together with
 * the ends that would go to analytics. The table covers lost packets, ends that come early or
 * twice, and what may follow a finished or skipped practice. A last test makes sure that events
 * which don't fit the idle phase have no effect.
 */
import {
  initialPracticeSessionState,
  type PracticeEvent,
  practiceSessionTransition,
} from './practiceSessionTransition';
import type {PracticeSessionState} from './practiceTypes';

const phrase = {th: 'ก', ro: 'k', en: 'k'};
const offered: PracticeEvent = {
  type: 'practice_offered',
  lesson_id: 'th-u01',
  scene_id: 'cafe',
  title: '',
  place: '',
  goal: '',
  steps: ['', '', ''],
  phrases: [phrase, phrase, phrase],
};
const started: PracticeEvent = {type: 'practice_started', lesson_id: 'th-u01', via: 'tap'};
const tap = {type: 'start_tapped'} as const;
const done = (step: number): PracticeEvent => ({type: 'practice_step_done', step});
const ended = (
  outcome: 'goal_reached' | 'turn_limit' | 'stopped',
  steps_done: number,
): PracticeEvent => ({type: 'practice_ended', outcome, steps_done});

/**
 * Feeds the state of one transition into the next, as the transition itself remembers nothing.
 */
function run(...events: PracticeEvent[]) {
  let state: PracticeSessionState = initialPracticeSessionState;
  const logged: [string, unknown][] = [];
  for (const event of events) {
    const transition = practiceSessionTransition(state, event);
    state = transition.state;
    for (const {name, params} of transition.events) {
      // Other reports are left out, so logged holds just the outcome and the number of steps for
      // an end.
      if (name === 'ai_tutor_practice_ended')
        logged.push([String(params.outcome), params.steps_done]);
    }
  }
  return {...state, logged};
}

// The columns are the name, the events in order, the fields expected in the final state and the
// ends logged. For lost packets, done(2) gives one step and the end says 2, so one is missing and
// the first step is filled in. For steps never taken back, the end says 0, but two are done and 2
// is logged.
test.each<[string, PracticeEvent[], Partial<PracticeSessionState>, [string, number][]]>([
  [
    'a reached goal counts all steps',
    [offered, tap, started, ended('goal_reached', 1)],
    {phase: 'completed', stepsDone: [true, true, true]},
    [['goal_reached', 3]],
  ],
  [
    'steps whose packets were lost are filled in from the first',
    [offered, tap, started, done(2), ended('turn_limit', 2)],
    {phase: 'completed', stepsDone: [true, false, true]},
    [['turn_limit', 2]],
  ],
  [
    'steps are never taken back',
    [offered, tap, started, done(0), done(1), ended('stopped', 0)],
    {phase: 'skipped', stepsDone: [true, true, false]},
    [['stopped', 2]],
  ],
  [
    'a practice can end before it has started',
    [offered, tap, ended('turn_limit', 1)],
    {phase: 'completed'},
    [['turn_limit', 1]],
  ],
  [
    'the tutor answers no start',
    [offered, tap, {type: 'start_timed_out'}],
    {phase: 'idle', outcome: 'end_missing'},
    [['end_missing', 0]],
  ],
  [
    'an end is told once, whoever comes first',
    [offered, tap, started, {type: 'stop_tapped'}, ended('stopped', 0)],
    {phase: 'skipped', outcome: 'stopped'},
    [['stopped', 0]],
  ],
  [
    'an offer ends with the conversation',
    [offered, {type: 'conversation_ended'}],
    {phase: 'skipped', outcome: null},
    [],
  ],
  [
    'a skipped practice is the last one',
    [offered, {type: 'skip_tapped'}, offered],
    {phase: 'skipped'},
    [],
  ],
  [
    'after a finished one there can be another, from the beginning',
    [offered, tap, started, ended('goal_reached', 3), {type: 'continue_tapped'}, offered],
    {phase: 'offered', stepsDone: [false, false, false], outcome: null, hasLoggedEnd: false},
    [['goal_reached', 3]],
  ],
])('%s', (_, events, expected, logged) => {
  // Only the named state fields are compared, but logged must match in length too, so a second
  // report of the same end would fail.
  expect(run(...events)).toMatchObject({...expected, logged});
});

test('what does not fit the phase gives the same state', () => {
  // typed_turn_sent is absent here because it counts in every phase.
  for (const event of [tap, started, done(0), ended('stopped', 0), {type: 'quit'} as const]) {
    expect(practiceSessionTransition(initialPracticeSessionState, event)).toEqual({
      state: initialPracticeSessionState,
      events: [],
    });
  }
});
