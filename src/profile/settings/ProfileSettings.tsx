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
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {AppSettingsSection} from './AppSettingsSection';
import {ChangeLanguageSection} from './ChangeLanguageSection';
import {ConnectProfileSection} from './ConnectProfileSection';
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
  const [isLogoutModalVisible, setIsLogoutModalVisible] = useState(false);
  const [isDeleteAccModalVisible, setDeleteAccModal] = useState(false);
  // Downloads in the background tell of their failures in the same place.
  const [hasTried, setHasTried] = useState(false);
  const forgetError = () => {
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
      <ConnectProfileSection
        isLogoutModalVisible={isLogoutModalVisible}
        setIsLogoutModalVisible={setIsLogoutModalVisible}
      />
      <VantuProfileSection setDeleteAccModal={setDeleteAccModal} />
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
      <LogoutSheet
        isOpen={isLogoutModalVisible}
        onClose={() => setIsLogoutModalVisible(false)}
        onConfirm={forgetError}
      />
      <DeleteAccountSheet
        isOpen={isDeleteAccModalVisible}
        onClose={() => setDeleteAccModal(false)}
        onConfirm={() => {
          setDeleteAccModal(false);
          forgetError();
        }}
      />
    </SettingsPageFrame>
  );
}
