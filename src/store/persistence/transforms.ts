import {completeRemoteConfigs} from '../defaults/remoteConfigDefaults';
import {fillWithDefaultLabels} from '../defaults/shapeLabels';
import {type AchievementRecord, completeAchievements} from '../slices/achievements';
import type {ChallengeSliceState} from '../slices/challenge';
import type {ConfigsState} from '../slices/configs';
import type {GlobalState} from '../slices/global';
import type {LocalSettingsState} from '../slices/localSettings';
import type {ProfileProgressState} from '../slices/profileProgress';
import type {StorageState} from '../slices/storage';
import type {TermsToPracticeState} from '../slices/termsToPractice';
import type {Transforms} from './startPersister';

const onLoad = <Slice>(change: (slice: Slice) => Partial<Slice>) => ({
  onLoad: (slice: unknown) => ({...(slice as Slice), ...change(slice as Slice)}),
});

/** Credentials are kept apart and encrypted. Older versions wrote them here, so they may be read. */
const omitAzureKeysTransform = {
  onSave(slice: unknown): Omit<StorageState, 'azure'> {
    const {azure: _, ...rest} = slice as StorageState;
    return rest;
  },
};

/** An update may have brought texts that the stored dictionary lacks. */
const mergeLabelsWithDefaultsTransform = onLoad<GlobalState>(({globalLabels}) => ({
  globalLabels: fillWithDefaultLabels(globalLabels),
}));

/** An update may have brought values that the stored map lacks. */
const completeRemoteConfigsTransform = onLoad<ConfigsState>(({remoteConfigs}) => ({
  remoteConfigs: completeRemoteConfigs(remoteConfigs),
}));

/** The same for badges; in China no backend fills the list. */
const completeAchievementsTransform = {
  onLoad: (slice: unknown) => completeAchievements(slice as AchievementRecord[]),
};

/** Each run of the app asks the backend anew, and screens wait for its answer. */
const resetHydrationGateTransform = onLoad<ProfileProgressState>(() => ({
  isHydratingLanguageProgress: true,
}));
const resetChallengeSyncGateTransform = onLoad<ChallengeSliceState>(() => ({
  hasResolvedStreakSync: false,
}));

/** A fetch does not outlive the app. */
const resetLoadingTransform = onLoad<TermsToPracticeState>(() => ({isLoading: false}));

/** Nor does what it was just saying. */
const hideToastTransform = onLoad<LocalSettingsState>(() => ({
  isShowToast: false,
  toastMessage: '',
}));

export const transforms: Transforms = {
  achievements: completeAchievementsTransform,
  challenge: resetChallengeSyncGateTransform,
  configs: completeRemoteConfigsTransform,
  global: mergeLabelsWithDefaultsTransform,
  localSettings: hideToastTransform,
  profileProgress: resetHydrationGateTransform,
  storage: omitAzureKeysTransform,
  termsToPractice: resetLoadingTransform,
};
