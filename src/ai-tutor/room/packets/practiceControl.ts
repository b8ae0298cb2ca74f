import type {LocalParticipant} from '@/platform/live-room/types';

type Step = {phrase: number};

/** What the learner did on the screen, with what the tutor needs to know of it. */
export type PracticeControls = {
  offer_shown: undefined;
  start: undefined;
  cancel: undefined;
  skip: undefined;
  stop: undefined;
  continue: undefined;
  say: Step;
  say_expected: undefined;
  nudge: Step;
  supported: undefined;
};
export type PracticeControl = keyof PracticeControls;

/** Fails when the packet can't be sent. */
export function sendPracticeControl<Type extends PracticeControl>(
  participant: LocalParticipant,
  type: Type,
  ...[fields]: PracticeControls[Type] extends undefined ? [] : [PracticeControls[Type]]
): Promise<void> {
  const payload = new TextEncoder().encode(JSON.stringify({type, ...fields}));
  return participant.publishData(payload, 'practice_control');
}

/** A typed answer. Fails when it can't be sent. */
export const sendPracticeText = (participant: LocalParticipant, text: string): Promise<void> =>
  participant.sendText(text, 'lk.chat');
