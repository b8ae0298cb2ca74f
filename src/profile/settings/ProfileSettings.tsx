import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {operator} from '@/account/legal/operator';
import {ErrorLabelContainer} from '@/account/sign-in/ErrorLabelContainer';
import {BugTracker} from '@/backend/errors/bugTracker';
import type {SettingRoutes} from '@/navigation/routeParams';
import {appVersion, buildNumber} from '@/platform/device/deviceInfo';
import {openUrl} from '@/platform/system/links';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {clearError, uiSelectors} from '@/store/slices/ui';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {AppSettingsSection} from './AppSettingsSection';
import {ChangeLanguageSection} from './ChangeLanguageSection';
import {DeleteAccountSheet, LogoutSheet} from './leavingSheets';
import {SettingsPageFrame} from './SettingsPageFrame';
import {VantuProfileSection} from './VantuProfileSection';

type ProfileSettingsProps = Pick<
  NativeStackScreenProps<SettingRoutes, 'settings-details'>,
  'navigation'
>;

/** What the learner can set, the ways to the makers of the app, and the ways out. */
export function ProfileSettings({navigation}: ProfileSettingsProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common} = useTheme().colors;
  const isAppInChina = useAppSelector(getIsAppInChina);
  const {message} = useAppSelector(uiSelectors.selectErrorMessage);
  const [sheet, setSheet] = useState<'logout' | 'delete' | null>(null);
  // Downloads in the background tell of their failures in the same place.
  const [hasTried, setHasTried] = useState(false);
  const closeSheet = () => setSheet(null);
  const confirm = () => {
    closeSheet();
    dispatch(clearError());
    setHasTried(true);
  };

  return (
    <SettingsPageFrame
      title={text('setting_txt_settingHeader')}
      onBack={navigation.goBack}
      testID="ProfileSettings.NavigationBar"
    >
      <ChangeLanguageSection />
      <AppSettingsSection navigation={navigation} />
      {/* In China there is no account to leave. */}
      {isAppInChina ? null : (
        <View style={{alignItems: 'center'}}>
          <ButtonSmall
            variant="main"
            testID="ProfileSettings.Logout"
            onPress={() => setSheet('logout')}
          >
            {text('logout_txt')}
          </ButtonSmall>
        </View>
      )}
      <VantuProfileSection navigation={navigation} />
      {isAppInChina ? null : (
        <View style={{alignItems: 'center'}}>
          <ButtonSmall
            variant="social"
            testID="ProfileSettings.DeleteAccount"
            onPress={() => setSheet('delete')}
          >
            {text('settings_btn_delete_account')}
          </ButtonSmall>
        </View>
      )}
      <ErrorLabelContainer message={hasTried ? message : ''} testID="ProfileSettings.Error" />
      <View>
        <VUText variant="caption.default" color={common[550]} style={{textAlign: 'center'}}>
          {`${text('setting_txt_version')} : ${appVersion} / ${buildNumber}_Release`}
        </VUText>
        {isAppInChina ? (
          <Pressable
            accessibilityRole="link"
            onPress={() => openUrl(operator.chinaFiling.registry).catch(BugTracker.notify)}
          >
            <VUText variant="caption.default" color={common[550]} style={{textAlign: 'center'}}>
              {`ICP备案号: ${operator.chinaFiling.number}`}
            </VUText>
          </Pressable>
        ) : null}
      </View>
      <LogoutSheet isOpen={sheet === 'logout'} onClose={closeSheet} onConfirm={confirm} />
      <DeleteAccountSheet isOpen={sheet === 'delete'} onClose={closeSheet} onConfirm={confirm} />
    </SettingsPageFrame>
  );
}
