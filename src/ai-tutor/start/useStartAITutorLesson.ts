import {useNavigation} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {useAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {BugTracker} from '@/backend/errors/bugTracker';
import {useAppDispatch} from '@/store/hooks';
import type {AITutorLesson} from '@/store/slices/aiTutor';
import {tellFailure} from '@/ui/texts/tellFailure';

/** The course path can do without it until a lesson starts. */
const loadOpening = () => import('./openAITutorLesson');

/** The way from a pressed lesson into its room. Only one lesson starts at a time. */
export function useStartAITutorLesson() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const [isStarting, setIsStarting] = useState(false);
  // Two quick taps come before the next render.
  const isUnderWay = useRef(false);

  async function startLesson(lesson: AITutorLesson): Promise<void> {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsStarting(true);
    try {
      const {openAITutorLesson} = await loadOpening();
      await dispatch(openAITutorLesson(lesson, navigation, isCoursePathActive));
    } catch (error) {
      void BugTracker.notify(error);
      if (navigation.isFocused()) await dispatch(tellFailure('txt_ai_tutor_not_started'));
    }
    isUnderWay.current = false;
    setIsStarting(false);
  }
  return {isStarting, startLesson};
}
