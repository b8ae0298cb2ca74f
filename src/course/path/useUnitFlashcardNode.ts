import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {flashcardSessionProperties} from '@/curriculum/flashcardSession';
import {getUnitAnalytics} from '@/curriculum/lessonStart';
import {useReviewUnits} from '@/curriculum/useReviewUnits';
import {REVIEW} from '@/lib/reviewTypes';
import {padUnitId} from '@/lib/unitIds';
import {CourseProgressionRoute, DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import {useAppStore} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';

/** The island that reviews the learnt words of its unit. */
export function useUnitFlashcardNode() {
  const navigation = useNavigation();
  const store = useAppStore();
  const {getLearntLessonsForUnit} = useReviewUnits();
  const [isEmptyNoticeOpen, setIsEmptyNoticeOpen] = useState(false);

  const hasDeckFor = (unitId: string) => Boolean(getLearntLessonsForUnit(unitId)?.length);

  function openForUnit(unitId: string) {
    if (!hasDeckFor(unitId)) {
      setIsEmptyNoticeOpen(true);
      return;
    }
    const unit = padUnitId(unitId);
    const state = store.getState();
    const {unit_id} = getUnitAnalytics(selectCurrentCurriculumUnitIds(state), unitId);
    store.dispatch(
      logEvent(AnalyticsEventName.START_REVIEW, flashcardSessionProperties([unit], true, unit_id)),
    );
    const params = {
      isShuffleEnabled: true,
      learntLessonIDs: getLearntLessonsForUnit(unitId),
      pathUnitId: unit,
      title: REVIEW.FLASHCARD,
      unit,
    };
    if (getDownloadedUnits(state).includes(unit)) {
      navigation.navigate(CourseProgressionRoute.FLASHCARD_SCENE, params);
    } else {
      navigation.navigate(DOWNLOAD_SCREEN, {
        ...params,
        isFlashCard: true,
        returnToLearnPath: true,
      });
    }
  }

  return {
    hasDeckFor,
    openForUnit,
    isEmptyNoticeOpen,
    dismissEmptyNotice: () => setIsEmptyNoticeOpen(false),
  };
}
