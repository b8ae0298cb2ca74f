/*
 * Decides how a practice moves between its phases when a room packet, a tap or a timeout comes in.
 * It is a pure function: it gives the next state and the analytics reports that belong to the
 * step, and sending them is left to the caller. The usual path is idle, offered, starting, running
 * and then completed or skipped. Ends of a practice under way go through one helper, so that
 * outcome, step count and report agree.
 */
import type {AITutorRoomPacket} from '@/ai-tutor/room/packets/aiTutorRoomPacket';
import type {EventName, EventProperties} from '@/config/analytics/events';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import type {
  PracticeOutcome,
  PracticePhase,
  PracticeSessionState,
  PracticeSteps,
} from './practiceTypes';

export type PracticeEvent =
  | AITutorRoomPacket
  | {type: 'start_tapped'}
  | {type: 'start_timed_out'}
  | {type: 'skip_tapped'}
  | {type: 'stop_tapped'}
  | {type: 'continue_tapped'}
  | {type: 'typed_turn_sent'}
  | {type: 'quit'};

type Transition = {
  /** The same object when nothing changes. */
  state: PracticeSessionState;
  /** For analytics. */
  events: PracticeReport[];
};
type ReportName = Extract<EventName, `ai_tutor_practice_${string}`>;
/**
 * Gives a union with one member for each report name, so a name can't be paired with the params of
 * another. The lesson_id is left out for the caller to add.
 */
type PracticeReport = {
  [Name in ReportName]: {name: Name; params: Omit<EventProperties[Name], 'lesson_id'>};
}[ReportName];

export const initialPracticeSessionState: PracticeSessionState = {
  phase: 'idle',
  offer: null,
  stepsDone: [false, false, false],
  outcome: null,
  typedTurns: 0,
  hasLoggedEnd: false,
};

/** Where the practice goes from here. Events that don't fit its phase change nothing. */
export function practiceSessionTransition(
  state: PracticeSessionState,
  event: PracticeEvent,
): Transition {
  const {phase, offer} = state;
  const scene = {scene_id: offer?.scene_id};
  const isUnderWay = phase === 'starting' || phase === 'running';
  const ignored: Transition = {state, events: []};
  const go = (to: PracticePhase, ...events: Transition['events']): Transition => ({
    state: {...state, phase: to},
    events,
  });

  switch (event.type) {
    case 'practice_offered': {
      // A skipped practice has no way back to idle, so no further offer is taken after it. A
      // completed one gets there by continue_tapped.
      if (phase !== 'idle') return ignored;
      const {type: _, ...offered} = event;
      // Starting from the initial state clears the steps, typed turns, outcome and hasLoggedEnd of
      // the practice before.
      return {
        state: {...initialPracticeSessionState, phase: 'offered', offer: offered},
        events: [
          {name: AnalyticsEventName.AI_TUTOR_PRACTICE_OFFERED, params: {scene_id: event.scene_id}},
        ],
      };
    }
    case 'start_tapped':
      return phase === 'offered' ? go('starting') : ignored;
    case 'start_timed_out':
      // Back in idle, a later offer can still be taken.
      return phase === 'starting' ? end(state, 'idle', 'end_missing') : ignored;
    case 'practice_started':
      // The start may come without a tap, for example by voice, so offered is accepted as well as
      // starting.
      if (phase !== 'offered' && phase !== 'starting') return ignored;
      return go('running', {
        name: AnalyticsEventName.AI_TUTOR_PRACTICE_STARTED,
        params: {...scene, via: event.via},
      });
    case 'skip_tapped':
    case 'practice_declined':
      if (phase !== 'offered') return ignored;
      return go('skipped', {
        name: AnalyticsEventName.AI_TUTOR_PRACTICE_DECLINED,
        params: {via: event.type === 'skip_tapped' ? 'tap' : event.via},
      });
    case 'practice_step_done': {
      // A repeated packet for the same step changes nothing. The schema keeps the step between 0
      // and 2, so it fits the tuple.
      if (phase !== 'running' || state.stepsDone[event.step]) return ignored;
      const stepsDone = mapSteps(state.stepsDone, (isDone, step) => isDone || step === event.step);
      return {state: {...state, stepsDone}, events: []};
    }
    case 'practice_ended': {
      // An end can overtake the start packet, so starting counts too. After stop_tapped the phase
      // is skipped, and the tutor's own end is ignored here.
      if (!isUnderWay) return ignored;
      const {outcome, steps_done} = event;
      // A reached goal counts as three steps, whatever number came with it. The steps are topped
      // up before end, which counts them for the report.
      const stepsDone = topUp(state.stepsDone, outcome === 'goal_reached' ? 3 : steps_done);
      return end({...state, stepsDone}, outcome === 'stopped' ? 'skipped' : 'completed', outcome);
    }
    case 'stop_tapped':
      return isUnderWay ? end(state, 'skipped', 'stopped') : ignored;
    case 'conversation_ended':
      // An offer that was never taken up has no end to report; a practice under way is reported as
      // end_missing.
      if (phase === 'offered') return go('skipped');
      return isUnderWay ? end(state, 'idle', 'end_missing') : ignored;
    case 'quit':
      return isUnderWay ? end(state, 'idle', 'quit') : ignored;
    case 'continue_tapped':
      // Steps and outcome stay as they are until the next offer resets them.
      return phase === 'completed' ? go('idle') : ignored;
    case 'typed_turn_sent':
      return {state: {...state, typedTurns: state.typedTurns + 1}, events: []};
    default:
      return ignored;
  }
}

/** Without what goes to analytics. */
export const practiceSessionReducer = (
  state: PracticeSessionState,
  event: PracticeEvent,
): PracticeSessionState => practiceSessionTransition(state, event).state;

/**
 * Closes a practice in the given phase. The report is built from the state passed in, so its steps
 * must be final by then.
 */
function end(
  state: PracticeSessionState,
  phase: PracticePhase,
  outcome: PracticeOutcome,
): Transition {
  const ended = {
    name: AnalyticsEventName.AI_TUTOR_PRACTICE_ENDED,
    params: {
      scene_id: state.offer?.scene_id,
      outcome,
      steps_done: countDone(state.stepsDone),
      typed_turns: state.typedTurns,
    },
  };
  return {
    state: {...state, phase, outcome, hasLoggedEnd: true},
    events: state.hasLoggedEnd ? [] : [ended],
  };
}

const countDone = (steps: PracticeSteps) => steps.filter(isDone => isDone).length;

/**
 * Calls change from the first step to the third, an order that topUp relies on.
 */
const mapSteps = (
  [first, second, third]: PracticeSteps,
  change: (isDone: boolean, step: number) => boolean,
): PracticeSteps => [change(first, 0), change(second, 1), change(third, 2)];

/** The packets of single steps can be lost, so the end's number counts. Nothing is taken back. */
function topUp(steps: PracticeSteps, count: number): PracticeSteps {
  // With the third step done and a count of 2, one is missing: the first step takes it, and the
  // second stays open. If more steps are done than counted, this is negative and nothing is added.
  let missing = count - countDone(steps);
  // The countdown moves only at steps that aren't done, as || skips it for the others.
  return mapSteps(steps, isDone => isDone || missing-- > 0);
}
