import {type RefObject, useEffect, useEffectEvent, useRef} from 'react';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {preloadRoom} from '@/ai-tutor/start/preloadRoom';
import {type AITutorRoomAccess, startAITutorLesson} from '@/ai-tutor/start/startAITutorLesson';
import {useAppDispatch} from '@/store/hooks';
import type {AITutorLesson} from '@/store/slices/aiTutor';

export type PrefetchedRoom = AITutorRoomAccess & {lessonId: string};

/**
 * Asks for the lesson's room while the learner still reads, once for each visit. An answer that
 * comes too late, or when another lesson is meant, is dropped.
 */
export function useAITutorOnboardingLessonPrefetch(
  lesson: AITutorLesson | null,
  isEnabled: boolean,
): RefObject<PrefetchedRoom | null> {
  const dispatch = useAppDispatch();
  const room = useRef<PrefetchedRoom | null>(null);
  const hasAsked = useRef(false);
  const lessonId = lesson?.lessonId;

  const ask = useEffectEvent(() => {
    if (!lesson || hasAsked.current) return;
    hasAsked.current = true;
    preloadRoom();
    // Nobody waits for it, so a failure stays quiet: the room asks again.
    return dispatch(startAITutorLesson(lesson, () => false));
  });
  useEffect(() => {
    if (!isEnabled || !lessonId) return;
    let isWanted = true;
    ask()?.then(
      answer => {
        if (isWanted) room.current = answer && {...answer, lessonId};
      },
      error => {
        if (isWanted) reportAITutorError(error, 'onboardingPrefetch', {lessonId});
      },
    );
    return () => {
      isWanted = false;
    };
  }, [isEnabled, lessonId]);
  return room;
}
