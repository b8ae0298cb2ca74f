import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {RatingQuestion, useResultRating} from './RatingQuestion';

type ResultRatingProps = {
  lesson?: string;
  unit?: string;
  onDone: () => void;
};

export function ResultRating({lesson, unit = '', onDone}: ResultRatingProps) {
  const {unit_id, unit_storage_id} = useUnitAnalytics(unit);
  const answers = useResultRating({lesson_id: Number(lesson), unit_id, unit_storage_id}, onDone);
  return <RatingQuestion {...answers} />;
}
