import type {NavigationProp} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {leaveAITutorRoomQuit} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {leaveAITutorFlow, useAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenViewNames} from '@/config/analytics/vocabulary';
import {aiTutorLessonProperties} from '@/curriculum/lessonEvents';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useLiveRoom} from '@/platform/live-room/LiveRoomProvider';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectIsShowQuitModal, updateIsShowQuitModal} from '@/store/slices/localSettings';
import {NO_REASON} from '@/support/report/reportReasons';
import {useQuitModalHandlers} from './useQuitModalHandlers';

/** The way out in the middle of a lesson: a question, then the room closes while the learner says why. */
export function useRoomQuit({
  navigation,
  lessonId,
  isDeepLinkEntry,
  analyticsUnit,
  describeSession,
  markQuit,
}: {
  navigation: NavigationProp<HomeRoutes>;
  lessonId: string;
  isDeepLinkEntry: boolean;
  analyticsUnit: {unit_id?: number};
  describeSession: () => Record<string, unknown>;
  markQuit: () => void;
}) {
  const dispatch = useAppDispatch();
  const room = useLiveRoom();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const isAsked = useAppSelector(selectIsShowQuitModal);
  const [isFeedbackVisible, setIsFeedbackVisible] = useState(false);
  const [reason, setReason] = useState(NO_REASON);

  const lesson = aiTutorLessonProperties(lessonId, analyticsUnit);
  const {handleBackPress, handleCancelQuit, handleConfirmQuit} = useQuitModalHandlers();

  // The question is the same for every lesson, and would still stand in the next one.
  useEffect(
    () => () => {
      dispatch(updateIsShowQuitModal(false));
    },
    [dispatch],
  );

  const leave = () => {
    setIsFeedbackVisible(false);
    if (isDeepLinkEntry || isCoursePathActive || !navigation.canGoBack()) {
      leaveAITutorFlow(navigation, isCoursePathActive);
    } else {
      navigation.goBack();
    }
  };

  return {
    /** The learner is asked something, and nothing else may cover that. */
    isQuitting: isAsked || isFeedbackVisible,
    isFeedbackVisible,
    reason,
    setReason,
    handleBackPress,
    handleCancelQuit,
    handleConfirmQuit() {
      handleConfirmQuit();
      setIsFeedbackVisible(true);
      markQuit();
      leaveAITutorRoomQuit(describeSession());
      dispatch(logEvent(AnalyticsEventName.LESSON_END, lesson));
      room.disconnect().catch(error => reportAITutorError(error, 'roomDisconnect', {lessonId}));
      dispatch(logScreenViewEvent(ScreenViewNames.AI_SEND_FEEDBACK));
    },
    leaveWithoutFeedback() {
      setReason(NO_REASON);
      leave();
    },
    leaveWithFeedback(feedback = '') {
      dispatch(logEvent(AnalyticsEventName.QUIT_AI_TUTOR, {...lesson, quit_reason: reason.id}));
      dispatch(
        logEvent(AnalyticsEventName.SEND_FEEDBACK, {
          ...lesson,
          feedback,
          screen_name: 'quit_ai_tutor',
          source: 'ai_tutor',
        }),
      );
      leave();
    },
  };
}
