import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticABTestingEventName, ScreenViewNames} from '@/config/analytics/vocabulary';
import {CIRCLE_VANTU, FLOATING_ELEMENT} from '@/images/animations';
import {ImageAssets} from '@/images/imageAssets';
import type {AuthRoutes} from '@/navigation/routeParams';
import {useWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';
import {isAppUniversal} from '@/store/edition';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {localStorage} from '@/store/localStorage';
import {selectLanguageState} from '@/store/slices/auth';
import {getIsAppInChina, getIsShowChinaTouModal} from '@/store/slices/localSettings';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {GhostButton} from '@/ui/buttons/GhostButton';
import {MainButton} from '@/ui/buttons/MainButton';
import {lazyScreen} from '@/ui/navigation/lazyScreen';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useIntroStartNavigation} from './useIntroStartNavigation';

const ChinaModal = lazyScreen(async () => (await import('./ChinaModal')).ChinaModal);

type Props = NativeStackScreenProps<AuthRoutes, 'onboarding'>;

/** The first screen of everybody who is not signed in. */
export function IntroScreen({navigation, route}: Props) {
  const text = useText();
  const styles = useIntroScreenStyles();
  const isAppInChina = useAppSelector(getIsAppInChina);
  const [isUserFirstInstalledApp] = useState(() => !localStorage.getString('user'));
  const [chinaPage, setChinaPage] = useState(0);
  const {handleLogin, onStartPressed} = useIntroStartNavigation({
    navigation,
    isUserFirstInstalledApp,
    onShowChinaTouModal: () => setChinaPage(1),
  });

  useIntroReports(isUserFirstInstalledApp);
  useRequestedLogin({navigation, route}, handleLogin);

  return (
    <VUSafeContainerView testID="IntroScreen" style={styles.container}>
      <View style={styles.top}>
        <ImageBase
          source={ImageAssets.ELLIPSE_INTRO}
          alt=""
          resizeMode="stretch"
          style={styles.ground}
        />
        <LottiePlayer source={FLOATING_ELEMENT} autoPlay loop style={styles.floating} />
        <View style={styles.content}>
          <VUText
            variant="heading.h3"
            style={styles.title}
            testID="IntroScreen.WelcomeTitle"
            accessibilityRole="header"
          >
            {text('txt_welcome_to')}
          </VUText>
          <ImageBase
            source={ImageAssets.NEW_VANTU_LOGO}
            alt="Vantu logo"
            testID="IntroScreen.VantuLogo"
            resizeMode="contain"
            style={styles.logo}
          />
          <LottiePlayer
            source={CIRCLE_VANTU}
            autoPlay
            loop
            testID="IntroScreen.VantuCharacterAnimation"
            style={styles.character}
          />
        </View>
      </View>
      <View style={styles.buttons}>
        <MainButton
          wide
          labelVariant="surface.secondary"
          testID="IntroScreen.StartButton"
          onPress={onStartPressed}
        >
          {text('btn_get_started')}
        </MainButton>
        {isAppInChina ? null : (
          <GhostButton
            wide
            variant="introScreen"
            testID="IntroScreen.haveAccountText"
            onPress={() => handleLogin(false)}
          >
            {text('btn_login_to_existing_account')}
          </GhostButton>
        )}
      </View>
      {isAppInChina ? (
        // The sign of its loading must not push the screen about.
        <View style={overlay.box}>
          <ChinaModal currentChinaTouModal={chinaPage} setCurrentChinaTouModal={setChinaPage} />
        </View>
      ) : null}
    </VUSafeContainerView>
  );
}

function useIntroScreenStyles() {
  const {common} = useTheme().colors;
  const {width, height} = useWindowSize();
  const {bottom} = useSafeAreaInsets();
  // A larger one would push the logo off a tablet.
  const characterSize = Math.min(width / 2, 280);
  return {
    container: {overflow: 'hidden', paddingBottom: isIOS ? spacing.lg : bottom + spacing.sm},
    top: {height: 450, flexShrink: 1, marginBottom: 'auto'},
    ground: {position: 'absolute', width: '100%', height: '100%'},
    floating: {position: 'absolute', width, height, marginTop: -height * 0.15},
    // Hangs over the lower edge of the ground.
    content: {
      position: 'absolute',
      bottom: -40,
      width: '100%',
      height: 400,
      alignItems: 'center',
      justifyContent: 'flex-end',
    },
    title: {color: common[700]},
    logo: {width: 176, height: 96, marginBottom: 60},
    character: {width: characterSize, height: characterSize},
    buttons: {minHeight: 100, paddingHorizontal: spacing.md, gap: spacing.xs},
  } as const;
}

function useIntroReports(isUserFirstInstalledApp: boolean): void {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();

  const leaveMounted = useEffectEvent(() => {
    const state = getState();
    leaveOnboardingBreadcrumb('Onboarding: IntroScreen mounted', {
      isUserFirstInstalledApp,
      isAppInChina: getIsAppInChina(state),
      isShowChinaTouModal: getIsShowChinaTouModal(state),
      ...selectLanguageState(state),
      isUniversalApp: isAppUniversal(),
    });
  });
  useEffect(() => {
    leaveMounted();
    dispatch(
      logEvent(AnalyticABTestingEventName.SCREEN_VIEW, {screen_name: ScreenViewNames.INTRO_SCREEN}),
    );
  }, [dispatch]);
}

/** Links ask for the auth screen in the route's parameters. Each request counts once. */
function useRequestedLogin(
  {navigation, route}: Props,
  handleLogin: (isSignUp: boolean) => void,
): void {
  const {isNavigateLogin, isNavigateSignUp} = route.params ?? {};
  const follow = useEffectEvent(() => {
    if (isNavigateLogin) {
      navigation.setParams({isNavigateLogin: false});
      handleLogin(false);
    } else if (isNavigateSignUp) {
      navigation.setParams({isNavigateSignUp: false});
      handleLogin(true);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request is a change of a parameter
  useEffect(() => follow(), [isNavigateLogin, isNavigateSignUp]);
}

// Only with a style of a sheet does the browser let taps through to what lies below.
const overlay = StyleSheet.create({
  box: {...StyleSheet.absoluteFill, pointerEvents: 'box-none'},
});
