import {useEffect, useRef, useState} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {completeChecklistTask} from '@/motivation/completeChecklistTask';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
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
import {useText} from '@/ui/texts/useLabels';
import {
  getOnboardingChecklistItems,
  isChecklistOffered,
  isEveryTaskDone,
  STREAK_TASK_DAYS,
} from './checklist';
import {claimOnboardingChecklistReward, grantOnboardingChecklistStreakSaver} from './checklistSync';
import {useChecklistReports} from './useChecklistReports';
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
  const text = useText();
  const checklist = useAppSelector(selectOnboardingChecklist);
  const isActive = useAppSelector(state => selectOnboardingChecklistCreatedAt(state) > 0);
  const isOpened = useAppSelector(selectIsOnboardingChecklistOpened);
  const hasLearntWords = useAppSelector(profileProgressSelectors.selectHaveLearntSomeUnits);
  const [shown, setShown] = useState<'nothing' | 'list' | 'reward'>('nothing');
  // The reward counts as claimed once its crate opens, for the app may end on it.
  const isVisible = useAppSelector(selectIsOffered) || shown === 'reward';
  const [isCollecting, setCollecting] = useState(false);

  const fetched = useOnboardingChecklistQuery(isVisible || !isActive);
  useStreakTask(isActive);
  useChecklistReports(isActive, checklist, fetched);

  const items = getOnboardingChecklistItems(checklist, hasLearntWords, text);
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
      if (!isGranted) return;
      setShown('reward');
      dispatch(claimOnboardingChecklistReward());
    },
    onRewardContinue: () => setShown('nothing'),
  };
}

/** Ticks off the streak. A refused one waits for the next opening of the screen. */
function useStreakTask(isActive: boolean) {
  const dispatch = useAppDispatch();
  const isSdkReady = useIsSdkReady();
  const isReached = useCurrentStreak() >= STREAK_TASK_DAYS;
  const isDone = useAppSelector(state => selectOnboardingChecklist(state).streak3Days);
  const wasSent = useRef(false);
  useEffect(() => {
    if (!isActive || !isSdkReady || !isReached || isDone || wasSent.current) return;
    wasSent.current = true;
    dispatch(completeChecklistTask('streak3Days'));
  }, [isActive, isSdkReady, isReached, isDone, dispatch]);
}
