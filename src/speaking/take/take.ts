import type {CurrentGameData, SpeakingGameProps} from '@/exercise/contract';
import type {LanguageCourse} from '@/store/slices/global';
import type {AzureKeys} from '@/store/slices/storage';
import type {WrittenNumbers} from '../comparison/numbers';
import type {SpeakingOutcome, SpeakingScore} from '../score/speakingScore';

// A take is one try to say a text: from the tap on the microphone to the score, or to a reason why
// there is none.

/** A take is cut this long after it began, however often its connection was lost. */
export const AZURE_RECORDING_CAP_MS = 20_000;
/** How long the service may think about what it heard. */
export const AZURE_MANUAL_STOP_FALLBACK_MS = 5000;
const FIRST_BACKOFF_MS = 1000;

/** What the learner is to say, and what it takes to have it heard. It stays the same for a whole take. */
export type TakeInput = {
  /** Where in the course it is said. */
  game: Pick<SpeakingGameProps, 'phrase' | 'gameIndex' | 'currentGameIndex'> & {
    currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
  };
  readKeys: () => AzureKeys | null | undefined;
  language: LanguageCourse;
  phraseText: string;
  writtenNumbers: WrittenNumbers;
  /** Also gets what the microphone hears: 16-bit little-endian mono samples. */
  onSound?: (pcm: Uint8Array) => void;
};

/** How a session with the speech service ended. A lost one may be tried again. */
export type SessionOutcome =
  {kind: 'scored'; scored: SpeakingOutcome} | {kind: 'lost'} | {kind: 'unrecoverable'};

export type RefusalCause = 'rateLimit' | 'keys';
export type FailureCause = 'voiceCapture' | RefusalCause;

type Attempt = {
  /** Sessions of this take that were lost so far. */
  sessionsLost: number;
  /** Times are epoch milliseconds. */
  capAt: number;
  input: TakeInput;
};

export type TakeState =
  | {phase: 'idle'}
  | ({phase: 'starting' | 'recording'} & Attempt)
  | ({phase: 'retrying'; reopenAt: number} & Attempt)
  | {phase: 'finalizing'; fallbackAt: number; stop: 'tap' | 'cap' | 'silence'}
  | {phase: 'scored'; outcome: SpeakingOutcome}
  | {phase: 'forfeited'}
  | {phase: 'failed'; cause: FailureCause};

export type TakeEvent =
  | {type: 'start'; input: TakeInput}
  | {type: 'refuse'; cause: RefusalCause}
  | {type: 'sessionEnded'; outcome: SessionOutcome}
  | {type: 'stop'; reason: 'tap' | 'cap'}
  | {type: 'forfeit' | 'opened' | 'wentQuiet' | 'backoffElapsed' | 'fallbackElapsed' | 'reset'};

type TransitionContext = {
  /** How many lost sessions a take may open anew. */
  maxRetries: number;
  now: number;
};

export const IDLE_TAKE: TakeState = {phase: 'idle'};

const failed = (cause: FailureCause): TakeState => ({phase: 'failed', cause});
const finalizing = (now: number, stop: 'tap' | 'cap' | 'silence'): TakeState => ({
  phase: 'finalizing',
  fallbackAt: now + AZURE_MANUAL_STOP_FALLBACK_MS,
  stop,
});

/** The next state; the very same one when the event means nothing in this phase. */
export function transition(
  state: TakeState,
  event: TakeEvent,
  context: TransitionContext,
): TakeState {
  if (event.type === 'reset') return IDLE_TAKE;
  const {now} = context;
  switch (state.phase) {
    case 'idle':
      if (event.type === 'start') {
        const capAt = now + AZURE_RECORDING_CAP_MS;
        return {phase: 'starting', sessionsLost: 0, capAt, input: event.input};
      }
      if (event.type === 'refuse') return failed(event.cause);
      return event.type === 'forfeit' ? {phase: 'forfeited'} : state;

    case 'starting':
      if (event.type === 'opened') return {...state, phase: 'recording'};
      if (event.type === 'sessionEnded') return afterSession(state, event.outcome, context);
      if (event.type !== 'stop') return state;
      // Who taps again before anything was heard has changed their mind.
      return event.reason === 'tap' && state.sessionsLost === 0
        ? IDLE_TAKE
        : failed('voiceCapture');

    case 'recording':
      if (event.type === 'stop') return finalizing(now, event.reason);
      if (event.type === 'wentQuiet') return finalizing(now, 'silence');
      return event.type === 'sessionEnded' ? afterSession(state, event.outcome, context) : state;

    case 'retrying': {
      const {reopenAt: _, ...attempt} = state;
      if (event.type === 'backoffElapsed') return {...attempt, phase: 'starting'};
      return event.type === 'stop' ? failed('voiceCapture') : state;
    }

    case 'finalizing':
      if (event.type === 'sessionEnded' && event.outcome.kind === 'scored') {
        return {phase: 'scored', outcome: event.outcome.scored};
      }
      return event.type === 'sessionEnded' || event.type === 'fallbackElapsed'
        ? failed('voiceCapture')
        : state;

    default:
      return state;
  }
}

function afterSession(
  {sessionsLost, capAt, input}: Attempt,
  outcome: SessionOutcome,
  {maxRetries, now}: TransitionContext,
): TakeState {
  if (outcome.kind === 'scored') return {phase: 'scored', outcome: outcome.scored};
  if (outcome.kind === 'unrecoverable' || sessionsLost >= maxRetries) return failed('voiceCapture');
  return {
    phase: 'retrying',
    sessionsLost: sessionsLost + 1,
    capAt,
    input,
    reopenAt: now + 2 ** sessionsLost * FIRST_BACKOFF_MS,
  };
}

/** What happens by itself when nothing else does, and when. */
export function deadlineOf(state: TakeState): {at: number; fire: TakeEvent} | undefined {
  const cut = {type: 'stop', reason: 'cap'} as const;
  switch (state.phase) {
    case 'starting':
    case 'recording':
      return {at: state.capAt, fire: cut};
    case 'retrying':
      return state.reopenAt <= state.capAt
        ? {at: state.reopenAt, fire: {type: 'backoffElapsed'}}
        : {at: state.capAt, fire: cut};
    case 'finalizing':
      return {at: state.fallbackAt, fire: {type: 'fallbackElapsed'}};
  }
}

export const holdsSession = ({phase}: TakeState): boolean =>
  phase === 'starting' || phase === 'recording' || phase === 'finalizing';

/** Whether the learner's voice is recorded to be heard again. */
export const replayRecorderOn = (state: TakeState): boolean =>
  state.phase === 'starting'
    ? state.sessionsLost > 0
    : ['recording', 'retrying', 'finalizing'].includes(state.phase);

/** What screens show of a take. */
export type TakeView = {
  isSpeaking: boolean;
  isAssessing: boolean;
  isRecognitionActive: boolean;
  isResultSheetVisible: boolean;
  errorCause: FailureCause | null;
  speakingScore: SpeakingScore | null;
  spokenText: string;
};

export function viewOf(state: TakeState): TakeView {
  const {phase} = state;
  const isSpeaking = phase === 'starting' || phase === 'recording' || phase === 'retrying';
  const isAssessing = phase === 'finalizing';
  return {
    isSpeaking,
    isAssessing,
    isRecognitionActive: isSpeaking || isAssessing,
    isResultSheetVisible: phase === 'scored' || phase === 'forfeited',
    errorCause: phase === 'failed' ? state.cause : null,
    speakingScore: phase === 'scored' ? state.outcome.score : null,
    spokenText: phase === 'scored' ? state.outcome.spokenText : '',
  };
}
