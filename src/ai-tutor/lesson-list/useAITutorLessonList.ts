/*
 * Ties the lesson list to screen focus, the network and the onboarding state. Gaining focus, or a
 * change of connection while focused, starts a fetch whose result reaches the list through the
 * store. The hook itself keeps only whether the last fetch left the list empty and whether the
 * onboarding was already opened.
 */
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {fetchAITutorLessons} from '@/ai-tutor/catalogue/fetchAITutorLessons';
import {
  selectAITutorLessonListData,
  selectCompletedAITutorLessons,
  selectHasCompletedAITutorOnboarding,
} from '@/ai-tutor/lessons/selectors';
import {preloadRoom} from '@/ai-tutor/start/preloadRoom';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {logScreenViewEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {useCurriculumQuery} from '@/curriculum/curriculumQuery';
import {whenIdle} from '@/lib/whenIdle';
import {showToast} from '@/platform/system/toast';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';

/** Keeps the list up to date while the learner looks at it, and shows newcomers the onboarding. */
export function useAITutorLessonList() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const navigation = useNavigation();
  const isSdkReady = useIsSdkReady();
  const listData = useAppSelector(selectAITutorLessonListData);
  const completedCount = useAppSelector(selectCompletedAITutorLessons).length;
  const hasCompletedOnboarding = useAppSelector(selectHasCompletedAITutorOnboarding);
  // Only a definite false means offline; while reachability is unknown the learner is treated as
  // online.
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  // A ref rather than state, because changing it should not render the screen again.
  const isSentToOnboarding = useRef(false);
  const [hasFailed, setHasFailed] = useState(false);

  // The lessons stand under the units of the course.
  useCurriculumQuery({
    nativeLanguage: useAppSelector(selectNativeLanguage) ?? '',
    targetLanguage: useAppSelector(selectTargetLanguage) ?? '',
  });

  const fetchLessons = useCallback(async () => {
    setHasFailed(false);
    const failure = await dispatch(fetchAITutorLessons());
    // Read from the store afresh, since the list data of this render dates from before the fetch.
    // If there are lessons to show, a failed refresh passes in silence.
    if (selectAITutorLessonListData(store.getState()).length > 0) return;
    setHasFailed(true);
    // The learner may have left during the fetch, and a message about this screen would then
    // appear over another one.
    if (failure && navigation.isFocused()) showToast(failure, 'long');
  }, [dispatch, navigation, store]);

  // Without a network it ends with a message, and starts anew when the network is back.
  const connection = isSdkReady && (isOffline ? 'offline' : 'online');
  // False until the SDK is ready, so nothing is fetched before that. Going from "offline" to
  // "online" changes the callback below, which makes the focus effect run again.
  useFocusEffect(
    useCallback(() => {
      if (connection) void fetchLessons();
    }, [connection, fetchLessons]),
  );
  useFocusEffect(
    useCallback(() => {
      // The mark lets the onboarding open once. Coming back without finishing it leaves the
      // learner on the list instead of sending them round again, and finishing it resets the mark.
      if (hasCompletedOnboarding) {
        isSentToOnboarding.current = false;
      } else if (!isSentToOnboarding.current) {
        isSentToOnboarding.current = true;
        navigation.navigate('ai-tutor-onboarding');
      }
    }, [hasCompletedOnboarding, navigation]),
  );

  // A pressed lesson opens at once.
  useEffect(() => whenIdle(preloadRoom), []);
  // Newcomers are on their way to the onboarding, so the view is logged only once that is done.
  useEffect(() => {
    if (hasCompletedOnboarding) dispatch(logScreenViewEvent('ai_tutor_lesson_overview'));
  }, [dispatch, hasCompletedOnboarding]);
  useEffect(() => {
    updateUserProperties({total_ai_lesson_completed: completedCount});
  }, [completedCount]);

  return {fetchLessons, hasFailed, isOffline, listData};
}
