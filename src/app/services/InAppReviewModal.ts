import dayjs from 'dayjs';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isAppInStagingStage} from '@/backend/releaseStage';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getWrittenNumberTimes} from '@/lib/numbers';
import {isReviewAvailable, requestReview} from '@/platform/app/inAppReview';
import {isIOS, PLATFORM} from '@/platform/platformConstant';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import {
  getIsFirstLessonCompleted,
  selectInAppReviewModal,
  updateInAppReviewModal,
} from '@/store/slices/localSettings';
import {offlineContentSelectors} from '@/store/slices/offlineContent';
import {uiSelectors} from '@/store/slices/ui';

const IOS_IN_APP_REVIEW_SHOW_LIMIT = 3;
const ANDROID_IN_APP_REVIEW_SHOW_LIMIT = 100;
const DAYS_TO_NEXT_PROMPT = 15;

/** Whether the learner stands at a lesson's result and a prompt has been prepared. */
function isReviewPromptDue(state: RootState): boolean {
  const {appReopened, date, isNativeModalClosed, numberOfShownTime} = selectInAppReviewModal(state);
  const limit = isIOS ? IOS_IN_APP_REVIEW_SHOW_LIMIT : ANDROID_IN_APP_REVIEW_SHOW_LIMIT;
  return (
    getIsFirstLessonCompleted(state) &&
    (isAppInStagingStage() || Date.now() > (date ?? 0)) &&
    numberOfShownTime <= limit &&
    uiSelectors.selectIsAfterLesson(state) &&
    appReopened &&
    uiSelectors.selectAppState(state) === 'active' &&
    !isNativeModalClosed
  );
}

/** Has the system ask for a review after a lesson; shows nothing itself. */
export function InAppReviewModal() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const [isAvailable, setIsAvailable] = useState(false);
  const isDue = useAppSelector(isReviewPromptDue);
  const nativeLanguage = useAppSelector(selectNativeLanguageCode);
  const lessonType = useAppSelector(offlineContentSelectors.selectLastLessonType);
  const isRequesting = useRef(false);

  useEffect(() => {
    isReviewAvailable().then(setIsAvailable, BugTracker.notify);
  }, []);

  const request = useEffectEvent(async () => {
    if (isRequesting.current) return;
    isRequesting.current = true;
    try {
      if (!(await requestReview())) return;
      const {numberOfShownTime} = selectInAppReviewModal(store.getState());
      dispatch(
        logEvent(AnalyticsEventName.SHOW_NATIVE_RATING, {
          lesson_type: lessonType,
          native_language_iso: nativeLanguage,
          platform: PLATFORM,
          time_to_show: getWrittenNumberTimes(numberOfShownTime + 1),
          trigger_event:
            numberOfShownTime === 0 ? 'first_lesson_completion' : 'lesson_completion_after_x_days',
        }),
      );
      dispatch(
        updateInAppReviewModal({
          appReopened: false,
          date: dayjs().add(DAYS_TO_NEXT_PROMPT, 'day').valueOf(),
          isNativeModalClosed: true,
          numberOfShownTime: numberOfShownTime + 1,
        }),
      );
    } catch (error) {
      BugTracker.notify(error);
    } finally {
      isRequesting.current = false;
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a refusal, another lesson or language is a new occasion
  useEffect(() => {
    if (isAvailable && isDue) void request();
  }, [isAvailable, isDue, nativeLanguage, lessonType]);

  return null;
}
