import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {CurriculumUnitId} from '@/lib/unitIds';
import type {RootState} from '../rootReducer';

export type CurriculumLevel = {id: string; labelKey: string; units: CurriculumUnitId[]};
export type Curriculum = {
  version: number;
  /** "fallback" marks the curriculum that is built into the app. */
  source: string;
  nativeLanguages: string[];
  updatedAt: string;
  levels: CurriculumLevel[];
};

type CurriculumState = {
  /** By curriculum key, "en_th". */
  curriculums: Record<string, Curriculum>;
  /** The level that the learner last chose, by curriculum key. */
  selectedLevelIds: Record<string, string>;
  error: unknown;
  isLoading: boolean;
};

export const buildCurriculumKey = (nativeLanguage: string, targetLanguage: string) =>
  `${nativeLanguage}_${targetLanguage}`;

export const createDefaultCurriculum = (): CurriculumState => ({
  curriculums: {},
  selectedLevelIds: {},
  error: null,
  isLoading: false,
});

export const CURRICULUM_INITIAL_STATE = createDefaultCurriculum();

const slice = createSlice({
  name: 'curriculum',
  initialState: CURRICULUM_INITIAL_STATE,
  reducers: {
    /** `languageCode` holds a curriculum key in spite of its name. */
    setCurriculum(state, {payload}: PayloadAction<{languageCode: string; curriculum: Curriculum}>) {
      state.curriculums[payload.languageCode] = payload.curriculum;
    },
    setSelectedLevelId(state, {payload}: PayloadAction<{languageKey: string; levelId: string}>) {
      state.selectedLevelIds[payload.languageKey] = payload.levelId;
    },
  },
});

export const curriculumReducer = slice.reducer;
export const curriculumActions = slice.actions;

export const curriculumSelectors = {
  selectCurriculum: (state: RootState, key: string): Curriculum | undefined =>
    state.curriculum.curriculums[key],
  selectCurriculums: (state: RootState) => state.curriculum.curriculums,
  selectSelectedLevelId: (state: RootState, key: string): string | undefined =>
    state.curriculum.selectedLevelIds[key],
};
