import {useState} from 'react';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {
  selectIsOnboardingChecklistOpened,
  selectIsOnboardingRewardClaimed,
  selectOnboardingChecklistCreatedAt,
  updateIsOnboardingChecklistOpened,
} from '@/store/slices/localSettings';
import {selectOnboardingChecklist} from '@/store/slices/onboardingChecklist';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {useLabels} from '@/ui/texts/useLabels';
import {
  checkItems,
  getOnboardingChecklistItems,
  isChecklistOffered,
  isEveryTaskDone,
} from './checklist';
import {useChecklistEvents, useTrackOnboardingChecklistUserProperties} from './checklistReports';
import {claimOnboardingChecklistReward, grantOnboardingChecklistStreakSaver} from './checklistSync';
import {
  useCompleteStreakThreeDaysChecklist,
  useIsOnboardingChecklistActive,
} from './checklistTasks';
import {useOnboardingChecklistQuery} from './useOnboardingChecklistQuery';

const selectIsOffered = (state: RootState) =>
  isChecklistOffered(
    {
      createdAt: selectOnboardingChecklistCreatedAt(state),
      isRewardClaimed: selectIsOnboardingRewardClaimed(state),
      isEveryTaskDone: isEveryTaskDone(selectOnboardingChecklist(state)),
    },
    Date.now(),
  );

/** What the first tasks show on the course path, and what the learner can do there. */
export function useOnboardingChecklistFloat() {
  const dispatch = useAppDispatch();
  const labels = useLabels();
  const checklist = useAppSelector(selectOnboardingChecklist);
  const isActive = useIsOnboardingChecklistActive();
  const isOpened = useAppSelector(selectIsOnboardingChecklistOpened);
  const hasLearntWords = useAppSelector(profileProgressSelectors.selectHaveLearntSomeUnits);
  const isVisible = useAppSelector(selectIsOffered);
  const [shown, setShown] = useState<'nothing' | 'list' | 'reward'>('nothing');
  const [isCollecting, setCollecting] = useState(false);

  const {data: fetched} = useOnboardingChecklistQuery({enabled: isVisible || !isActive});
  useCompleteStreakThreeDaysChecklist();
  useTrackOnboardingChecklistUserProperties();
  useChecklistEvents(fetched);

  const items = checkItems(getOnboardingChecklistItems(labels), checklist, hasLearntWords);
  return {
    isVisible,
    items,
    badgeText: `${items.filter(({completed}) => completed).length}/${items.length}`,
    isModalOpen: shown === 'list',
    isRewardScreenVisible: shown === 'reward',
    openModal() {
      if (!isOpened) {
        dispatch(logScreenViewEvent(ScreenNames.ONBOARDING_CHECKLIST));
        dispatch(updateIsOnboardingChecklistOpened(true));
      }
      setShown('list');
    },
    // The list also reports its end when the reward has taken its place.
    closeModal: () => setShown(now => (now === 'list' ? 'nothing' : now)),
    async claimReward() {
      if (isCollecting) return;
      setCollecting(true);
      dispatch(logEvent(AnalyticsEventName.CLAIM_REWARD, {reward_type: 'onboarding_checklist'}));
      const isGranted = await dispatch(grantOnboardingChecklistStreakSaver());
      setCollecting(false);
      if (isGranted) setShown('reward');
    },
    onRewardContinue() {
      setShown('nothing');
      dispatch(claimOnboardingChecklistReward());
    },
  };
}
