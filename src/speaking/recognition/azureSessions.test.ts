import {startMicrophone} from '@/platform/media/microphone';
import type {TakeInput} from '../take/take';
import type {SessionCallbacks} from '../take/takeController';
import {azureSessions, type TakeAdapter} from './azureSessions';

type FakeRecognizer = {
  recognized(sender: null, event: {result: {reason: string; text: string}}): void;
  sessionStopped(): void;
  canceled(sender: null, event: {errorDetails?: string}): void;
  stopContinuousRecognitionAsync: jest.Mock;
};
const mockRecognizers: FakeRecognizer[] = [];

jest.mock('microsoft-cognitiveservices-speech-sdk', () => ({
  AudioConfig: {fromStreamInput: () => ({})},
  AudioInputStream: {createPushStream: () => ({write: jest.fn(), close: jest.fn()})},
  PhraseListGrammar: {fromRecognizer: () => ({addPhrase: jest.fn()})},
  PropertyId: {},
  ResultReason: {RecognizedSpeech: 'speech'},
  SpeechConfig: {fromSubscription: () => ({setProperty: jest.fn()})},
  SpeechRecognizer: class {
    stopContinuousRecognitionAsync = jest.fn();
    close = jest.fn();
    constructor() {
      mockRecognizers.push(this as unknown as FakeRecognizer);
    }
    startContinuousRecognitionAsync = (onStarted?: () => void) => onStarted?.();
  },
}));
jest.mock('@/platform/media/microphone', () => ({startMicrophone: jest.fn()}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));

const stopMicrophone = jest.fn();
const settle = () => jest.advanceTimersByTimeAsync(0);

/** Opens a session that scores by telling which texts it was given. */
function open({
  keys = {apiKey: 'key', region: 'north'},
  ...changes
}: Partial<TakeAdapter> & {
  keys?: {apiKey: string; region: string};
} = {}) {
  const calls: unknown[] = [];
  const callbacks: SessionCallbacks = {
    opened: () => calls.push('opened'),
    wentQuiet: () => calls.push('quiet'),
    ended: outcome => calls.push(outcome.kind === 'scored' ? outcome.scored : outcome.kind),
  };
  const adapter = {
    configure: jest.fn(),
    isSpeech: ({text}: {text: string}) => text !== '',
    score: (...heard: {text: string}[][]) => heard.map(result => JSON.stringify(result)),
    ...changes,
  } as unknown as TakeAdapter;
  const session = azureSessions(adapter)({readKeys: () => keys} as TakeInput, callbacks);
  return {session, calls};
}

const say = (recognizer: FakeRecognizer | undefined, text: string) =>
  recognizer?.recognized(null, {result: {reason: 'speech', text}});

beforeEach(() => {
  jest.useFakeTimers();
  mockRecognizers.length = 0;
  stopMicrophone.mockClear();
  jest.mocked(startMicrophone).mockReset().mockResolvedValue(stopMicrophone);
});

test('tells once how it ended, with all phrases that were heard', async () => {
  const score = jest.fn((last, earlier) => [last.text, ...earlier.map(({text = ''}) => text)]);
  const {session, calls} = open({score: score as unknown as TakeAdapter['score']});
  await settle();
  const [recognizer] = mockRecognizers;
  say(recognizer, 'uno');
  say(recognizer, '');
  session.finalize();
  expect(stopMicrophone).toHaveBeenCalledTimes(1);
  expect(recognizer?.stopContinuousRecognitionAsync).toHaveBeenCalled();
  say(recognizer, 'dos');
  recognizer?.sessionStopped();
  recognizer?.canceled(null, {errorDetails: 'late'});
  expect(calls).toEqual(['opened', 'quiet', 'quiet', ['dos', 'uno']]);
});

test.each<[string, (recognizer: FakeRecognizer) => void, string]>([
  ['nothing was heard', recognizer => recognizer.sessionStopped(), 'lost'],
  ['the connection breaks', recognizer => recognizer.canceled(null, {}), 'lost'],
  [
    'the answer makes no sense',
    recognizer => {
      say(recognizer, 'x');
      recognizer.sessionStopped();
    },
    'unrecoverable',
  ],
])('when %s there is no score', async (_, happen, outcome) => {
  const {calls} = open({
    score() {
      throw new Error('unreadable');
    },
  });
  await settle();
  happen(mockRecognizers[0] as FakeRecognizer);
  expect(calls.at(-1)).toBe(outcome);
});

test('without credentials nobody listens', async () => {
  const {calls} = open({keys: {apiKey: 'key', region: ' '}});
  await settle();
  expect(calls).toEqual(['unrecoverable']);
  expect(startMicrophone).not.toHaveBeenCalled();
});

test('closed while the microphone starts, it is stopped as soon as it runs', async () => {
  let finishStart = (_: () => void) => {};
  jest.mocked(startMicrophone).mockReturnValue(
    new Promise(resolve => {
      finishStart = resolve;
    }),
  );
  const {session, calls} = open();
  await settle();
  session.close();
  expect(stopMicrophone).not.toHaveBeenCalled();
  finishStart(stopMicrophone);
  await settle();
  expect(stopMicrophone).toHaveBeenCalledTimes(1);
  expect(mockRecognizers).toHaveLength(0);
  expect(calls).toEqual([]);
});

test('a second hearing that does not end is waited for three seconds', async () => {
  const score = jest.fn((_last, _earlier, _input, again) => again.length);
  const {session, calls} = open({
    secondHearingHint: () => 'hint',
    score: score as unknown as TakeAdapter['score'],
  });
  await settle();
  const [main, second] = mockRecognizers;
  say(main, 'uno');
  say(second, 'uno dos');
  session.finalize();
  main?.sessionStopped();
  await jest.advanceTimersByTimeAsync(2999);
  expect(calls).toEqual(['opened', 'quiet']);
  await jest.advanceTimersByTimeAsync(1);
  expect(calls.at(-1)).toBe(0);
});
