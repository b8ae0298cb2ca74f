import {MAX_CROWNS_PER_LESSON} from '@/curriculum/tiles/pathTiles';
import {GAME_FLASHCARD_CODE} from '@/lib/gameTypes';
import {unitNumber} from '@/lib/unitIds';
import {useSetLessonCrownsMutation} from '@/progress/useSetLessonCrownsMutation';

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
