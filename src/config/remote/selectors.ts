import type {RemoteConfigs} from '@/store/defaults/remoteConfigDefaults';

interface StateWithConfigs {
  configs: {remoteConfigs: RemoteConfigs};
}

export const getConfigState = (state: StateWithConfigs) => state.configs;

/** The whole map. Rule sets in it are evaluated by their readers. */
export const selectRemoteConfig = (state: StateWithConfigs) => state.configs.remoteConfigs;

const remoteValue =
  <Key extends keyof RemoteConfigs>(key: Key) =>
  (state: StateWithConfigs) =>
    selectRemoteConfig(state)[key];

export const selectIsAITutorWelcomeStepEnabled = remoteValue('isAITutorWelcomeStepEnabled');
export const selectIsAITutorPracticeStepEnabled = remoteValue('isAITutorPracticeStepEnabled');
export const selectIsAITutorPreferenceStepEnabled = remoteValue('isAITutorPreferenceStepEnabled');
export const getInAppUrls = remoteValue('inAppUrls');
export const selectLsAppMigrationConfig = remoteValue('lsAppMigrationConfig');
export const selectIsEnableReviewScreen = remoteValue('isEnableReviewScreen');
export const selectShowUpdateModalVersions = remoteValue('showUpdateModalVersions');
export const selectUniqueCourseLanguages = remoteValue('uniqueCourseLanguages');
export const selectSpeakingGameAzureRateLimit = remoteValue('speakingGameAzureRateLimit');
export const selectSpeakingGameUsageResetEnabled = remoteValue('speakingGameUsageResetEnabled');
export const selectStreakSaverMaxEarned = remoteValue('streakSaverMaxEarned');
export const selectStreakShareAttachedURL = remoteValue('streakShareAttachedURL');
export const selectNumberOfIncompleteLanguages = remoteValue('numberOfIncompleteLanguages');
export const selectMainNavTabFeature = remoteValue('mainNavTabFeature');
export const selectOnboardingHoldPledgeEnabled = remoteValue('onboardingHoldPledgeEnabled');
export const selectOnboardingPersonalizedRevealEnabled = remoteValue(
  'onboardingPersonalizedRevealEnabled',
);
/** The raw rule set of the dated-plan experiment. */
export const selectOnboardingDatedPlanEnabled = remoteValue('onboardingDatedPlanEnabled');
export const selectIncompleteLanguages = remoteValue('incompleteLanguages');
export const selectGenderNeutralLanguages = remoteValue('genderNeutralLanguages');
export const selectSttAzureLanguages = remoteValue('sttAzureLanguages');
export const selectPAAzureLanguages = remoteValue('paAzureLanguages');
