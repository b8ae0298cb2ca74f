import {createAction, createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {clearUserData, clearUserProfile} from '../learnerActions';

/** A word that the learner got wrong lately, as the progress service sends it. */
export type WeakVocabItem = {
  wordId: string;
  word?: string;
  transcript?: string;
  gloss?: string;
  mistakeCount?: number;
  [field: string]: unknown;
};

export type TermsToPracticeState = {
  /** Null while unknown: never fetched, or the last fetch failed. */
  items: WeakVocabItem[] | null;
  isLoading: boolean;
  isDotDismissed: boolean;
};

export const TERMS_TO_PRACTICE_INITIAL_STATE: TermsToPracticeState = {
  items: null,
  isLoading: false,
  isDotDismissed: false,
};

const slice = createSlice({
  name: 'termsToPractice',
  initialState: TERMS_TO_PRACTICE_INITIAL_STATE,
  reducers: {
    fetchStarted(state) {
      state.isLoading = true;
    },
    fetchSucceeded(state, {payload}: PayloadAction<{items: WeakVocabItem[]}>) {
      state.items = payload.items;
      state.isLoading = false;
    },
    fetchFailed(state) {
      state.items = null;
      state.isLoading = false;
    },
    cleared(state, {payload}: PayloadAction<{wordIds: string[]}>) {
      if (state.items?.some(({wordId}) => payload.wordIds.includes(wordId))) {
        state.items = state.items.filter(({wordId}) => !payload.wordIds.includes(wordId));
      }
    },
    dotDismissed(state) {
      state.isDotDismissed = true;
    },
    reset: () => TERMS_TO_PRACTICE_INITIAL_STATE,
  },
  extraReducers: on => {
    on.addCase(clearUserData, () => TERMS_TO_PRACTICE_INITIAL_STATE);
    on.addCase(clearUserProfile, () => TERMS_TO_PRACTICE_INITIAL_STATE);
  },
});

export const termsToPracticeReducer = slice.reducer;
export const termsToPracticeActions = slice.actions;
/** A lesson has changed which words are weak. Whoever keeps them reads them anew. */
export const termsToPracticeOutdated = createAction('termsToPractice/outdated');
