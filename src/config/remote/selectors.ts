import {REMOTE_CONFIG_DEFAULTS, type RemoteConfigs} from '@/store/defaults/remoteConfigDefaults';

interface StateWithConfigs {
  configs: {remoteConfigs: RemoteConfigs};
}

const NO_LANGUAGES: readonly string[] = [];

export const getConfigState = (state: StateWithConfigs) => state.configs;

/** The whole map. Rule sets in it are evaluated by their readers. */
export const selectRemoteConfig = (state: StateWithConfigs) => state.configs.remoteConfigs;

/** A value as stored; a map from an older version of the app may lack it. */
const remoteValue =
  <Key extends keyof RemoteConfigs>(key: Key) =>
  (state: StateWithConfigs) =>
    selectRemoteConfig(state)[key];

const remoteLanguages =
  (
    key:
      | 'incompleteLanguages'
      | 'genderNeutralLanguages'
      | 'sttAzureLanguages'
      | 'paAzureLanguages',
  ) =>
  (state: StateWithConfigs): readonly string[] =>
    selectRemoteConfig(state)[key] || NO_LANGUAGES;

export const selectIsAITutorWelcomeStepEnabled = remoteValue('isAITutorWelcomeStepEnabled');
export const selectIsAITutorPracticeStepEnabled = (state: StateWithConfigs) =>
  selectRemoteConfig(state).isAITutorPracticeStepEnabled ??
  REMOTE_CONFIG_DEFAULTS.isAITutorPracticeStepEnabled;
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

export const selectIncompleteLanguages = remoteLanguages('incompleteLanguages');
export const selectGenderNeutralLanguages = remoteLanguages('genderNeutralLanguages');
export const selectSttAzureLanguages = remoteLanguages('sttAzureLanguages');
export const selectPAAzureLanguages = remoteLanguages('paAzureLanguages');
