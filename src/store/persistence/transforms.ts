import {fillWithDefaultLabels} from '@/ui/texts/shapeLabels';
import type {RootState} from '../rootReducer';
import type {ChallengeSliceState} from '../slices/challenge';
import type {GlobalState} from '../slices/global';
import type {ProfileProgressState} from '../slices/profileProgress';
import type {StorageState} from '../slices/storage';
import type {TermsToPracticeState} from '../slices/termsToPractice';
import type {Transforms} from './startPersister';

const onLoad = <Slice>(change: (slice: Slice) => Partial<Slice>) => ({
  onLoad: (slice: unknown) => ({...(slice as Slice), ...change(slice as Slice)}),
});

/** Credentials stay in memory; older versions wrote them to the device. */
function omitAzureKeys(slice: unknown): Omit<StorageState, 'azure'> {
  const {azure: _, ...rest} = slice as StorageState;
  return rest;
}

export const transforms: Transforms = {
  /** An update may have brought texts that the stored dictionary lacks. */
  global: onLoad<GlobalState>(({globalLabels}) => ({
    globalLabels: fillWithDefaultLabels(globalLabels),
  })),
  /** Each run of the app asks the backend anew, and screens wait for its answer. */
  profileProgress: onLoad<ProfileProgressState>(() => ({isHydratingLanguageProgress: true})),
  challenge: onLoad<ChallengeSliceState>(() => ({hasResolvedStreakSync: false})),
  /** A fetch does not outlive the app. */
  termsToPractice: onLoad<TermsToPracticeState>(() => ({isLoading: false})),
  /** The lesson that asked whether to quit is gone, and so is the screen of the toast. */
  localSettings: onLoad<RootState['localSettings']>(() => ({
    isShowQuitModal: false,
    isShowToast: false,
    toastMessage: '',
  })),
  storage: {onSave: omitAzureKeys, onLoad: omitAzureKeys},
};
