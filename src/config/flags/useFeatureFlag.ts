import {useSyncExternalStore} from 'react';
import type {FeatureFlagName, FeatureFlagValue} from './featureFlagDefaults';
import {FeatureFlagService} from './featureFlagService';

const subscribe = (onChange: () => void) => FeatureFlagService.subscribe(onChange);

/** The flag's current value; the component renders again when it changes. */
export function useFeatureFlag<Name extends FeatureFlagName>(flagName: Name) {
  return useSyncExternalStore<FeatureFlagValue<Name>>(subscribe, () =>
    FeatureFlagService.get(flagName),
  );
}

const OVERRIDES = {
  setOverride: (flagName: FeatureFlagName, value: unknown) =>
    FeatureFlagService.setLocalOverride(flagName, value),
  clearOverride: (flagName: FeatureFlagName) => FeatureFlagService.clearLocalOverride(flagName),
  clearAll: () => FeatureFlagService.clearAllOverrides(),
};

export function useFeatureFlagOverrides() {
  return OVERRIDES;
}

export function useIsFeatureFlagsSettled(): boolean {
  return useSyncExternalStore(subscribe, () => FeatureFlagService.isSettled());
}
