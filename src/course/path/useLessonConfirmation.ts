import {useState} from 'react';
import type {LessonSelection} from '@/curriculum/tiles/tilePresses';

export type StartPathLesson = (
  unitId: string,
  lessonId: string | undefined,
  gameType: string,
  isRecommended: boolean,
) => void;

/** The lesson that the learner has tapped, and its sheet before it starts. */
export function useLessonConfirmation({onLessonPress}: {onLessonPress: StartPathLesson}) {
  const [selectedLesson, setSelectedLesson] = useState<LessonSelection | null>(null);
  return {
    selectedLesson,
    onLessonSelect: setSelectedLesson,
    onConfirmLesson() {
      if (!selectedLesson) return;
      const {unitId, lessonId, gameType, isRecommended} = selectedLesson;
      onLessonPress(unitId, lessonId, gameType, isRecommended);
      setSelectedLesson(null);
    },
    onDismissLesson: () => setSelectedLesson(null),
  };
}
