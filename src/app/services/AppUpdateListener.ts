import {useEffect, useRef} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchAllChinaGlobalAssets} from '@/content/china/globalAssets';
import {appVersion} from '@/platform/device/deviceInfo';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {selectIsUserLoggedIn, selectNativeLanguage} from '@/store/slices/auth';
import {getAppVersion, getIsAppInChina, updateAppVersion} from '@/store/slices/localSettings';
import {clearError, selectGlobalDownloadState} from '@/store/slices/ui';
import {fetchAllGlobalAssets} from '../global-assets/fetchGlobalAssets';

/** A new version knows new texts. Its number is kept only when they have come; else the next start tries again. */
export const handleAppUpdate =
  (version: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const failures = () => selectGlobalDownloadState(getState()).globalDownloadFailures;
    const failuresBefore = failures();
    try {
      const language = selectNativeLanguage(getState());
      await dispatch(
        getIsAppInChina(getState())
          ? fetchAllChinaGlobalAssets(language)
          : fetchAllGlobalAssets(language, false),
      );
      // Nobody has asked for them, so the next screen with room for an error has none to tell.
      if (failures() !== failuresBefore) dispatch(clearError());
      if (selectIsUserLoggedIn(getState())) {
        const {fetchFavoriteWords} = await import('@/review/favorites/favoriteWords');
        await dispatch(fetchFavoriteWords());
      }
      if (failures() === failuresBefore) dispatch(updateAppVersion(version));
    } catch (error) {
      BugTracker.notify(error);
    }
  };

export function AppUpdateListener() {
  const dispatch = useAppDispatch();
  const storedVersion = useAppSelector(getAppVersion);
  const isHandling = useRef(false);

  useEffect(() => {
    if (storedVersion === appVersion || isHandling.current) return;
    if (!storedVersion) {
      dispatch(updateAppVersion(appVersion));
      return;
    }
    isHandling.current = true;
    void dispatch(handleAppUpdate(appVersion)).finally(() => {
      isHandling.current = false;
    });
  }, [storedVersion, dispatch]);

  return null;
}
