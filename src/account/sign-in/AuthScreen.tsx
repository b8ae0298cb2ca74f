import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useEffectEvent, useState} from 'react';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticABTestingEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {LOGIN, SIGN_UP, StackScreen} from '@/navigation/routeNames';
import type {AuthRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {selectChoices} from '@/store/slices/storage';
import {clearError} from '@/store/slices/ui';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {leaveAuthScreenViewed} from '../auth/breadcrumbs';
import {type Credentials, EmailForm} from './EmailForm';
import {ProviderChoice} from './ProviderChoice';

/**
 * Creates an account or signs in to one. It never navigates on success: the app replaces all
 * signed-out screens as soon as the learner is known.
 */
export function AuthScreen({navigation, route}: NativeStackScreenProps<AuthRoutes, 'auth'>) {
  const dispatch = useAppDispatch();
  const mode = route.params?.mode ?? SIGN_UP;
  const isLogin = mode === LOGIN;
  const [isEmailForm, setEmailForm] = useState(false);
  const [isLinkSent, setLinkSent] = useState(false);
  const {name} = useAppSelector(selectChoices);
  const [credentials, setCredentials] = useState<Credentials>({name, email: '', password: ''});

  useEffect(() => {
    dispatch(userPreferenceActions.setIsMarketingEmailOn(false));
  }, [dispatch]);
  useViewReports(mode, !isEmailForm);

  useHardwareBackHandler(() => {
    navigation.goBack();
    dispatch(clearError());
  });

  if (!isEmailForm) {
    return (
      <ProviderChoice
        isLogin={isLogin}
        onEmailPress={() => setEmailForm(true)}
        onQuit={() => navigation.goBack()}
      />
    );
  }
  return (
    <EmailForm
      isLogin={isLogin}
      credentials={credentials}
      onChange={change => setCredentials({...credentials, ...change})}
      onBack={() => {
        setEmailForm(false);
        dispatch(clearError());
      }}
      onLoginPress={() => {
        // "This address is already in use" is what sent the learner here.
        dispatch(clearError());
        navigation.navigate(StackScreen.LOGIN_SIGN_UP_SCREEN, {mode: LOGIN});
      }}
      isLinkSent={isLinkSent}
      onLinkSent={() => setLinkSent(true)}
    />
  );
}

function useViewReports(mode: string, isProviderChoice: boolean): void {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();

  const report = useEffectEvent((isLogin: boolean) => {
    leaveAuthScreenViewed({
      mode: isLogin ? 'login' : 'signup',
      ...selectLanguageState(getState()),
    });
    leaveOnboardingBreadcrumb('Onboarding: AuthScreen mounted', {
      isLoginMode: isLogin,
      isUpgradedRegistration: isProviderChoice,
      mode,
    });
    if (isLogin) return;
    dispatch(
      logEvent(AnalyticABTestingEventName.SCREEN_VIEW, {
        screen_name: ScreenNames.SIGN_UP_VIEW_SCREEN,
      }),
    );
  });
  const isLogin = mode === LOGIN;
  useEffect(() => report(isLogin), [isLogin]);
}
