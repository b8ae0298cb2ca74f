import {wait} from '@/lib/wait';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectIsDownloadAll, selectPendingDownloadSize} from '@/store/selectors/downloads';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {downloadAllUnits, setUnits} from '@/store/slices/offlineMode';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {checkAvailableStorage} from './checkAvailableStorage';
import {buildStatusTable, type CourseUnit, selectMissingUnits} from './courseUnits';
import {downloadUnit} from './downloadUnit';

/** From the beginning of one download to that of the next. */
const SHORTEST_GAP_MS = 2000;
/** A unit that failed rests; each further time for twice as long. */
const FIRST_REST_MS = 5000;
const LONGEST_REST_MS = 300_000;

/** Whether the whole course is wanted on the device and can be fetched, which it can't in China. */
export const selectIsCourseDownloadOn = (state: RootState): boolean =>
  selectIsDownloadAll(state) &&
  !getIsAppInChina(state) &&
  uiSelectors.selectIsInternetReachable(state) === true;

let isRunning = false;

/**
 * Brings the course to the device, one unit after the other, for as long as that is wanted and
 * possible. Units that could not be fetched go behind the others, and are tried ever more rarely: one
 * missing file must not keep the rest of the course away.
 */
export const downloadMissingUnits = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isRunning) return;
  isRunning = true;
  // Lessons bring units to the device, too, and another course has others. A unit that stays
  // "pending" would keep the course from ever being complete.
  const refreshTable = () => dispatch(setUnits(buildStatusTable(getState())));
  const rests = new Map<string, {length: number; end: number}>();

  function pickNext(): CourseUnit | undefined {
    const [isLearnerWaiting] = uiSelectors.selectUnitDownloadState(getState());
    if (isLearnerWaiting || !selectIsCourseDownloadOn(getState())) return undefined;
    const units = selectMissingUnits(getState());
    const restOf = (unit: CourseUnit) => rests.get(keyOf(unit));
    return (
      units.find(unit => !restOf(unit)) ??
      units.find(unit => (restOf(unit)?.end ?? 0) <= Date.now())
    );
  }

  async function download(next: CourseUnit) {
    if (await dispatch(downloadUnit(next))) return;
    const length = Math.min(
      (rests.get(keyOf(next))?.length ?? FIRST_REST_MS / 2) * 2,
      LONGEST_REST_MS,
    );
    rests.set(keyOf(next), {length, end: Date.now() + length});
  }

  /** False when the device has no room for it. */
  async function startNextDownload(): Promise<boolean> {
    if (pickNext() && !(await checkAvailableStorage(selectPendingDownloadSize(getState())))) {
      dispatch(downloadAllUnits(false));
      dispatch(uiActions.setIsShowInsufficientStorageModal(true));
      return false;
    }
    // Much may have happened while the device was asked for its space.
    const next = pickNext();
    if (next) await download(next);
    return true;
  }

  try {
    refreshTable();
    while (selectIsCourseDownloadOn(getState()) && selectMissingUnits(getState()).length > 0) {
      const gap = wait(SHORTEST_GAP_MS);
      if (!(await startNextDownload())) return;
      await gap;
    }
    refreshTable();
  } finally {
    isRunning = false;
  }
};

const keyOf = ({category, unit}: CourseUnit) => `${category} ${unit}`;
