import {PRACTICE_SCREEN_PHASES} from '@/ai-tutor/room/practice-session/practiceTimes';
import type {PracticePhase, PracticeSession} from '@/ai-tutor/room/practice-session/practiceTypes';

/** How far the lesson has come, in percent. Without a practice there is nothing to go by. */
export function getAITutorLessonProgress({
  isEnabled,
  hasStarted,
  offeredAt,
  offerClosedAt,
  phase,
  isConversationEnded,
}: Pick<PracticeSession, 'isEnabled' | 'offeredAt' | 'offerClosedAt'> & {
  /** Something was said. */
  hasStarted: boolean;
  phase: PracticePhase;
  isConversationEnded: boolean;
}): number {
  if (!isEnabled) return 0;
  if (isConversationEnded) return 100;
  const isPracticeOpen = phase === 'offered' || PRACTICE_SCREEN_PHASES.includes(phase);
  if (offerClosedAt !== null && !isPracticeOpen) return 90;
  if (offeredAt !== null) return 50;
  return hasStarted ? 10 : 0;
}
