import {MAX_CROWNS_PER_LESSON} from '@/curriculum/tiles/pathTiles';
import {GAME_FLASHCARD_CODE} from '@/lib/gameTypes';
import {unitNumber} from '@/lib/unitIds';
import {completeChecklistTask} from '@/motivation/completeChecklistTask';
import {useSetLessonCrownsMutation} from '@/progress/useSetLessonCrownsMutation';
import {useAppDispatch} from '@/store/hooks';

/** Ticks off the task of a new learner to review with flashcards. */
export function useCompleteFlashcardsChecklist() {
  const dispatch = useAppDispatch();
  return {
    markFlashcardsComplete() {
      dispatch(completeChecklistTask('flashcards'));
    },
  };
}

/** The crowns of the path's flashcards; a review from anywhere else has no such unit. */
export function useFlashcardNodeCompletion(pathUnitId?: string) {
  const {mutate} = useSetLessonCrownsMutation();
  return {
    markFlashcardNodeComplete() {
      const unit = unitNumber(pathUnitId ?? '');
      if (!unit) return;
      mutate({unit, lesson: GAME_FLASHCARD_CODE, crowns: MAX_CROWNS_PER_LESSON});
    },
  };
}
