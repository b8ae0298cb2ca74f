/*
 * Runs the end of a lesson in three effects: it plays the result sound, records the lesson and
 * starts the timer that lets the learner go on. Recording doesn't wait for the timer, and the
 * returned flag speaks of the entrance only, not of whether the recording succeeded.
 */
import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {completeAITutorLesson} from '@/ai-tutor/completeAITutorLesson';
import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorAnalyticsUnit} from '@/ai-tutor/lessons/unitValues';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {aiTutorLessonProperties} from '@/curriculum/lessonEvents';
import {playResultGameSound} from '@/exercise/sounds/playFile';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {updateHasUserLearnedToday} from '@/progress/learnedToday';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectCurrentUserData} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

/**
 * Shared with the result screen, whose title moves for just as long.
 */
export const ENTRANCE_MS = 800;

/** Celebrates a finished conversation and records it. True once the learner can go on. */
export function useAITutorCompletion(lessonId: string): boolean {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const isStill = useReduceMotion();
  const [hasEntered, setEntered] = useState(false);

  // An effect event sees the current `lessonId` without being a dependency, so the effect that
  // calls it can run once, on mounting.
  const record = useEffectEvent(() => {
    const state = getState();
    const unitNumber = selectAITutorLessonUnitNumber(lessonId)(state);
    const lesson = aiTutorLessonProperties(lessonId, getAITutorAnalyticsUnit(lessonId, unitNumber));
    dispatch(logEvent(AnalyticsEventName.LESSON_COMPLETE, lesson));
    if (!lessonId) return;
    // The event has already been logged above, hence `logEvent: false`.
    void dispatch(completeAITutorLesson(lessonId, {logEvent: false}));
    const {isUserLoggedIn, isAnonymous} = selectCurrentUserData(state);
    // An anonymous learner counts only if `getIsAppInChina` holds; one who is logged in and not
    // anonymous counts everywhere.
    if (isUserLoggedIn && (!isAnonymous || getIsAppInChina(state))) {
      dispatch(updateHasUserLearnedToday(true));
    }
  });

  useLayoutEffect(() => {
    playResultGameSound(false, userPreferenceSelectors.selectIsEffectEnabled(getState()));
  }, [getState]);
  // At once, for the app may be closed while the title still moves.
  useEffect(() => record(), []);
  useEffect(() => {
    // Even a wait of 0 goes through the timer, so the first render returns false with reduced
    // motion too.
    const timer = setTimeout(() => setEntered(true), isStill ? 0 : ENTRANCE_MS);
    return () => clearTimeout(timer);
  }, [isStill]);
  return hasEntered;
}
