import type {SessionOutcome, TakeInput} from './take';
import {createTakeController, type SessionCallbacks} from './takeController';

const INPUT = {} as TakeInput;
const SCORED: SessionOutcome = {
  kind: 'scored',
  scored: {
    isCorrect: true,
    score: {score: 90, correctParts: [], recognizedComparedClean: ''},
    spokenText: 'hola',
  },
};
const LOST: SessionOutcome = {kind: 'lost'};

/** A take whose sessions do what the test says, and what was asked of them. */
function start(maxRetries = 2) {
  const asked: string[] = [];
  let session: SessionCallbacks | undefined;
  const take = createTakeController(
    maxRetries,
    (_, callbacks) => {
      asked.push('open');
      session = callbacks;
      return {close: () => asked.push('close'), finalize: () => asked.push('finalize')};
    },
    () => {},
  );
  take.send({type: 'start', input: INPUT});
  const phase = () => {
    const state = take.read();
    return state.phase === 'failed' ? `failed: ${state.cause}` : state.phase;
  };
  return {take, asked, phase, session: () => session as SessionCallbacks};
}

beforeEach(() => {
  jest.useFakeTimers();
});

test('a phrase ends the recording, and its score the take', () => {
  const {asked, phase, session} = start();
  session().wentQuiet(); // nothing is recorded yet
  session().opened();
  expect(phase()).toBe('recording');
  session().wentQuiet();
  expect(phase()).toBe('finalizing');
  session().ended(SCORED);
  expect(phase()).toBe('scored');
  expect(asked).toEqual(['open', 'finalize', 'close']);
});

test.each([
  [2, 3, [1000, 2000]],
  [0, 1, []],
])('with %d retries a take is lost with its session no. %d', (maxRetries, sessions, waits) => {
  const {asked, phase, session} = start(maxRetries);
  for (const wait of waits) {
    session().ended(LOST);
    jest.advanceTimersByTime(wait - 1);
    expect(phase()).toBe('retrying');
    jest.advanceTimersByTime(1);
    expect(phase()).toBe('starting');
  }
  session().ended(LOST);
  expect(phase()).toBe('failed: voiceCapture');
  expect(asked.filter(call => call === 'open')).toHaveLength(sessions);
});

test('all sessions of a take share its twenty seconds', () => {
  const {phase, session} = start();
  jest.advanceTimersByTime(19_500);
  session().ended(LOST);
  jest.advanceTimersByTime(499);
  expect(phase()).toBe('retrying');
  jest.advanceTimersByTime(1);
  expect(phase()).toBe('failed: voiceCapture');
});

test('after twenty seconds what was said still counts, if the service answers in time', () => {
  const {phase, session} = start();
  session().opened();
  jest.advanceTimersByTime(20_000);
  expect(phase()).toBe('finalizing');
  jest.advanceTimersByTime(5000);
  expect(phase()).toBe('failed: voiceCapture');
});

test.each([
  ['before anything was heard', 0, 'idle'],
  ['while the connection comes back', 1, 'failed: voiceCapture'],
])('a second tap %s', (_, lost, expected) => {
  const {take, phase, session} = start();
  if (lost) {
    session().ended(LOST);
    jest.advanceTimersByTime(1000);
  }
  take.send({type: 'stop', reason: 'tap'});
  expect(phase()).toBe(expected);
});

test('nothing happens any more when the screen has gone', () => {
  const {take, asked, session} = start();
  const onChange = jest.fn();
  take.dispose();
  take.subscribe(onChange);
  session().ended(SCORED);
  jest.runAllTimers();
  expect(take.read().phase).toBe('idle');
  expect(onChange).not.toHaveBeenCalled();
  expect(asked).toEqual(['open', 'close']);
});
