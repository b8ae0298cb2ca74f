import {type ComponentType, useEffect, useState, useSyncExternalStore} from 'react';
import type {FeatureFlagName} from './featureFlagDefaults';
import {FeatureFlagService, type FeatureFlagServiceClass} from './featureFlagService';
import {useFeatureFlag} from './useFeatureFlag';

/** Shows the component, or the fallback when the gate is closed, with the same properties. */
function gated<Props extends object>(
  name: string,
  useIsOpen: () => boolean,
  Component: ComponentType<Props>,
  Fallback?: ComponentType<Props>,
): ComponentType<Props> {
  function Gated(props: Props) {
    if (useIsOpen()) return <Component {...props} />;
    return Fallback ? <Fallback {...props} /> : null;
  }
  Gated.displayName = name;
  return Gated;
}

export function withFeatureFlag<Props extends object>(
  flagName: FeatureFlagName,
  Component: ComponentType<Props>,
  Fallback?: ComponentType<Props>,
) {
  return gated('WithFeatureFlag', () => !!useFeatureFlag(flagName), Component, Fallback);
}

/** Asks for all flags, or with another operator than "AND" for at least one. */
export function withFeatureFlags<Props extends object>(
  flagNames: readonly FeatureFlagName[],
  Component: ComponentType<Props>,
  operator: 'AND' | 'OR' = 'AND',
  Fallback?: ComponentType<Props>,
) {
  const isOn = (flagName: FeatureFlagName) => FeatureFlagService.getBoolean(flagName);
  const isOpen = () => (operator === 'AND' ? flagNames.every(isOn) : flagNames.some(isOn));
  const subscribe = (onChange: () => void) => FeatureFlagService.subscribe(onChange);
  const useIsOpen = () => useSyncExternalStore(subscribe, isOpen);
  return gated('WithFeatureFlags', useIsOpen, Component, Fallback);
}

export function withFeatureFlagVariant<Props extends object>(
  flagName: FeatureFlagName,
  expectedValue: unknown,
  Component: ComponentType<Props>,
  Fallback?: ComponentType<Props>,
) {
  const useIsOpen = () => {
    const value: unknown = useFeatureFlag(flagName);
    return value === expectedValue;
  };
  return gated('WithFeatureFlagVariant', useIsOpen, Component, Fallback);
}

/** The predicate is asked when the component shows, not when flags change later. */
export function withFeatureFlagCondition<Props extends object>(
  condition: (service: FeatureFlagServiceClass) => unknown,
  Component: ComponentType<Props>,
  Fallback?: ComponentType<Props>,
) {
  const useIsOpen = () => {
    const [isOpen, setIsOpen] = useState(() => !!condition(FeatureFlagService));
    useEffect(() => setIsOpen(!!condition(FeatureFlagService)), []);
    return isOpen;
  };
  return gated('WithFeatureFlagCondition', useIsOpen, Component, Fallback);
}
