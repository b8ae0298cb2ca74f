import {useEffect, useRef} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {retry} from '@/lib/retry';
import {syncUserIntentIfNeeded} from '@/onboarding/learnerIntent';
import {selectIsLanguageProgressSynced} from '@/progress/progressSyncKey';
import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import {syncUserProfile} from '@/progress/sync/syncUserProfile';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID, selectHasNoAccount, selectTargetLanguage} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {profileProgressActions, profileProgressSelectors} from '@/store/slices/profileProgress';
import {selectChoices} from '@/store/slices/storage';
import {uiSelectors} from '@/store/slices/ui';
import {saveWidgetDataIfNeeded} from '../widget/widgetData';

/**
 * After a failure of the backend, which may take its time to recover. The first pauses are short: whoever
 * has just signed in looks at a spinner meanwhile.
 */
const PAUSES_MS = [2_000, 3_000, 10_000, 60_000, 300_000];

/** Brings the learner's record from the backend once, and passes on what depends on it. */
export function ProfileListener() {
  useWidgetData();
  useInitialProfileSync();
  useMissingProgress();
  useGhostCrownsProgressResync();
  useIntentSync();
  return null;
}

function useWidgetData(): void {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(state => state.profile);
  const currentStreak = useAppSelector(state => state.currentStreak);
  const userPreference = useAppSelector(state => state.userPreference);
  const leaderBoard = useAppSelector(state => state.leaderBoard);
  const targetLanguage = useAppSelector(selectTargetLanguage);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the thunk reads what has changed
  useEffect(() => {
    dispatch(saveWidgetDataIfNeeded());
  }, [profile, currentStreak, userPreference, leaderBoard, targetLanguage, dispatch]);
}

function useInitialProfileSync(): void {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isAppInChina = useAppSelector(getIsAppInChina);
  const isSdkReady = useIsSdkReady();
  const synced = useRef({uid: '', isSynced: false});

  useEffect(() => {
    if (synced.current.uid !== uid) synced.current = {uid, isSynced: false};
    const learner = synced.current;
    const canSync = uid && targetLanguage && isInternetReachable && isSdkReady;
    if (learner.isSynced || !canSync) return;
    let isCancelled = false;
    const sync = async () => {
      if (isCancelled) return;
      try {
        await dispatch(syncUserProfile(targetLanguage, null));
        learner.isSynced = true;
      } catch (error) {
        BugTracker.notify(error);
        dispatch(profileProgressActions.setHydratingLanguageProgress(false));
        throw error;
      }
    };
    // Each failure has been reported.
    retry(sync, PAUSES_MS).catch(() => {});
    return () => {
      isCancelled = true;
    };
  }, [uid, targetLanguage, isInternetReachable, isSdkReady, dispatch]);

  // Lessons wait for the progress from the backend. Where none can come, the stored one has to do.
  const hasNoAccount = useAppSelector(selectHasNoAccount);
  const canProgressCome = isInternetReachable !== false && !isAppInChina && !hasNoAccount;
  useEffect(() => {
    if (!canProgressCome) dispatch(profileProgressActions.setHydratingLanguageProgress(false));
  }, [canProgressCome, dispatch]);
}

/** Progress that could not be read is asked for again: until it has come, the path shows none. */
function useMissingProgress(): void {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isActive = useAppSelector(uiSelectors.selectAppState) === 'active';
  const isSdkReady = useIsSdkReady();
  const hasFailed = useAppSelector(
    state =>
      !profileProgressSelectors.selectIsHydratingLanguageProgress(state) &&
      !selectIsLanguageProgressSynced(state),
  );
  const isMissing = !!uid && !!targetLanguage && !!isInternetReachable && isSdkReady && hasFailed;
  const pauses = useRef<number[]>([]);

  // Whoever comes back to the app does not have to wait.
  useEffect(() => {
    if (isActive) pauses.current = [0, ...PAUSES_MS];
  }, [isActive]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each course of each learner anew
  useEffect(() => {
    pauses.current = [...PAUSES_MS];
  }, [uid, targetLanguage]);

  useEffect(() => {
    const [pause] = pauses.current;
    if (!isMissing || !isActive || pause === undefined) return;
    const timer = setTimeout(() => {
      pauses.current.shift();
      dispatch(syncUserLanguageProgress(targetLanguage, null)).catch(BugTracker.notify);
    }, pause);
    return () => clearTimeout(timer);
  }, [isMissing, isActive, targetLanguage, dispatch]);
}

/** The flag decides in which form progress is fetched; what is stored in the other form is fetched anew. */
export function useGhostCrownsProgressResync(): void {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isHydrating = useAppSelector(profileProgressSelectors.selectIsHydratingLanguageProgress);
  const hasGroups = useAppSelector(
    state => profileProgressSelectors.selectEquivalentUnitGroups(state).length > 0,
  );
  const isEnabled = useFeatureFlag('ghostCrownsEnabled') === true;
  const lastKey = useRef<string | null>(null);

  useEffect(() => {
    if (!uid || !targetLanguage || !isInternetReachable || isHydrating) return;
    const key = `${uid}:${targetLanguage}`;
    if (isEnabled === hasGroups || key === lastKey.current) return;
    lastKey.current = key;
    dispatch(syncUserLanguageProgress(targetLanguage, null)).catch(BugTracker.notify);
  }, [uid, targetLanguage, isInternetReachable, isHydrating, hasGroups, isEnabled, dispatch]);
}

function useIntentSync(): void {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const choices = useAppSelector(selectChoices);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the thunk reads the choices
  useEffect(() => {
    if (uid && isInternetReachable) void dispatch(syncUserIntentIfNeeded());
  }, [uid, choices, isInternetReachable, dispatch]);
}
