import {useEffect} from 'react';
import type {RootState} from '@/store/rootReducer';

// Features that the app does not have yet, as the shell will use them. Whoever builds one changes
// the import where it is used to the real module, and deletes its lines here.

// Speaking: `AzureService` keeps its keys fresh.
export const useAzureKeysQuery = (_options: {enabled: boolean}) => {};

// The alphabet: a tab of its own.
export const useIsScriptTabVisible = () => false;

// Challenges: a dot on the Profile tab, and a reward after signing in.
export const selectShowProfileTabAvatarDot = (_state: RootState) => false;
export const selectShouldShowRewardReveal = (_state: RootState) => false;
export const ChallengeRewardScreen = (_props: {isOpen: boolean; onContinue: () => void}) => null;

// The streak's own page: a link to it leads to the Learn tab, so its turn ends at once.
export const Streak = Unshown;
export const StreakShare = Unshown;

function Unshown({onClose}: {onClose: () => void} & Record<string, unknown>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(onClose, []);
  return null;
}
