import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {clearUserData, clearUserProfile} from '../learnerActions';
import type {RootState} from '../rootReducer';

/** True for each task that is done. */
export type OnboardingChecklistState = {
  firstLesson: boolean;
  learn8Words: boolean;
  flashcards: boolean;
  saveFavorite: boolean;
  streak3Days: boolean;
  unitExam: boolean;
};

export const ONBOARDING_CHECKLIST_INITIAL_STATE: OnboardingChecklistState = {
  firstLesson: false,
  learn8Words: false,
  flashcards: false,
  saveFavorite: false,
  streak3Days: false,
  unitExam: false,
};

const slice = createSlice({
  name: 'onboardingChecklist',
  initialState: ONBOARDING_CHECKLIST_INITIAL_STATE,
  reducers: {
    setOnboardingChecklist: (_state, {payload}: PayloadAction<OnboardingChecklistState>) => payload,
    updateOnboardingChecklist(state, {payload}: PayloadAction<Partial<OnboardingChecklistState>>) {
      Object.assign(state, payload);
    },
  },
  extraReducers: on => {
    on.addCase(clearUserData, () => ONBOARDING_CHECKLIST_INITIAL_STATE);
    on.addCase(clearUserProfile, () => ONBOARDING_CHECKLIST_INITIAL_STATE);
  },
});

export const onboardingChecklistReducer = slice.reducer;
export const onboardingChecklistActions = slice.actions;
export const selectOnboardingChecklist = (state: RootState) => state.onboardingChecklist;
