import {BugTracker} from '@/backend/errors/bugTracker';
import {backendFor} from '@/progress/backendWrite';
import {setTaskDone} from '@/progress/checklistTask';
import type {AppThunk} from '@/store/rootReducer';
import {selectOnboardingChecklistCreatedAt} from '@/store/slices/localSettings';
import {
  type OnboardingChecklistState,
  selectOnboardingChecklist,
} from '@/store/slices/onboardingChecklist';

/** Ticks off a task of a new learner, until the backend refuses it. */
export const completeChecklistTask =
  (task: keyof OnboardingChecklistState): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const client = backendFor(state);
    const hasChecklist = selectOnboardingChecklistCreatedAt(state) > 0;
    if (!client || !hasChecklist || selectOnboardingChecklist(state)[task]) return;
    dispatch(setTaskDone(task, true));
    client.profile.updateOnboardingChecklist({[task]: true}).catch(error => {
      console.warn(`Error updating ${task} onboarding checklist:`, error);
      BugTracker.notify(error);
      dispatch(setTaskDone(task, false));
    });
  };
