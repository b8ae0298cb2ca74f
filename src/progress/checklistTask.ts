import {queryClient} from '@/store/queryClient';
import type {AppThunk} from '@/store/rootReducer';
import {
  type OnboardingChecklistState,
  onboardingChecklistActions,
} from '@/store/slices/onboardingChecklist';

export const CHECKLIST_QUERY = ['onboardingChecklist'];

/**
 * Ticks off a newcomer's task on the device, also in the last answer of the backend, which the screens put
 * back in place whenever it changes.
 */
export const setTaskDone =
  (task: keyof OnboardingChecklistState, isDone: boolean): AppThunk =>
  dispatch => {
    dispatch(onboardingChecklistActions.updateOnboardingChecklist({[task]: isDone}));
    queryClient.setQueryData<object>(
      CHECKLIST_QUERY,
      cached => cached && {...cached, [task]: isDone},
    );
  };
