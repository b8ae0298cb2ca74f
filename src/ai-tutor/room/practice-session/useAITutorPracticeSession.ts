/*
 * Holds one learner's practice session and links three sides: packets from the tutor, taps and
 * typed answers from the learner, and controls sent back. Packets and taps both become events for
 * the transition function, whose new state is stored together with the phase times. A control
 * follows only when its event changed something, so repeated taps do not repeat messages. Timers
 * cover a start that gets no answer and controls that fail to send.
 */
import {useEffect, useRef, useState} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {
  type PracticeControl,
  sendPracticeControl,
  sendPracticeText,
} from '@/ai-tutor/room/packets/practiceControl';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {logEvent} from '@/config/analytics/logEvent';
import {selectIsAITutorPracticeStepEnabled} from '@/config/remote/selectors';
import {useLatestState} from '@/lib/useLatestState';
import type {LocalParticipant} from '@/platform/live-room/types';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {
  initialPracticeSessionState,
  type PracticeEvent,
  practiceSessionTransition,
} from './practiceSessionTransition';
import {NO_TIMES, noteTimes} from './practiceTimes';
import type {PracticeSession} from './practiceTypes';

export const PRACTICE_START_TIMEOUT_MS = 5000;
export const PRACTICE_CONTROL_RETRY_MS = 500;

const NO_LINES: TranscriptLine[] = [];

type Timer = ReturnType<typeof setTimeout>;

/** Runs the practice: hears the tutor's packets, and tells the tutor what the learner does. */
export function useAITutorPracticeSession({
  lessonId,
  localParticipant,
}: {
  lessonId: string;
  localParticipant: LocalParticipant;
}): PracticeSession {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // Read once, on the first render: a config change during the conversation does not switch
  // practices on or off midway.
  const [isEnabled] = useState(() => selectIsAITutorPracticeStepEnabled(store.getState()));
  const {shown, read, update} = useLatestState(() => ({
    state: initialPracticeSessionState,
    times: NO_TIMES,
    typedLines: NO_LINES,
  }));
  const startTimer = useRef<Timer>(undefined);
  const retryTimers = useRef(new Set<Timer>());
  // Lets callbacks that finish after unmount see that they should neither retry nor report.
  const hasLeft = useRef(false);

  useEffect(() => {
    const retries = retryTimers.current;
    // Effects can be cleaned up and run again on the same component, as in React's Strict Mode,
    // and the ref would otherwise stay true.
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      clearTimeout(startTimer.current);
      for (const timer of retries) clearTimeout(timer);
    };
  }, []);

  /** Tells whether the event changed anything. */
  const apply = (event: PracticeEvent): boolean => {
    if (!isEnabled) return false;
    const before = read().state;
    const {state, events} = practiceSessionTransition(before, event);
    // Any event that leaves the phase outside "starting" ends the wait for an answer, whichever
    // event it was.
    if (state.phase !== 'starting') clearTimeout(startTimer.current);
    for (const {name, params} of events) {
      dispatch(logEvent(name, {lesson_id: lessonId, ...params}));
    }
    // Compares by identity, so an event counts as ignored only if the transition returns the very
    // same object. Callers rely on this result to decide whether to send.
    if (state === before) return false;
    update(({times, typedLines}) => ({
      state,
      times: noteTimes(times, before.phase, state.phase, Date.now()),
      typedLines,
    }));
    return true;
  };

  // Tries at once, then a single time more after 500 ms and once the room is connected. A second
  // failure is reported, unless the learner has left. The caller does not wait for any of this.
  const send = (control: Exclude<PracticeControl, 'say' | 'nudge'>) => {
    const attempt = () => sendPracticeControl(localParticipant, control);
    attempt().catch(() => {
      if (hasLeft.current) return;
      const timer = setTimeout(async () => {
        retryTimers.current.delete(timer);
        try {
          // The tutor would go on with a practice that the learner has left.
          await localParticipant.whenConnected();
          await attempt();
        } catch (error) {
          if (!hasLeft.current) reportAITutorError(error, 'practiceControl', {lessonId, control});
        }
      }, PRACTICE_CONTROL_RETRY_MS);
      retryTimers.current.add(timer);
    });
  };

  return {
    state: shown.state,
    typedLines: shown.typedLines,
    ...shown.times,
    isEnabled,
    handlePacket(packet) {
      if (!packet) return;
      apply(packet);
      // Checks the phase as well, since an offer may be refused by the transition or by a learner
      // without practices.
      if (packet.type === 'practice_offered' && read().state.phase === 'offered') {
        send('offer_shown');
      }
    },
    startPractice() {
      if (!apply({type: 'start_tapped'})) return;
      send('start');
      // Set after the event was applied, as that step clears the timer in other phases. "cancel"
      // goes out only if the timeout still changed the state.
      startTimer.current = setTimeout(() => {
        if (apply({type: 'start_timed_out'})) send('cancel');
      }, PRACTICE_START_TIMEOUT_MS);
    },
    skipPractice() {
      if (apply({type: 'skip_tapped'})) send('skip');
    },
    stopPractice() {
      if (apply({type: 'stop_tapped'})) send('stop');
    },
    continueToChat() {
      if (apply({type: 'continue_tapped'})) send('continue');
    },
    markQuit() {
      apply({type: 'quit'});
    },
    sayPhrase(index) {
      const {phase, offer} = read().state;
      const canSay = isEnabled && phase === 'offered' && offer?.can_say_phrases === true;
      if (!canSay || ![0, 1, 2].includes(index)) return;
      // Sent without the retry that the other controls get; a failure is only reported.
      sendPracticeControl(localParticipant, 'say', {phrase: index}).catch(error =>
        reportAITutorError(error, 'practiceControl', {lessonId, control: 'say'}),
      );
    },
    async sendTypedAnswer(text) {
      const message = text.trim();
      if (!isEnabled || !message || read().state.phase !== 'running') return;
      try {
        // The line is added after this succeeds, so a failed answer never appears as said. The
        // error is passed on for the caller to handle.
        await sendPracticeText(localParticipant, message);
      } catch (error) {
        reportAITutorError(error, 'practiceTypedAnswer', {lessonId});
        throw error;
      }
      const timestamp = Date.now();
      update(({typedLines, ...rest}) => ({
        ...rest,
        typedLines: [
          ...typedLines,
          {
            id: `typed-${timestamp}`,
            index: typedLines.length,
            isUser: true,
            message,
            timestamp,
          },
        ],
      }));
      // The practice may have ended while the answer was on its way. The line is kept then, but
      // the turn is not counted.
      if (read().state.phase === 'running') apply({type: 'typed_turn_sent'});
    },
  };
}
