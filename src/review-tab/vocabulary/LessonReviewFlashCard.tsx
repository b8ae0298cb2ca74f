import {useState} from 'react';
import type {SoundPlaying} from '@/exercise/contract';
import {FlashcardGame, type FlashcardGameProps} from '@/games/flashcard/FlashcardGame';

type LessonReviewFlashCardProps = Pick<
  FlashcardGameProps,
  'isVocabularyReviewTab' | 'isReviewUniqueCourse' | 'isFlashCardFlip' | 'isSavedWord'
> & {
  unit: string;
  lesson: string;
  /** The word's place in its lesson. */
  unitIndex: number;
};

/** A word of a lesson with its sentence, to listen to. */
export function LessonReviewFlashCard({
  unit,
  lesson,
  unitIndex,
  ...look
}: LessonReviewFlashCardProps) {
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  return (
    <FlashcardGame
      {...look}
      currentGameData={{unit, lesson}}
      gameIndex={unitIndex}
      isVocabularyReviewed
      soundPlaying={soundPlaying}
      setSoundPlaying={setSoundPlaying}
      onFlagIconPress={() => {}}
    />
  );
}
