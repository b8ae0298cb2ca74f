import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';
import {fieldSetter} from './fieldSetter';

type OfflineContentState = {
  /** Two-digit ids of the units whose content is on the device, in the order they came. */
  downloadedUnits: string[];
  downloadedReviewVocab: string[];
  isCharacterSoundsDownloaded: boolean;
  lastLessonType: string | null;
  localUnitsData: Record<string, unknown>;
  /** The units that the learner's organisation withholds, as it stores them; null means none. */
  restrictedUnits: unknown[] | null;
};

export const OFFLINE_CONTENT_INITIAL_STATE: OfflineContentState = {
  downloadedUnits: [],
  downloadedReviewVocab: [],
  isCharacterSoundsDownloaded: false,
  lastLessonType: null,
  localUnitsData: {},
  restrictedUnits: [],
};

const set = fieldSetter<OfflineContentState>();

const slice = createSlice({
  name: 'offlineContent',
  initialState: OFFLINE_CONTENT_INITIAL_STATE,
  reducers: {
    addDownloadedUnit(state, {payload: unit}: PayloadAction<string>) {
      if (!state.downloadedUnits.includes(unit)) {
        state.downloadedUnits.push(unit);
      }
    },
    removeDownloadedUnit(state, {payload: unit}: PayloadAction<string>) {
      if (state.downloadedUnits.includes(unit)) {
        state.downloadedUnits = state.downloadedUnits.filter(id => id !== unit);
      }
    },
    setDownloadedUnits: set('downloadedUnits'),
    removeDownloadedReviewVocab(state, {payload: unit}: PayloadAction<string>) {
      if (state.downloadedReviewVocab.includes(unit)) {
        state.downloadedReviewVocab = state.downloadedReviewVocab.filter(id => id !== unit);
      }
    },
    setDownloadedReviewVocab: set('downloadedReviewVocab'),
    setIsCharacterSoundsDownloaded: set('isCharacterSoundsDownloaded'),
    setLastLessonType: set('lastLessonType'),
    setRestrictedUnits: set('restrictedUnits'),
    replaceLocalUnits: set('localUnitsData'),
    resetUnitData(state) {
      state.localUnitsData = {};
    },
    resetOfflineContent: () => OFFLINE_CONTENT_INITIAL_STATE,
  },
});

export const offlineContentReducer = slice.reducer;
export const offlineContentActions = slice.actions;

export const offlineContentSelectors = {
  selectDownloadedUnits: (state: RootState) => state.offlineContent.downloadedUnits,
  selectDownloadedReviewVocab: (state: RootState) => state.offlineContent.downloadedReviewVocab,
  selectIsCharacterSoundsDownloaded: (state: RootState) =>
    state.offlineContent.isCharacterSoundsDownloaded,
  selectLastLessonType: (state: RootState) => state.offlineContent.lastLessonType,
  selectLocalUnitsData: (state: RootState) => state.offlineContent.localUnitsData,
  selectRestrictedUnits: (state: RootState) => state.offlineContent.restrictedUnits,
  selectOfflineContentState: (state: RootState) => state.offlineContent,
};
