import {FlashList} from '@shopify/flash-list';
import {getFilteredUnitWords} from '@/content/game-content/lessonItems';
import {selectSpecificTargetWords} from '@/content/selectors/unitContent';
import {useAppSelector} from '@/store/hooks';
import {spacing} from '@/ui/theme/tokens';
import {LessonReviewFlashCard} from './LessonReviewFlashCard';

/** The words of the learnt lessons of a unit, each with its sentence. */
export function MyVocabularyUnit({
  unit,
  learntLessonIDs,
  isUniqueCourse,
}: {
  unit: string;
  learntLessonIDs: readonly string[];
  isUniqueCourse: boolean;
}) {
  const lessons = useAppSelector(state => selectSpecificTargetWords(state, unit, isUniqueCourse));
  const words = learntLessonIDs.flatMap(lesson =>
    getFilteredUnitWords(lessons, lesson).map(({id}, order) => ({id, lesson, order})),
  );
  return (
    <FlashList
      data={words}
      keyExtractor={({id}) => id}
      contentContainerStyle={{paddingBottom: spacing.lg}}
      renderItem={({item}) => (
        <LessonReviewFlashCard
          unit={unit}
          lesson={item.lesson}
          unitIndex={item.order}
          isVocabularyReviewTab
          isReviewUniqueCourse={isUniqueCourse}
        />
      )}
    />
  );
}
