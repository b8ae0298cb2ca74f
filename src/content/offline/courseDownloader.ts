import type {AppDispatch, RootState} from '@/store/rootReducer';
import {
  selectAllUnitsState,
  selectIsDownloadAll,
  selectPendingDownloadSize,
} from '@/store/selectors/downloads';
import {selectLanguageState, selectTargetLanguage} from '@/store/slices/auth';
import {downloadAllUnits} from '@/store/slices/offlineMode';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {checkAvailableStorage} from './checkAvailableStorage';
import {selectFirstMissingUnit} from './courseUnits';
import {downloadScriptForOffline} from './downloadScriptForOffline';
import {downloadUnit} from './downloadUnit';

/** Keeps a unit that fails at once from being asked for without a pause. */
const SHORTEST_GAP_MS = 2000;

/** The unit whose download is running, "normal 07"; undefined when there is none. */
function selectDownloading(state: RootState): string | undefined {
  for (const [category, units] of Object.entries(selectAllUnitsState(state))) {
    const entry = Object.entries(units).find(([, {status}]) => status === 'downloading');
    if (entry) return `${category} ${entry[0]}`;
  }
  return undefined;
}

const isOn = (state: RootState) =>
  selectIsDownloadAll(state) && uiSelectors.selectIsInternetReachable(state) === true;

/**
 * Brings the whole course to the device, one unit after the other, for as long as the learner wants
 * it and the internet can be reached. Call `check` after every change of the state.
 */
export function createCourseDownloader(store: {getState: () => RootState; dispatch: AppDispatch}) {
  const {getState, dispatch} = store;
  let wasOn = false;
  let lastSeen: string | undefined;
  let lastStart = 0;
  let isStarting = false;

  /** Starts the download of the first missing unit, unless one is running. */
  async function startNextDownload(): Promise<void> {
    if (isStarting || selectDownloading(getState()) || !selectFirstMissingUnit(getState())) return;
    isStarting = true;
    try {
      const hasSpace = await checkAvailableStorage(selectPendingDownloadSize(getState()));
      if (!hasSpace) {
        dispatch(downloadAllUnits(false));
        dispatch(uiActions.setIsShowInsufficientStorageModal(true));
        return;
      }
      // Much may have happened while the device was asked for its space.
      const next = selectFirstMissingUnit(getState());
      if (!next || !isOn(getState()) || selectDownloading(getState())) return;
      const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
      void dispatch(downloadUnit(next.category, next.unit, nativeLanguage, targetLanguage));
    } finally {
      isStarting = false;
    }
  }

  function goOn(): void {
    if (!isOn(getState()) || !selectFirstMissingUnit(getState())) return;
    lastStart = Date.now();
    void startNextDownload();
  }

  return {
    check(): void {
      const state = getState();
      const isOnNow = isOn(state);
      if (isOnNow && !wasOn) {
        void startNextDownload();
        void dispatch(downloadScriptForOffline(selectTargetLanguage(state)));
      }
      wasOn = isOnNow;

      const downloading = selectIsDownloadAll(state) ? selectDownloading(state) : undefined;
      const hasEnded = lastSeen !== undefined && downloading === undefined;
      lastSeen = downloading;
      if (!hasEnded || !isOnNow) return;
      const rest = lastStart + SHORTEST_GAP_MS - Date.now();
      if (rest > 0) setTimeout(goOn, rest);
      else goOn();
    },
  };
}
