import {useReviewUnits} from '@/curriculum/useReviewUnits';
import {REVIEW} from '@/lib/reviewTypes';
import {padUnitId} from '@/lib/unitIds';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useOpenUnitScene} from '../useReviewNavigation';

/** The learnt units, each with its dialogues. */
export function ConversationOverview() {
  const {unitIds, getTitleForUnit, getLearntLessonsForUnit} = useReviewUnits();
  const openUnitScene = useOpenUnitScene();
  return (
    <HOCReviewList type={REVIEW.CONVERSATION}>
      <ReviewRows
        data={unitIds}
        renderItem={({item: unitId}) => {
          const unit = padUnitId(unitId);
          const title = getTitleForUnit(unitId);
          const learntLessonIDs = getLearntLessonsForUnit(unitId) ?? [];
          return (
            <ListReviewSmall
              testID={`ConversationOverview.unit.${unit}`}
              title={title}
              onPress={() =>
                openUnitScene('dialogue-review-scene', [unit], {learntLessonIDs, title, unit})
              }
            />
          );
        }}
      />
    </HOCReviewList>
  );
}
