import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {startSpan} from '@/backend/performanceSpans';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {courseSelectedRoute} from '@/navigation/courseSelectedRoute';
import {COURSE_SELECTOR_SCREEN, LOGIN, SIGN_UP, StackScreen} from '@/navigation/routeNames';
import type {AuthRoutes} from '@/navigation/routeParams';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {isAppUniversal} from '@/store/edition';
import {useAppStore} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {getIsAppInChina, getIsShowChinaTouModal} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';

type IntroNavigation = {
  navigate: <Name extends keyof AuthRoutes>(name: Name, params: AuthRoutes[Name]) => void;
};

type Start = {
  isAppInChina: boolean;
  isConsentPending: boolean;
  isFirstInstall: boolean;
  isUniversal: boolean;
};

/** Where "Get started!" leads. */
export function chooseStart({
  isAppInChina,
  isConsentPending,
  isFirstInstall,
  isUniversal,
}: Start): 'consent' | 'courses' | 'tutorial' | 'signUp' {
  if (isAppInChina) return isConsentPending ? 'consent' : 'courses';
  // Whoever has had an account here knows the way.
  if (!isFirstInstall) return 'signUp';
  return isUniversal ? 'courses' : 'tutorial';
}

/** The ways on from the first screen. */
export function useIntroStartNavigation({
  navigation,
  isUserFirstInstalledApp,
  onShowChinaTouModal,
}: {
  navigation: IntroNavigation;
  isUserFirstInstalledApp: boolean;
  onShowChinaTouModal: () => void;
}) {
  const {getState} = useAppStore();

  const handleLogin = (isSignUp = false) => {
    leaveOnboardingBreadcrumb(
      `Onboarding: IntroScreen ${isSignUp ? 'Sign up' : 'Login'} pressed`,
      selectLanguageState(getState()),
    );
    navigation.navigate(StackScreen.LOGIN_SIGN_UP_SCREEN, {mode: isSignUp ? SIGN_UP : LOGIN});
  };

  const onStartPressed = () => {
    const state = getState();
    const isAppInChina = getIsAppInChina(state);
    const isConsentPending = getIsShowChinaTouModal(state);
    const isUniversal = isAppUniversal();
    leaveOnboardingBreadcrumb('Onboarding: IntroScreen Get Started pressed', {
      isAppInChina,
      isAppsFlyerInitialized: uiSelectors.selectIsAppsFlyerInitialized(state),
      isShowChinaTouModal: isConsentPending,
      isUserFirstInstalledApp,
      ...selectLanguageState(state),
      isUniversalApp: isUniversal,
    });
    const endSpan = startSpan(`Navigation-${VANTU_SCREENS.IntroScreen}.GetStartedButton`);
    try {
      const start = chooseStart({
        isAppInChina,
        isConsentPending,
        isFirstInstall: isUserFirstInstalledApp,
        isUniversal,
      });
      if (start === 'consent') onShowChinaTouModal();
      else if (start === 'signUp') handleLogin(true);
      else if (start === 'courses') {
        navigation.navigate(COURSE_SELECTOR_SCREEN, {
          screen: COURSE_SELECTOR_SCREEN,
          params: {source_screen: ScreenNames.ONBOARDING_SCREEN},
        });
      } else {
        const {screen, params} = courseSelectedRoute('01');
        navigation.navigate(screen, params);
      }
    } finally {
      endSpan();
    }
  };

  return {handleLogin, onStartPressed};
}
