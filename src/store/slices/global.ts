import {createAction, createReducer} from '@reduxjs/toolkit';
import type {Labels} from '@/ui/texts/labels';
import {GLOBAL_REDUCER_ACTION} from '../actionTypes';
import {createFieldAction} from '../createFieldAction';
import {DEFAULT_LABELS} from '../defaults/defaultLabels';
import {type LabelFile, labelsFromFile} from '../defaults/shapeLabels';
import {omitFreeSttSpeakingCodes} from '../freeSttSpeakingCodes';
import type {RootState} from '../rootReducer';

/** One language as a course or as the learner's own; the content server may add fields. */
export type LanguageCourse = {
  lang?: string;
  langCode?: string;
  nativeLang?: string;
  indexLang?: string;
  name?: string;
  /** Locale for pronunciation assessment. */
  pa?: string;
  /** Locale for speech recognition. */
  stt?: string;
  hasWriting?: boolean;
  hasTranscript?: boolean;
  hasGoogle?: boolean;
  isSpacedLang?: boolean;
  rtlLanguage?: boolean;
  stopWords?: string[];
  [field: string]: unknown;
};
export type LanguageCourses = Record<string, LanguageCourse>;

export type DialogueHeader = {place?: string; formality?: boolean; [field: string]: unknown};

export type GlobalState = {
  firstStart: boolean;
  globalLabels: Labels;
  /** Whose texts these are; empty while they are the built-in ones. */
  labelLanguage: string;
  hasCultureNote: boolean;
  languageCourses: LanguageCourses;
  shapedDialogueHeaders: Record<string, DialogueHeader>;
};

export const GLOBAL_INITIAL_STATE: GlobalState = {
  firstStart: true,
  globalLabels: DEFAULT_LABELS,
  labelLanguage: '',
  hasCultureNote: false,
  languageCourses: {},
  shapedDialogueHeaders: {},
};

/** Reaches the reducer 150 ms later; until then dispatch's result, a function, takes it back. */
export const fetchedGlobalLabels = createAction<{
  content: LabelFile;
  language?: string;
  hash?: string;
  size?: number | null;
}>(GLOBAL_REDUCER_ACTION.FETCH_GLOBAL_LABELS);
/** Delayed like the labels. */
export const fetchedLanguageCourses = createAction<LanguageCourses | undefined>(
  GLOBAL_REDUCER_ACTION.FETCH_LANGUAGE_COURSES,
);
export const fetchedDialogueHeaders = createAction<Record<string, DialogueHeader>>(
  GLOBAL_REDUCER_ACTION.FETCH_DIALOGUE_HEADERS,
);
export const resetGlobalData = createAction(GLOBAL_REDUCER_ACTION.RESET_GLOBAL_DATA);
export const openAppFirstTime = createAction(GLOBAL_REDUCER_ACTION.OPEN_APP_FIRST_TIME);
export const checkCultureNote = createFieldAction<boolean>()(
  GLOBAL_REDUCER_ACTION.CHECK_CULTURE_NOTE,
  'hasCultureNote',
);

export const globalReducer = createReducer(GLOBAL_INITIAL_STATE, on => {
  on.addCase(fetchedGlobalLabels, (state, {payload}) => {
    const labels = labelsFromFile(payload?.content, state.globalLabels);
    if (labels === state.globalLabels) return;
    state.globalLabels = labels;
    state.labelLanguage = payload.language ?? '';
  });
  on.addCase(resetGlobalData, state => {
    state.globalLabels = DEFAULT_LABELS;
    state.labelLanguage = '';
  });
  on.addCase(openAppFirstTime, state => {
    state.firstStart = false;
  });
  on.addCase(fetchedLanguageCourses, (state, {payload}) => {
    state.languageCourses = omitFreeSttSpeakingCodes(payload);
  });
  on.addCase(checkCultureNote, (state, {hasCultureNote}) => {
    state.hasCultureNote = hasCultureNote;
  });
  on.addCase(fetchedDialogueHeaders, (state, {payload}) => {
    state.shapedDialogueHeaders = payload;
  });
});

export const getGlobalState = (state: RootState) => state.global;
export const selectLanguageCourses = (state: RootState) => state.global.languageCourses;
export const selectGlobalLabels = (state: RootState) => state.global.globalLabels;
export const selectLabelLanguage = (state: RootState) => state.global.labelLanguage;
export const selectDialogueHeaders = (state: RootState) => state.global.shapedDialogueHeaders;
export const selectIsFirstStart = (state: RootState) => state.global.firstStart;
