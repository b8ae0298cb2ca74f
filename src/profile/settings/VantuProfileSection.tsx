import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {markRatingModalShown} from '@/backend/localSettingsThunks';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {SettingScreen} from '@/navigation/routeNames';
import {CHINA_CONTACT_US_URL, VANTU_CONTACT_US_FORM_URL} from '@/platform/addresses';
import {openAppInStore} from '@/result/flow/openAppInStore';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {WebViewModal} from '@/ui/web-view/WebViewModal';
import type {SettingsNavigation} from './AppSettingsSection';
import {SettingsRows} from './SettingsRows';

type VantuProfileSectionProps = {
  setDeleteAccModal: (isVisible: boolean) => void;
  testID?: string;
};

/** The app itself: who makes it, what they promise, and how to reach them. */
export function VantuProfileSection({setDeleteAccModal, testID}: VantuProfileSectionProps) {
  const navigation = useNavigation<SettingsNavigation>();
  const dispatch = useAppDispatch();
  const text = useText();
  const isAppInChina = !!useAppSelector(getIsAppInChina);
  const [shownPage, setShownPage] = useState('');
  return (
    <View testID={testID}>
      <SettingsRows
        title={text('setting_txt_vantu_section') || 'Vantu'}
        rows={[
          {
            testID: 'ProfileSettings.AboutUs',
            label: text('setting_txt_aboutUs'),
            onPress: () => navigation.navigate(SettingScreen.ABOUT_US_SCREEN),
          },
          {
            testID: 'ProfileSettings.RateUs',
            isHidden: isAppInChina,
            label: text('setting_txt_rateUs'),
            onPress: () => {
              openAppInStore();
              dispatch(markRatingModalShown());
              dispatch(logEvent(AnalyticsEventName.RATE_APP, {source: 'settings'}));
            },
          },
          {
            testID: 'ProfileSettings.ContactUs',
            label: text('setting_txt_contactUs'),
            onPress: () =>
              setShownPage(isAppInChina ? CHINA_CONTACT_US_URL : VANTU_CONTACT_US_FORM_URL),
          },
          {
            testID: 'ProfileSettings.PrivacyPolicy',
            isHidden: !isAppInChina,
            label: text('purchase_txt_policy'),
            onPress: () => navigation.navigate(SettingScreen.PRIVACY_POLICY),
          },
          {
            testID: 'ProfileSettings.TermsOfUse',
            isHidden: !isAppInChina,
            label: text('txt_term_of_use'),
            onPress: () => navigation.navigate(SettingScreen.TERM_OF_USE),
          },
        ]}
      />
      {/* In China there is no account to delete. */}
      {isAppInChina ? null : (
        <View style={{alignItems: 'center', marginTop: spacing.md}}>
          <ButtonSmall
            variant="social"
            testID="ProfileSettings.DeleteAccount"
            onPress={() => setDeleteAccModal(true)}
          >
            {text('settings_btn_delete_account')}
          </ButtonSmall>
        </View>
      )}
      <WebViewModal displayingURL={shownPage} onCloseButtonPress={() => setShownPage('')} />
    </View>
  );
}
