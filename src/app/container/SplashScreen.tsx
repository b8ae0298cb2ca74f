import {useEffect, useLayoutEffect, useRef, useState} from 'react';
import {updateDeviceLocaleToNativeLanguage} from '@/account/deviceLanguage';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {fetchAllChinaGlobalAssets} from '@/content/china/globalAssets';
import {VANTU_JUMP} from '@/images/animations';
import {ImageAssets} from '@/images/imageAssets';
import {AVAILABLE_LOCALES, THAI_LANGUAGE_CODE} from '@/lib/appConstants';
import {useOnMount} from '@/lib/useOnMount';
import {preferredLocales} from '@/platform/device/locale';
import {useWindowSize} from '@/platform/device/windowSize';
import {saveUserLastTargetLanguage} from '@/progress/languages';
import {getAppLanguage, isAppUniversal} from '@/store/edition';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {
  selectCurrentUserID,
  selectLanguageState,
  selectNativeLanguageCode,
  selectTargetLanguage,
} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {clearError, selectGlobalDownloadState, uiActions, uiSelectors} from '@/store/slices/ui';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {ProgressBar} from '@/ui/feedback/ProgressBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {appBoldFontFamily, appFontFamily} from '@/ui/theme/olderLayout';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';
import {DownloadThreshold} from '../global-assets/useGlobalDownload';

const CHINA_DOWNLOAD_DELAY_MS = 200;

/** Shown until the app has its first texts and the list of courses. */
export function SplashScreen({isDataMissing = true}: {isDataMissing?: boolean}) {
  const {common} = useTheme().colors;
  const {height} = useWindowSize();
  const isAppInChina = useAppSelector(getIsAppInChina);
  const {globalDownloadFailures} = useAppSelector(selectGlobalDownloadState);
  const hasFailed = globalDownloadFailures === DownloadThreshold;

  useFirstBreadcrumbs(isDataMissing);
  useFirstLanguages();
  const percentage = useChinaDownload(isDataMissing);
  useSilentErrors();

  return (
    <VUSafeContainerView
      testID="SplashScene"
      backgroundColor={common[50]}
      style={{alignItems: 'center', justifyContent: 'center', gap: spacing.md}}
    >
      <LottiePlayer source={VANTU_JUMP} autoPlay loop style={{height: height / 2}} />
      <ImageBase
        source={ImageAssets.LOGO}
        alt="Vantu app logo"
        resizeMode="contain"
        style={{width: 180, height: 60}}
      />
      {hasFailed ? (
        <>
          <VUPlainText customStyle={{fontFamily: appBoldFontFamily, textAlign: 'center'}}>
            Download Failed
          </VUPlainText>
          <VUPlainText customStyle={{fontFamily: appFontFamily, textAlign: 'center'}}>
            Please Check Your Connection
          </VUPlainText>
        </>
      ) : null}
      {isAppInChina ? (
        <>
          <ProgressBar completedPercentage={percentage} customMainContainerStyle={{width: '70%'}} />
          <VUPlainText>{`Downloading ${percentage}%`}</VUPlainText>
        </>
      ) : null}
    </VUSafeContainerView>
  );
}

function useFirstBreadcrumbs(isDataMissing: boolean): void {
  const store = useAppStore();
  const {globalDownloadFailures} = useAppSelector(selectGlobalDownloadState);

  useOnMount(() => {
    const state = store.getState();
    leaveOnboardingBreadcrumb('Onboarding: SplashScreen mounted', {
      isDataMissing,
      isAppInChina: getIsAppInChina(state),
      ...selectLanguageState(state),
      hasUid: !!selectCurrentUserID(state),
    });
  });

  useEffect(() => {
    if (globalDownloadFailures !== DownloadThreshold) return;
    leaveOnboardingBreadcrumb(
      'Onboarding: SplashScreen download error shown',
      {globalDownloadFailures},
      'state',
    );
  }, [globalDownloadFailures]);
}

/** The language that a single-language edition starts with. */
function firstTargetLanguage(appLanguage: string, deviceLanguage: string): string {
  return AVAILABLE_LOCALES.includes(deviceLanguage) && deviceLanguage !== appLanguage
    ? appLanguage
    : THAI_LANGUAGE_CODE;
}

function useFirstLanguages(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const nativeLanguage = useAppSelector(selectNativeLanguageCode);

  useLayoutEffect(() => {
    const state = store.getState();
    if (!selectTargetLanguage(state) && !isAppUniversal()) {
      const deviceLanguage = preferredLocales()[0]?.languageCode ?? '';
      void dispatch(
        saveUserLastTargetLanguage(firstTargetLanguage(getAppLanguage(), deviceLanguage)),
      );
    }
    // Longer codes are derived again: an older version stored whole locales.
    if ((!nativeLanguage || nativeLanguage.length > 2) && !getIsAppInChina(state)) {
      dispatch(updateDeviceLocaleToNativeLanguage());
    }
  }, [nativeLanguage, dispatch, store]);
}

/** In China the splash screen fetches the texts itself, and shows how far it is. */
function useChinaDownload(isDataMissing: boolean): number {
  const dispatch = useAppDispatch();
  const [percentage, setPercentage] = useState(0);
  const isAppInChina = useAppSelector(getIsAppInChina);
  const uid = useAppSelector(selectCurrentUserID);
  const nativeLanguage = useAppSelector(selectNativeLanguageCode);
  const {globalContentDownloaded, globalContentDownloading, globalDownloadFailures} =
    useAppSelector(selectGlobalDownloadState);
  const pendingStart = useRef<ReturnType<typeof setTimeout>>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another learner is another occasion
  useEffect(() => {
    if (!isAppInChina || !isDataMissing || !nativeLanguage) return;
    if (globalContentDownloading || globalContentDownloaded) return;
    if (globalDownloadFailures >= DownloadThreshold) {
      leaveOnboardingBreadcrumb(
        'Onboarding: SplashScreen download failed (threshold)',
        {globalDownloadFailures, threshold: DownloadThreshold},
        'error',
      );
      return;
    }
    leaveOnboardingBreadcrumb('Onboarding: SplashScreen China download started', {nativeLanguage});
    dispatch(uiActions.globalDownloadsStart());
    pendingStart.current = setTimeout(() => {
      pendingStart.current = undefined;
      void dispatch(fetchAllChinaGlobalAssets(nativeLanguage, setPercentage));
    }, CHINA_DOWNLOAD_DELAY_MS);
  }, [uid, globalContentDownloading, globalDownloadFailures, nativeLanguage, dispatch]);

  useEffect(
    () => () => {
      if (pendingStart.current === undefined) return;
      clearTimeout(pendingStart.current);
      // It was marked as running, and the next container would wait for it.
      dispatch(uiActions.globalDownloadsFailure());
    },
    [dispatch],
  );

  return percentage;
}

/** A failed download shows its own text here, so nothing else has to. */
function useSilentErrors(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {globalContentDownloading} = useAppSelector(selectGlobalDownloadState);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an error comes with the end of a download
  useEffect(() => {
    if (uiSelectors.selectErrorMessage(store.getState()).message !== '') {
      dispatch(clearError());
    }
  }, [globalContentDownloading, dispatch, store]);
}
