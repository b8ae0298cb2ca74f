import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useReviewUnits} from '@/curriculum/useReviewUnits';
import {padUnitId} from '@/lib/unitIds';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useOpenUnitScene} from '../useReviewNavigation';

/** The learnt units, each with its dialogues. */
export function ConversationOverview({
  route,
}: NativeStackScreenProps<ReviewRoutes, 'dialogue-review-list'>) {
  const {unitIds, getTitleForUnit, getLearntLessonsForUnit} = useReviewUnits();
  const openUnitScene = useOpenUnitScene();
  return (
    <HOCReviewList type={route.params?.type}>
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
