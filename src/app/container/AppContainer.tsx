import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {updateRemoteUserInfo} from '@/config/analytics/deviceDetails';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {selectOnboardingHoldPledgeEnabled} from '@/config/remote/selectors';
import {getCurrentWeekNumber} from '@/lib/dates';
import {loadWhileWanted} from '@/lib/loadWhileWanted';
import {navigationRef} from '@/navigation/navigationRef';
import {MainTabBarScreen, StackScreen} from '@/navigation/routeNames';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
import {rollOverWeekIfNeeded, updateWeekNumberAction} from '@/progress/week';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {getAppLanguage, isScreenshotsApp} from '@/store/edition';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectCurrentUserData, selectCurrentUserID, selectLanguageState} from '@/store/slices/auth';
import {updateRemoteConfig} from '@/store/slices/configs';
import {
  selectIsReopenApp,
  selectIsShowWelcomeModal,
  selectIsTargetLanguageExists,
  updateIsReopenApp,
} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {
  useGlobalDownload,
  useHasCourses,
  useNativeLanguageRemovalRefetch,
} from '../global-assets/useGlobalDownload';
import {AuthRoute} from '../navigators/AuthRoute';
import {selectIsCourseUnknown} from './isCourseUnknown';
import {LearnerHome} from './learnerHome';
import {SplashScreen} from './SplashScreen';

const AccountWait = lazyScreen(async () => (await import('./AccountWait')).AccountWait);

/** The splash screen until there are courses, then home, or the way to an account. */
export function AppContainer() {
  const hasCourses = useHasCourses();
  const {isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const isTargetLanguageExists = useAppSelector(selectIsTargetLanguageExists);
  const isCourseUnknown = useAppSelector(selectIsCourseUnknown);

  useReopenedApp();
  useLearnerProperties();
  useGlobalDownload();
  useNativeLanguageRemovalRefetch();
  useLearnerOnBackend();
  useReviewRequest();
  useScreenshotsConfig();

  if (!hasCourses) return <SplashScreen />;
  if (!isUserLoggedIn) return <AuthRoute onSignIn={LearnerHome.preload} />;
  if (isCourseUnknown) return <AccountWait />;
  return <LearnerHome hasModals={isTargetLanguageExists} />;
}

/** The uid of a learner with an account, or "". */
const useLearnerId = () => {
  const {uid, isAnonymous} = useAppSelector(selectCurrentUserData);
  return isAnonymous ? '' : uid;
};

function useReopenedApp(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const appState = useAppSelector(uiSelectors.selectAppState);
  const learnerId = useLearnerId();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the app state counts
  useEffect(() => {
    if (appState !== 'active') return;
    const state = store.getState();
    if (!selectIsShowWelcomeModal(state) && !selectIsReopenApp(state)) {
      dispatch(updateIsReopenApp(true));
    }
    if (learnerId) void dispatch(rollOverWeekIfNeeded());
  }, [appState]);
}

function useLearnerProperties(): void {
  const {uid} = useAppSelector(selectCurrentUserData);
  const hasPledge = useAppSelector(selectOnboardingHoldPledgeEnabled);
  const currentStreak = useCurrentStreak();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each learner gets the properties
  useEffect(() => {
    updateUserProperties({
      '2606_hold_pledge_variant': hasPledge ? 'variant' : 'control',
      app_id: getAppLanguage(),
    });
  }, [uid, hasPledge]);

  useEffect(() => {
    updateUserProperties({current_streak: currentStreak});
  }, [currentStreak]);
}

/** Once the learner's document is there, it gets the device and the week. */
function useLearnerOnBackend(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const learnerId = useLearnerId();

  useEffect(() => {
    if (!learnerId) return;
    const weekNumber = getCurrentWeekNumber();
    const update = async () => {
      const account = await loadWhileWanted(
        () => import('@/account/auth/userDocument'),
        () => selectCurrentUserID(store.getState()) === learnerId,
      );
      if (!account || !(await dispatch(account.waitForUserDocument()))) return;
      const {nativeLanguage, targetLanguage} = selectLanguageState(store.getState());
      void updateRemoteUserInfo(nativeLanguage);
      void dispatch(updateWeekNumberAction(weekNumber, targetLanguage));
    };
    update().catch(BugTracker.notify);
  }, [learnerId, dispatch, store]);
}

/** The end of the course path asks for the review tab. */
function useReviewRequest(): void {
  const dispatch = useAppDispatch();
  const isNavigateReview = useAppSelector(uiSelectors.selectIsNavigateReview);

  useEffect(() => {
    if (!isNavigateReview) return;
    navigationRef.navigate(StackScreen.HOME_SCREEN, {screen: MainTabBarScreen.REVIEW_SCREEN});
    dispatch(uiActions.setIsNavigateReview(false));
  }, [isNavigateReview, dispatch]);
}

/** Pictures for the app stores show the built-in configuration. */
function useScreenshotsConfig(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (isScreenshotsApp()) dispatch(updateRemoteConfig(REMOTE_CONFIG_DEFAULTS));
  }, [dispatch]);
}
