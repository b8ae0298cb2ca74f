import {updateUserProperties} from '@/config/analytics/logEvent';
import type {RemoteConfigs} from '@/store/defaults/remoteConfigDefaults';
import {
  getAITutorEntryPoint,
  getAITutorEntryPointUserProperties,
  isAITutorLearnerKnown,
  isAITutorTabEligible,
} from './aiTutorEntryPoint';

interface RemoteConfigLearner {
  nativeLanguage: string;
  targetLanguage: string;
  userId: string;
}

/** Tells the analytics services which variants the configuration gives this learner. */
export function updateRemoteConfigAnalytics(
  remoteConfigs: RemoteConfigs,
  {nativeLanguage, targetLanguage, userId}: RemoteConfigLearner,
): void {
  const entryPoint = getAITutorEntryPoint({
    isTutorTabEligible: isAITutorTabEligible(
      remoteConfigs.mainNavTabFeature,
      targetLanguage,
      nativeLanguage,
    ),
    coursePathFlag: remoteConfigs.isAITutorCoursePathEnabled,
    rolloutPct: remoteConfigs.aiTutorCoursePathRolloutPct,
    userId,
    nativeLanguage,
    targetLanguage,
  });
  updateUserProperties({
    ...(isAITutorLearnerKnown(targetLanguage, nativeLanguage, userId) &&
      getAITutorEntryPointUserProperties(entryPoint)),
    is_ai_tutor_preference_step_enabled: remoteConfigs.isAITutorPreferenceStepEnabled,
    is_ai_tutor_welcome_step_enabled: remoteConfigs.isAITutorWelcomeStepEnabled,
    is_sent_streak_pushes: remoteConfigs.isSentStreakPushes,
    review_screen: remoteConfigs.isEnableReviewScreen,
  });
}
