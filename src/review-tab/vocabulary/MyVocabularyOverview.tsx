import {useReviewUnits} from '@/curriculum/useReviewUnits';
import {REVIEW} from '@/lib/reviewTypes';
import {padUnitId} from '@/lib/unitIds';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {useLabels} from '@/ui/texts/useLabels';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall, REVIEW_LIST_ITEM} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useOpenUnitScene} from '../useReviewNavigation';
import {useSavedWord} from './useSavedWord';

/** The saved words, and the vocabulary of each learnt unit. */
export function MyVocabularyOverview() {
  const dispatch = useAppDispatch();
  const {unitIds, getTitleForUnit, getLearntLessonsForUnit} = useReviewUnits();
  const {txt_unit_saved: savedTitle = ''} = useLabels();
  const {navigateToWord} = useSavedWord();
  const openUnitScene = useOpenUnitScene();

  function openUnit(unitId: string) {
    const unit = padUnitId(unitId);
    dispatch(uiActions.setIsUniqueCourseSelected(false));
    openUnitScene('vocabulary-review-scene', [unit], {
      isUniqueCourse: false,
      isVocabulary: true,
      learntLessonIDs: getLearntLessonsForUnit(unitId) ?? [],
      title: getTitleForUnit(unitId),
      unit,
    });
  }

  return (
    <HOCReviewList type={REVIEW.VOCABULARY}>
      <ReviewRows
        data={['', ...unitIds]}
        renderItem={({item: unitId}) =>
          unitId ? (
            <ListReviewSmall
              testID={`MyVocabularyOverview.unit.${padUnitId(unitId)}`}
              savedItem={REVIEW_LIST_ITEM.UNIT}
              item={unitId}
              title={getTitleForUnit(unitId)}
              onPress={() => openUnit(unitId)}
            />
          ) : (
            <ListReviewSmall
              testID="MyVocabularyOverview.saved"
              savedItem={REVIEW_LIST_ITEM.SAVED}
              title={savedTitle}
              onPress={() => navigateToWord(savedTitle.replace('(%d)', '').trim())}
            />
          )
        }
      />
    </HOCReviewList>
  );
}
