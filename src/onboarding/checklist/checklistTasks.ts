import {useEffect, useRef} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {completeChecklistTask} from '@/motivation/completeChecklistTask';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectOnboardingChecklistCreatedAt} from '@/store/slices/localSettings';
import {selectOnboardingChecklist} from '@/store/slices/onboardingChecklist';
import {OnboardingChecklistItemId} from './checklist';

const STREAK_TASK_DAYS = 3;

export const useIsOnboardingChecklistActive = (): boolean =>
  useAppSelector(selectOnboardingChecklistCreatedAt) > 0;

/** Ticks off tasks from a screen; where none is open, `completeChecklistTask` does. */
export function useUpdateOnboardingChecklist() {
  const dispatch = useAppDispatch();
  return {
    mutate(update: {[Task in OnboardingChecklistItemId]?: true}) {
      for (const task of Object.keys(update) as OnboardingChecklistItemId[]) {
        dispatch(completeChecklistTask(task));
      }
    },
  };
}

export function useCompleteUnitExamChecklist() {
  const {mutate} = useUpdateOnboardingChecklist();
  return {markUnitExamComplete: () => mutate({[OnboardingChecklistItemId.UNIT_EXAM]: true})};
}

/** Ticks off the streak. A refused one waits for the next opening of the screen. */
export function useCompleteStreakThreeDaysChecklist(): void {
  const {mutate} = useUpdateOnboardingChecklist();
  const isActive = useIsOnboardingChecklistActive();
  const isSdkReady = useIsSdkReady();
  const isReached = useCurrentStreak() >= STREAK_TASK_DAYS;
  const isDone = useAppSelector(selectOnboardingChecklist).streak3Days;
  const wasSent = useRef(false);
  useEffect(() => {
    if (!isActive || !isSdkReady || !isReached || isDone || wasSent.current) return;
    wasSent.current = true;
    mutate({[OnboardingChecklistItemId.STREAK_3_DAYS]: true});
  }, [isActive, isSdkReady, isReached, isDone, mutate]);
}
