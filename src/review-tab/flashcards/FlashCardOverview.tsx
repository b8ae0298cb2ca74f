import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {flashcardSessionProperties} from '@/curriculum/flashcardSession';
import {getUnitAnalytics} from '@/curriculum/lessonStart';
import {useReviewUnits} from '@/curriculum/useReviewUnits';
import {ImageAssets} from '@/images/imageAssets';
import {REVIEW} from '@/lib/reviewTypes';
import {padUnitId} from '@/lib/unitIds';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {ListOptionCommon, TWO_LINES} from '@/ui/lists/ListOptionCommon';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ReviewRows} from '../lists/ReviewRows';
import {useOpenUnitScene} from '../useReviewNavigation';
import {BottomNavFlashcards} from './BottomNavFlashcards';
import {useFlashcardUnitSelection} from './useFlashcardUnitSelection';

/** Chooses the units whose words become cards. */
export function FlashCardOverview() {
  const dispatch = useAppDispatch();
  const openUnitScene = useOpenUnitScene();
  const {curriculumUnitIds, unitIds, getTitleForUnit, getLearntLessonsForUnit} = useReviewUnits();
  const units = unitIds.map(padUnitId);
  const {selectedUnits, isSelected, isRowDisabled, toggle, reset} =
    useFlashcardUnitSelection(units);
  const [isShuffleEnabled, setIsShuffleEnabled] = useState(false);

  const isFocused = useIsFocused();
  const chooseAnew = useEffectEvent(reset);
  useEffect(() => {
    if (isFocused) chooseAnew();
  }, [isFocused]);

  function start() {
    const chosen = units
      .filter(isSelected)
      .map(unit => ({unit, learntLessonIDs: getLearntLessonsForUnit(unit) ?? []}));
    const [first] = chosen;
    if (!first) return;
    dispatch(uiActions.setIsUniqueCourseSelected(false));
    const session = {...first, isShuffleEnabled, title: REVIEW.FLASHCARD};
    openUnitScene(
      'flash-card-review-scene',
      chosen.map(({unit}) => unit),
      {...session, units: chosen},
      {...session, flashcardUnits: chosen, isFlashCard: true},
    );
    const {unit_id} = getUnitAnalytics(curriculumUnitIds, first.unit);
    dispatch(
      logEvent(
        AnalyticsEventName.START_REVIEW,
        flashcardSessionProperties(selectedUnits, isShuffleEnabled, unit_id),
      ),
    );
  }

  return (
    <HOCReviewList type={REVIEW.FLASHCARD}>
      <ReviewRows
        data={units}
        extraData={selectedUnits}
        ItemSeparatorComponent={null}
        renderItem={({item: unit}) => (
          <ListOptionCommon
            testID={`FlashCardOverview.Unit.${unit}`}
            source="flashcards"
            layout={TWO_LINES}
            isShowLeading={false}
            title={getTitleForUnit(unit)}
            isSelected={isSelected(unit)}
            selectedIcon={ImageAssets.ICON_CHECK_MARK}
            isDisabled={isRowDisabled(unit)}
            onSelect={() => toggle(unit)}
          />
        )}
      />
      <BottomNavFlashcards
        number={selectedUnits.length}
        isShuffleEnabled={isShuffleEnabled}
        onToggleShuffle={setIsShuffleEnabled}
        onStartExercise={start}
      />
    </HOCReviewList>
  );
}
