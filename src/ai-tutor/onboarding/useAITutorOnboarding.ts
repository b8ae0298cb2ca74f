import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useRef, useState} from 'react';
import {loadFirstAITutorLesson} from '@/ai-tutor/catalogue/fetchAITutorLessons';
import {
  selectAITutorLesson,
  selectAITutorLessonList,
  selectAITutorLessonUnitNumber,
} from '@/ai-tutor/lessons/selectors';
import {trackAITutorLessonEngaged} from '@/ai-tutor/lessons/trackLesson';
import {
  leaveAITutorOnboardingCompleted,
  leaveAITutorOnboardingStarted,
  leaveAITutorOnboardingStepCompleted,
  leaveAITutorOnboardingStepViewed,
} from '@/ai-tutor/reporting/breadcrumbs';
import {logAITutorLessonStart} from '@/ai-tutor/start/logAITutorLessonStart';
import {useAITutorActive} from '@/ai-tutor/useAITutorActive';
import {leaveAITutorFlow, useAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {logScreenViewEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {
  selectIsAITutorPreferenceStepEnabled,
  selectIsAITutorWelcomeStepEnabled,
} from '@/config/remote/selectors';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import type {AppDispatch, RootState} from '@/store/rootReducer';
import {
  type AITutorLearningPreference,
  type AITutorLesson,
  completeAITutorOnboarding,
  setAITutorLearningPreference,
} from '@/store/slices/aiTutor';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {getAITutorOnboardingScreenName, getAITutorOnboardingSteps} from './onboardingSteps';
import {
  type PrefetchedRoom,
  useAITutorOnboardingLessonPrefetch,
} from './useAITutorOnboardingLessonPrefetch';

type Props = NativeStackScreenProps<HomeRoutes, 'ai-tutor-onboarding'>;

/** Where the learner is on the way to the first lesson, and what comes next. */
export function useAITutorOnboarding({navigation, route}: Props) {
  const {lesson: routeLessonId, skipToPermission = false} = route.params ?? {};
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const selectLesson = selectOnboardingLesson(routeLessonId, isCoursePathActive);
  const lesson = useAppSelector(selectLesson);

  // A remote value that changes meanwhile must not move the steps.
  const [opening] = useState(() => readOpening(store.getState(), routeLessonId, skipToPermission));
  const {steps} = opening;
  const [stepIndex, setStepIndex] = useState(0);
  const currentStep = steps[stepIndex] ?? 'permission';
  const [selectedPreference, setSelectedPreference] =
    useState<AITutorLearningPreference>('speaking');

  const [isFinishing, setIsFinishing] = useState(false);
  const prefetchedRoom = useAITutorOnboardingLessonPrefetch(lesson, !isFinishing);
  /** Changes when the learner goes back or leaves: then what was waited for no longer counts. */
  const visit = useRef({});

  useReports(opening, stepIndex);
  useAITutorActive();
  useEffect(
    () => () => {
      visit.current = {};
    },
    [],
  );

  function onBack() {
    visit.current = {};
    setIsFinishing(false);
    if (stepIndex === 0) navigation.goBack();
    else setStepIndex(stepIndex - 1);
  }
  useHardwareBackHandler(onBack);

  function onGetStarted() {
    leaveAITutorOnboardingStepCompleted({step: 'welcome'});
    setStepIndex(stepIndex + 1);
  }

  function onPreferenceContinue() {
    dispatch(setAITutorLearningPreference(selectedPreference));
    leaveAITutorOnboardingStepCompleted({
      learningPreference: selectedPreference,
      step: 'preference',
    });
    setStepIndex(stepIndex + 1);
  }

  async function onPermissionComplete(micGranted: boolean) {
    setIsFinishing(true);
    leaveAITutorOnboardingStepCompleted({micGranted, step: 'permission'});
    const room = prefetchedRoom.current;
    let chosen = selectLesson(store.getState());
    if (micGranted && !chosen && !isCoursePathActive) {
      const thisVisit = {};
      visit.current = thisVisit;
      ({lesson: chosen} = await dispatch(loadFirstAITutorLesson()));
      if (visit.current !== thisVisit) return;
    }
    dispatch(completeAITutorOnboarding());
    const lessonId = chosen?.lessonId;
    leaveAITutorOnboardingCompleted({lessonId: routeLessonId ?? lessonId, micGranted});
    navigateAfterAITutorOnboardingPermission({
      dispatch,
      isCoursePathActive,
      isGranted: micGranted,
      navigation,
      prefetched: room?.lessonId === lessonId ? room : null,
      targetLesson: chosen,
      unitNumber: selectAITutorLessonUnitNumber(lessonId)(store.getState()),
    });
  }

  return {
    currentStep,
    selectedPreference,
    setSelectedPreference,
    onBack,
    onGetStarted,
    onPreferenceContinue,
    onPermissionComplete,
  };
}

/** Into the lesson, or back to where the learner came from. */
export function navigateAfterAITutorOnboardingPermission({
  dispatch,
  isCoursePathActive,
  isGranted,
  navigation,
  prefetched,
  targetLesson,
  unitNumber,
}: {
  dispatch: AppDispatch;
  isCoursePathActive: boolean;
  isGranted: boolean;
  navigation: Props['navigation'];
  /** Without it the room asks for a way in itself. */
  prefetched: PrefetchedRoom | null;
  targetLesson: AITutorLesson | null;
  unitNumber: number | undefined;
}): void {
  if (!isGranted || !targetLesson) {
    leaveAITutorFlow(navigation, isCoursePathActive);
    return;
  }
  const {lessonId} = targetLesson;
  trackAITutorLessonEngaged(lessonId, unitNumber);
  if (prefetched) {
    dispatch(logAITutorLessonStart(lessonId, isCoursePathActive));
    const {token, serverUrl} = prefetched;
    navigation.replace('ai-tutor-room', {lessonId, token, url: serverUrl});
  } else {
    navigation.replace('ai-tutor-room', {lessonId});
  }
}

/** The lesson that follows: the chosen one, or on the tutor's tab else the first. */
const selectOnboardingLesson =
  (lessonId: string | undefined, isCoursePathActive: boolean) => (state: RootState) =>
    selectAITutorLesson(lessonId)(state) ??
    (isCoursePathActive ? null : selectAITutorLesson(selectAITutorLessonList(state)[0])(state));

function readOpening(state: RootState, lessonId: string | undefined, skipToPermission: boolean) {
  const isPreferenceStepEnabled = selectIsAITutorPreferenceStepEnabled(state);
  const isWelcomeStepEnabled = selectIsAITutorWelcomeStepEnabled(state);
  const switches = {isPreferenceStepEnabled, isWelcomeStepEnabled, skipToPermission};
  return {...switches, lessonId, steps: getAITutorOnboardingSteps(switches)};
}

function useReports(opening: ReturnType<typeof readOpening>, stepIndex: number) {
  const dispatch = useAppDispatch();
  const {steps} = opening;
  useEffect(() => {
    const {isPreferenceStepEnabled, isWelcomeStepEnabled, lessonId, skipToPermission} = opening;
    leaveAITutorOnboardingStarted({
      isPreferenceEnabled: isPreferenceStepEnabled,
      isWelcomeEnabled: isWelcomeStepEnabled,
      lessonId,
      skipToPermission,
      stepOrder: opening.steps.join(','),
    });
    if (!isPreferenceStepEnabled) updateUserProperties({ai_tutor_learn_best_by: 'skipped'});
    if (opening.steps[0] === 'welcome')
      dispatch(logScreenViewEvent(getAITutorOnboardingScreenName('welcome')));
  }, [dispatch, opening]);

  const step = steps[stepIndex];
  useEffect(() => {
    leaveAITutorOnboardingStepViewed({step, stepIndex, totalSteps: steps.length});
    // The welcome counts once, also for a learner who comes back to it.
    if (step && step !== 'welcome')
      dispatch(logScreenViewEvent(getAITutorOnboardingScreenName(step)));
  }, [dispatch, step, stepIndex, steps]);
}
