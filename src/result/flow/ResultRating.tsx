import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {RatingQuestion, useRatingAnswers} from './RatingQuestion';

type ResultRatingProps = {
  lesson?: string;
  unit?: string;
  onDone: () => void;
};

export function ResultRating({lesson, unit = '', onDone}: ResultRatingProps) {
  const {unit_id, unit_storage_id} = useUnitAnalytics(unit);
  const answers = useRatingAnswers({lesson_id: Number(lesson), unit_id, unit_storage_id}, onDone);
  return <RatingQuestion {...answers} />;
}
