import {wait} from '@/lib/wait';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectIsDownloadAll, selectPendingDownloadSize} from '@/store/selectors/downloads';
import {selectLanguageState} from '@/store/slices/auth';
import {downloadAllUnits, setUnits} from '@/store/slices/offlineMode';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {checkAvailableStorage} from './checkAvailableStorage';
import {buildStatusTable, selectFirstMissingUnit} from './courseUnits';
import {downloadUnit} from './downloadUnit';

/** Keeps a unit that fails at once from being asked for without a pause. */
const SHORTEST_GAP_MS = 2000;

/** Whether the whole course is wanted on the device and can be fetched. */
export const selectIsCourseDownloadOn = (state: RootState): boolean =>
  selectIsDownloadAll(state) && uiSelectors.selectIsInternetReachable(state) === true;

let isRunning = false;

/**
 * Brings the course to the device, one unit after the other, for as long as that is wanted and
 * possible. A unit that failed is still missing, so it is tried again before those behind it.
 */
export const downloadMissingUnits = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isRunning) return;
  isRunning = true;
  // Lessons bring units to the device, too, and another course has others. A unit that stays
  // "pending" would keep the course from ever being complete.
  const refreshTable = () => dispatch(setUnits(buildStatusTable(getState())));
  try {
    refreshTable();
    let earliest = 0;
    while (selectIsCourseDownloadOn(getState()) && selectFirstMissingUnit(getState())) {
      if (!(await checkAvailableStorage(selectPendingDownloadSize(getState())))) {
        dispatch(downloadAllUnits(false));
        dispatch(uiActions.setIsShowInsufficientStorageModal(true));
        return;
      }
      await dispatch(startNextDownload());
      await wait(Math.max(0, earliest - Date.now()));
      earliest = Date.now() + SHORTEST_GAP_MS;
    }
    refreshTable();
  } finally {
    isRunning = false;
  }
};

/** Looks again: much may have happened while the device was asked for its space. */
const startNextDownload = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const next = selectFirstMissingUnit(getState());
  const [isLearnerWaiting] = uiSelectors.selectUnitDownloadState(getState());
  if (!next || isLearnerWaiting || !selectIsCourseDownloadOn(getState())) return;
  const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
  await dispatch(downloadUnit(next.category, next.unit, nativeLanguage, targetLanguage));
};
