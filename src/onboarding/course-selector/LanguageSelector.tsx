import {useIsFocused, useNavigation, useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {fetchMissingLabels} from '@/content/globalLabels';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {navigationRef} from '@/navigation/navigationRef';
import {DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import type {CourseSelectorRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {selectLabelLanguage, selectLanguageCourses} from '@/store/slices/global';
import {clearError, uiSelectors} from '@/store/slices/ui';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {AlertModal} from '@/ui/sheets/AlertModal';
import {useText} from '@/ui/texts/useLabels';
import {LanguageSelectorLayout} from './LanguageSelectorLayout';
import {updateUserLanguage} from './updateUserLanguage';
import {useOnlineChoice} from './useOnlineChoice';

type Params = CourseSelectorRoutes['languages'];

/**
 * The "I speak" sheet. A choice takes effect at once; the interface texts in that language come when
 * the sheet closes.
 */
export function LanguageSelector({
  isOpen,
  setIsOpen,
}: {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}) {
  const dispatch = useAppDispatch();
  const text = useText();
  const sourceScreen = (useRoute().params as Params)?.source_screen ?? '';
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const error = useAppSelector(uiSelectors.selectErrorMessage);
  // A sign-in may have failed long before, and been left.
  const [earlierError] = useState(error);
  const isFocused = useIsFocused();
  const [searchTerm, setSearchTerm] = useState('');
  const labelLanguage = useAppSelector(selectLabelLanguage);
  const ifOnline = useOnlineChoice();

  const leaveMounted = useEffectEvent(() =>
    leaveOnboardingBreadcrumb('Onboarding: LanguageSelector (I speak) mounted', {
      nativeLanguageCode: nativeLanguage,
      source_screen: sourceScreen,
      targetLanguage,
    }),
  );
  useEffect(() => leaveMounted(), []);

  const onLeave = useEffectEvent(() => {
    if (isOpen) void dispatch(fetchMissingLabels());
  });
  useEffect(() => {
    // A link leads away from the open sheet, and nobody presses "Save" any more.
    if (isFocused) return () => onLeave();
  }, [isFocused]);

  const close = () => {
    setIsOpen(false);
    setSearchTerm('');
  };
  const save = () => {
    close();
    navigationRef.navigate(DOWNLOAD_SCREEN);
  };
  return (
    <>
      <LanguageSelectorLayout
        isOpen={isOpen}
        searchTerm={searchTerm}
        setSearchTerm={setSearchTerm}
        onPress={option => ifOnline(() => dispatch(updateUserLanguage(option, sourceScreen)))}
        onButtonPress={save}
        onDismiss={nativeLanguage === labelLanguage ? close : save}
      />
      {/* The download screen over this one says itself what went wrong. */}
      <AlertModal
        isVisible={isFocused && !!error.message && error !== earlierError}
        // Which file the storage didn't give is for the reports.
        message={error.code === 'DownloadError' ? text('txt_time_out_desc') : error.message}
        buttonText={text('afterBuy_txt_back')}
        onButtonPress={() => dispatch(clearError())}
      />
    </>
  );
}

/** The same as a screen of its own. */
export function LanguageSelectorScreen() {
  const text = useText();
  const navigation = useNavigation();
  const {nativeLanguage} = useAppSelector(selectLanguageState);
  const courses = useAppSelector(selectLanguageCourses);
  return (
    <VUSafeContainerView testID="LanguageSelector">
      <NavigationBar
        title={text('iSpeak_txt_title')}
        leftIcon={ImageAssets.ICON_ARROW_LEFT}
        onBackButtonPress={() => navigation.goBack()}
        isHideBackButton={!courses[nativeLanguage]}
        isHidePoints
        isProfileIconHidden
      />
      <LanguageSelector isOpen={false} setIsOpen={() => {}} />
    </VUSafeContainerView>
  );
}
