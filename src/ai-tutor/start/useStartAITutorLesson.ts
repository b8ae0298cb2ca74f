import {useNavigation} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {useAITutorEntryPoint} from '@/ai-tutor/entryPoint';
import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorUnitText} from '@/ai-tutor/lessons/unitValues';
import {leaveAITutorLessonPressed} from '@/ai-tutor/reporting/breadcrumbs';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import type {AITutorLesson} from '@/store/slices/aiTutor';
import {openAITutorLesson} from './openAITutorLesson';

/** The way from a pressed lesson into its room. Only one lesson starts at a time. */
export function useStartAITutorLesson() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const navigation = useNavigation();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const [isStarting, setIsStarting] = useState(false);
  // Two quick taps come before the next render.
  const isUnderWay = useRef(false);

  async function startLesson(lesson: AITutorLesson): Promise<void> {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setIsStarting(true);
    const {lessonId} = lesson;
    const unitNumber = selectAITutorLessonUnitNumber(lessonId)(store.getState());
    leaveAITutorLessonPressed({lessonId, unitId: getAITutorUnitText(lessonId, unitNumber)});
    await dispatch(openAITutorLesson(lesson, navigation, isCoursePathActive));
    isUnderWay.current = false;
    setIsStarting(false);
  }
  return {isStarting, startLesson};
}
