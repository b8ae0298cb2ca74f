import {useEffect} from 'react';
import {fetchMissingLabels} from '@/content/globalLabels';
import {DEFAULT_LANGUAGE_CODE} from '@/lib/appConstants';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectCurrentUserData, selectNativeLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {selectGlobalDownloadState, uiActions, uiSelectors} from '@/store/slices/ui';
import {fetchAllGlobalAssets} from './fetchGlobalAssets';

/** How many times a run of the app tries its first download. */
export const DownloadThreshold = 3;
/** Texts that were fetched take a moment to reach the store. */
const DELIVERY_MS = 250;

/** Fetches what the app can't start without, while there is no list of courses. */
export function useGlobalDownload(): void {
  const dispatch = useAppDispatch();
  const hasCourses = useHasCourses();
  const nativeLanguage = useAppSelector(selectNativeLanguage);
  const {globalContentDownloaded, globalContentDownloading, globalDownloadFailures} =
    useAppSelector(selectGlobalDownloadState);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every failure is followed by the next attempt
  useEffect(() => {
    if (hasCourses || globalContentDownloading || globalContentDownloaded || !nativeLanguage)
      return;
    if (globalDownloadFailures >= DownloadThreshold) return;
    dispatch(uiActions.globalDownloadsStart());
    void dispatch(fetchAllGlobalAssets(nativeLanguage, false));
  }, [globalContentDownloading, globalDownloadFailures, nativeLanguage, dispatch]);

  useMissingLabels();
}

/** The list may have come without the texts, or the last run may have ended before those of a new language came. */
export function useMissingLabels(): void {
  const dispatch = useAppDispatch();
  const hasCourses = useHasCourses();
  const {globalContentDownloading} = useAppSelector(selectGlobalDownloadState);
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  useEffect(() => {
    if (!hasCourses || globalContentDownloading || isOffline) return;
    const timer = setTimeout(() => dispatch(fetchMissingLabels()), DELIVERY_MS);
    return () => clearTimeout(timer);
  }, [hasCourses, globalContentDownloading, isOffline, dispatch]);
}

/** A learner whose own language is not offered, or no longer, goes on in English. */
export function useNativeLanguageRemovalRefetch(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const courses = useAppSelector(selectLanguageCourses);
  const nativeLanguage = useAppSelector(selectNativeLanguage);
  const {uid, isAnonymous} = useAppSelector(selectCurrentUserData);

  useEffect(() => {
    const isOffered = Object.keys(courses).length === 0 || nativeLanguage in courses;
    // English is where this ends, whatever the list says.
    if (isOffered || nativeLanguage === DEFAULT_LANGUAGE_CODE) return;
    if (!uid || isAnonymous) return;
    if (selectGlobalDownloadState(store.getState()).globalContentDownloading) return;
    dispatch(uiActions.globalDownloadsStart());
    void dispatch(fetchAllGlobalAssets(DEFAULT_LANGUAGE_CODE));
  }, [courses, nativeLanguage, uid, isAnonymous, dispatch, store]);
}

export const useHasCourses = (): boolean =>
  useAppSelector(state => Object.keys(selectLanguageCourses(state)).length > 0);
