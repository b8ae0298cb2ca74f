import {useEffect, useLayoutEffect} from 'react';
import {updateDeviceLocaleToNativeLanguage} from '@/account/deviceLanguage';
import {getCurrentWeekNumber} from '@/lib/dates';
import {rollOverWeekIfNeeded, updateWeekNumberAction} from '@/progress/week';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {
  selectCurrentUserData,
  selectNativeLanguageCode,
  selectTargetLanguage,
} from '@/store/slices/auth';
import {resetGlobalData} from '@/store/slices/global';
import {uiSelectors} from '@/store/slices/ui';
import {useHasCourses, useMissingLabels} from '../global-assets/useGlobalDownload';
import {AuthRoute} from '../navigators/AuthRoute';
import {LearnerHome} from './learnerHome';
import {SplashScreen} from './SplashScreen';

/** The app where most services can't be reached: content comes from a server of its own. */
export function AppContainerChina() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const hasCourses = useHasCourses();
  const {uid, isAnonymous, isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const nativeLanguage = useAppSelector(selectNativeLanguageCode);
  const appState = useAppSelector(uiSelectors.selectAppState);
  const isLearner = !!uid && !isAnonymous;

  // At a first start alone: the learner may choose another language, and each change drops all content.
  useLayoutEffect(() => {
    const before = selectNativeLanguageCode(store.getState());
    if (hasCourses && before) return;
    const deviceLanguage = dispatch(updateDeviceLocaleToNativeLanguage());
    if (deviceLanguage !== before) dispatch(resetGlobalData());
  }, [hasCourses, dispatch, store]);

  useMissingLabels();

  useEffect(() => {
    if (!isLearner) return;
    const targetLanguage = selectTargetLanguage(store.getState());
    void dispatch(updateWeekNumberAction(getCurrentWeekNumber(), targetLanguage));
  }, [isLearner, dispatch, store]);

  useEffect(() => {
    if (appState === 'active' && isLearner) void dispatch(rollOverWeekIfNeeded());
  }, [appState, isLearner, dispatch]);

  if (!nativeLanguage) return null;
  if (!hasCourses) return <SplashScreen isDataMissing />;
  return isUserLoggedIn ? <LearnerHome /> : <AuthRoute onSignIn={LearnerHome.preload} />;
}
