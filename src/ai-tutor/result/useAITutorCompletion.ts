import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {completeAITutorLesson} from '@/ai-tutor/completeAITutorLesson';
import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorAnalyticsUnit} from '@/ai-tutor/lessons/unitValues';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {playResultGameSound} from '@/exercise/sounds/playFile';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {updateHasUserLearnedToday} from '@/progress/learnedToday';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

export const ENTRANCE_MS = 800;

/** Celebrates a finished conversation and records it. True once the learner can go on. */
export function useAITutorCompletion(lessonId: string): boolean {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const isStill = useReduceMotion();
  const [hasEntered, setEntered] = useState(false);

  const begin = useEffectEvent(() => {
    dispatch(
      logEvent(AnalyticsEventName.LESSON_COMPLETE, {
        lesson_id: lessonId,
        lesson_type: 'ai_tutor',
        ...getAITutorAnalyticsUnit(lessonId, selectAITutorLessonUnitNumber(lessonId)(getState())),
      }),
    );
    return isStill ? 0 : ENTRANCE_MS;
  });
  const record = useEffectEvent(() => {
    if (!lessonId) return;
    const {isUserLoggedIn, isAnonymous} = selectCurrentUserData(getState());
    void dispatch(completeAITutorLesson(lessonId, {logEvent: false}));
    if (isUserLoggedIn && (!isAnonymous || getIsAppInChina(getState()))) {
      dispatch(updateHasUserLearnedToday(true));
    }
  });

  useLayoutEffect(() => {
    playResultGameSound(false, userPreferenceSelectors.selectIsEffectEnabled(getState()));
  }, [getState]);
  useEffect(() => {
    let isRecorded = false;
    const recordOnce = () => {
      if (!isRecorded) record();
      isRecorded = true;
    };
    const timer = setTimeout(() => {
      recordOnce();
      setEntered(true);
    }, begin());
    return () => {
      clearTimeout(timer);
      // Whoever leaves at once has finished the lesson all the same.
      recordOnce();
    };
  }, []);
  return hasEntered;
}
