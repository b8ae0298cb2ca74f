import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

/** The learner's arm in the experiment with a dated learning plan, and the day they first saw it. */
export type DatedPlan2636State = {arm?: 'variant' | 'control'; firstRevealDay?: string};

export const DATED_PLAN_2636_INITIAL_STATE: DatedPlan2636State = {};

const slice = createSlice({
  name: 'datedPlan2636',
  initialState: DATED_PLAN_2636_INITIAL_STATE,
  reducers: {
    /** The first recording wins. */
    datedPlanRevealRecorded(state, {payload}: PayloadAction<Required<DatedPlan2636State>>) {
      state.arm ??= payload.arm;
      state.firstRevealDay ??= payload.firstRevealDay;
    },
  },
});

export const datedPlan2636Reducer = slice.reducer;
export const {datedPlanRevealRecorded} = slice.actions;
