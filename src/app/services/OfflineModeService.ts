import {useEffect} from 'react';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {
  buildStatusTable,
  selectCourseUnits,
  selectMissingUnits,
} from '@/content/offline/courseUnits';
import {
  downloadMissingUnits,
  selectIsCourseDownloadOn,
} from '@/content/offline/downloadMissingUnits';
import {isDeepEqual} from '@/lib/isDeepEqual';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {
  selectCompletedDownloadSize,
  selectIsDownloadCompleted,
  selectIsDownloadCompletedEventPending,
} from '@/store/selectors/downloads';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {selectTargetLanguage} from '@/store/slices/auth';
import {setUnits, updateDownloadCompletedEventPending} from '@/store/slices/offlineMode';
import {uiSelectors} from '@/store/slices/ui';
import {downloadScriptForOffline} from './downloadScriptForOffline';
import {flushOfflineQueues} from './flushOfflineQueues';

/**
 * Brings whole courses to the device, and sends what waited for the internet when that is back. All of
 * it runs while the app does; a task in the background would only wake the phone.
 */
export function OfflineModeService() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isDownloadOn = useAppSelector(selectIsCourseDownloadOn);
  const isUnitMissing = useAppSelector(state => selectMissingUnits(state).length > 0);
  const isJustCompleted = useAppSelector(
    state =>
      selectIsDownloadCompletedEventPending(state) &&
      selectIsDownloadCompleted(state) &&
      !isUnitMissing,
  );

  const courseUnits = useAppSelector(selectCourseUnits, isDeepEqual);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another course has other units
  useEffect(() => {
    store.dispatch(setUnits(buildStatusTable(store.getState())));
  }, [courseUnits, store]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: units also go missing later, when newer content was found for them
  useEffect(() => {
    if (isDownloadOn) void dispatch(downloadMissingUnits());
  }, [isDownloadOn, isUnitMissing, dispatch]);

  useEffect(() => {
    if (!isDownloadOn) return;
    void dispatch(downloadScriptForOffline(selectTargetLanguage(store.getState())));
  }, [isDownloadOn, dispatch, store]);

  useEffect(() => {
    if (isJustCompleted) dispatch(reportCompletion());
  }, [isJustCompleted, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of the connection counts
  useEffect(() => {
    void dispatch(flushOfflineQueues());
  }, [isReachable, dispatch]);

  return null;
}

const reportCompletion = (): AppThunk => (dispatch, getState) => {
  const {langCode = ''} = selectTargetLanguageData(getState());
  dispatch(
    logEvent('finish_download_content', {
      download_size_mb: `${selectCompletedDownloadSize(getState())}MB`,
      source: 'settings',
      target_language_iso: langCode,
    }),
  );
  updateUserProperties({enable_offline_learning: true, target_language_downloaded: langCode});
  dispatch(updateDownloadCompletedEventPending(false));
};
