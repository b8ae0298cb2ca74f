import type {NavigationProp} from '@react-navigation/native';
import {
  selectAITutorLessonUnitNumber,
  selectHasCompletedAITutorOnboarding,
} from '@/ai-tutor/lessons/selectors';
import {trackAITutorLessonEngaged} from '@/ai-tutor/lessons/trackLesson';
import {getAITutorUnitText} from '@/ai-tutor/lessons/unitValues';
import {
  leaveAITutorLessonBlockedMic,
  leaveAITutorLessonPressed,
} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {HomeRoutes} from '@/navigation/routeParams';
import type {AppThunk} from '@/store/rootReducer';
import type {AITutorLesson} from '@/store/slices/aiTutor';
import {logAITutorLessonStart} from './logAITutorLessonStart';
import {isMicrophonePermissionGranted} from './microphonePermission';
import {preloadRoom} from './preloadRoom';
import {startAITutorLesson} from './startAITutorLesson';

/**
 * Opens the room of a chosen lesson, or first what the learner has to do for it. Whoever leaves the
 * screen meanwhile stays where they have gone. Never fails.
 */
export const openAITutorLesson =
  (
    lesson: AITutorLesson,
    navigation: Pick<NavigationProp<HomeRoutes>, 'isFocused' | 'navigate'>,
    isCoursePathActive: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // This code comes with the first press, and may take its time.
    if (!navigation.isFocused()) return;
    const {lessonId} = lesson;
    const unitNumber = selectAITutorLessonUnitNumber(lessonId)(getState());
    const unitId = getAITutorUnitText(lessonId, unitNumber);
    leaveAITutorLessonPressed({lessonId, unitId});
    trackAITutorLessonEngaged(lessonId, unitNumber);
    try {
      // The tutor's tab has shown it already.
      if (isCoursePathActive && !selectHasCompletedAITutorOnboarding(getState())) {
        navigation.navigate('ai-tutor-onboarding', {lesson: lessonId});
        return;
      }
      const isMicrophoneAllowed = await isMicrophonePermissionGranted();
      if (!navigation.isFocused()) return;
      if (!isMicrophoneAllowed) {
        leaveAITutorLessonBlockedMic({lessonId, unitId});
        navigation.navigate('ai-tutor-onboarding', {lesson: lessonId, skipToPermission: true});
        return;
      }
      preloadRoom();
      const room = await dispatch(startAITutorLesson(lesson, () => navigation.isFocused()));
      if (!room || !navigation.isFocused()) return;
      dispatch(logAITutorLessonStart(lessonId, isCoursePathActive));
      navigation.navigate('ai-tutor-room', {lessonId, token: room.token, url: room.serverUrl});
    } catch (error) {
      reportAITutorError(error, 'lessonListStart', {lessonId, unitId});
    }
  };
