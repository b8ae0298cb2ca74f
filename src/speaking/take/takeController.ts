import {
  deadlineOf,
  holdsSession,
  IDLE_TAKE,
  type SessionOutcome,
  type TakeEvent,
  type TakeInput,
  type TakeState,
  transition,
} from './take';

/** One connection to the speech service with the microphone behind it. */
export type RecognitionSession = {
  /** Speaking has ended; the session still tells what was heard. */
  finalize(): void;
  /** Nobody waits for the session any more. */
  close(): void;
};

/** Called after the opener has returned, and never after `close`. */
export type SessionCallbacks = {
  opened(): void;
  wentQuiet(): void;
  /** At most once. */
  ended(outcome: SessionOutcome): void;
};
export type SessionOpener = (input: TakeInput, callbacks: SessionCallbacks) => RecognitionSession;

export type TakeController = {
  /** Whether the event changed anything. */
  send(event: TakeEvent): boolean;
  read(): TakeState;
  subscribe(listener: () => void): () => void;
  /** Ends the take; nothing changes any more. */
  dispose(): void;
};

/** Holds the state of a take, with the session and the one timer that belong to it. */
export function createTakeController(
  maxRetries: number,
  openSession: SessionOpener,
  onTransition: (previous: TakeState, next: TakeState) => void,
): TakeController {
  let state = IDLE_TAKE;
  let session: RecognitionSession | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isDisposed = false;
  const listeners = new Set<() => void>();

  function send(event: TakeEvent): boolean {
    if (isDisposed) return false;
    const previous = state;
    const next = transition(previous, event, {maxRetries, now: Date.now()});
    if (next === previous) return false;
    state = next;
    if (holdsSession(previous) && !holdsSession(next)) {
      session?.close();
      session = undefined;
    }
    if (next.phase === 'starting' && previous.phase !== 'starting') {
      session = openSession(next.input, {
        ended: outcome => send({type: 'sessionEnded', outcome}),
        opened: () => send({type: 'opened'}),
        wentQuiet: () => send({type: 'wentQuiet'}),
      });
    }
    if (next.phase === 'finalizing') session?.finalize();
    clearTimeout(timer);
    const deadline = deadlineOf(next);
    if (deadline) {
      timer = setTimeout(() => send(deadline.fire), Math.max(0, deadline.at - Date.now()));
    }
    onTransition(previous, next);
    for (const listener of [...listeners]) listener();
    return true;
  }

  return {
    send,
    read: () => state,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    dispose() {
      send({type: 'reset'});
      isDisposed = true;
    },
  };
}
