import {useState} from 'react';
import type {PracticeSession} from '@/ai-tutor/room/practice-session/practiceTypes';
import {getAITutorLessonProgress} from './lessonProgress';

/** Never goes back, also when another practice is offered. */
export function useAITutorLessonProgress({
  practice,
  hasStarted,
  isConversationEnded,
}: {
  practice: PracticeSession;
  hasStarted: boolean;
  isConversationEnded: boolean;
}): number {
  const {state, ...rest} = practice;
  const progress = getAITutorLessonProgress({
    ...rest,
    phase: state.phase,
    hasStarted,
    isConversationEnded,
  });
  const [highest, setHighest] = useState(progress);
  if (progress > highest) setHighest(progress);
  return Math.max(progress, highest);
}
