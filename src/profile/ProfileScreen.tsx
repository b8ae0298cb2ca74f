import {useNavigation, useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {deleteUserAccount, startLogout} from '@/account/auth/logout';
import {ErrorLabelContainer} from '@/account/sign-in/ErrorLabelContainer';
import {getAvatarImage} from '@/images/avatarImage';
import {namedImages} from '@/images/namedImages';
import {ListAchievement} from '@/motivation/achievements/ListAchievement';
import {SectionHeader} from '@/motivation/SectionHeader';
import {MainTabBarScreen, SettingScreen} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserData, selectUserName, selectUserPhotoURL} from '@/store/slices/auth';
import {
  getIsAppInChina,
  updateIsReminderNotification,
  updateIsReminderShown,
} from '@/store/slices/localSettings';
import {clearError, uiActions, uiSelectors} from '@/store/slices/ui';
import {ListInset} from '@/ui/lists/ListInset';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const PHOTO_SIDE = 96;

/** Who is signed in, and the ways out. */
export function ProfileScreen() {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const {displayName, email} = useAppSelector(selectCurrentUserData);
  const name = useAppSelector(selectUserName) || displayName;
  const photo = useAppSelector(selectUserPhotoURL);
  const {message} = useAppSelector(uiSelectors.selectErrorMessage);
  const isAppInChina = useAppSelector(getIsAppInChina);
  const [sheet, setSheet] = useState<'logout' | 'delete' | null>(null);
  // Downloads in the background tell of their failures in the same place.
  const [hasTried, setHasTried] = useState(false);
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isTab = useRoute().name === MainTabBarScreen.PROFILE_SCREEN;
  const card = {backgroundColor: neutralsLight[100], showTrailing: false};

  function confirm() {
    setSheet(null);
    dispatch(clearError());
    setHasTried(true);
  }

  return (
    <VUSafeContainerView testID="ProfileScreen">
      {isTab ? null : (
        <TopAppBar
          leadingImage={namedImages.NEW_ICON_ARROW_LEFT}
          onBackBtnPress={() => navigation.goBack()}
        />
      )}
      <ScrollView bounces={false} contentContainerStyle={{padding: spacing.md, gap: spacing.lg}}>
        <View style={{alignItems: 'center', gap: spacing.sm, paddingTop: spacing.lg}}>
          <ImageBase
            source={getAvatarImage(photo)}
            alt={name}
            resizeMode="cover"
            style={{width: PHOTO_SIDE, height: PHOTO_SIDE, borderRadius: radius.round}}
          />
          <VUText
            variant="title.md"
            color={common[700]}
            accessibilityRole="header"
            testID="ProfileScreen.Name"
            style={{textAlign: 'center'}}
          >
            {name}
          </VUText>
          <VUText variant="body.md.default" color={common[550]} style={{textAlign: 'center'}}>
            {email}
          </VUText>
        </View>
        <ListInset
          testID="ProfileSettings.Notifications"
          label={text('settings_notifications')}
          onPress={() => {
            dispatch(updateIsReminderShown(false));
            dispatch(updateIsReminderNotification(false));
            navigation.navigate(SettingScreen.ROOT_SETTINGS, {
              screen: SettingScreen.NOTIFICATIONS_SCREEN,
            });
          }}
          backgroundColor={neutralsLight[100]}
          borderTopRadius={radius.md}
          borderBottomRadius={radius.md}
        />
        <View>
          <SectionHeader title={text('achievement_txt_title')} size="medium" />
          <ListAchievement isFlatList={false} />
        </View>
        {/* In China there is no account to leave, and no whole course to download. */}
        {isAppInChina ? null : (
          <>
            <ListInset
              testID="ProfileSettings.OfflineLearning"
              label={text('txt_offline_mode')}
              onPress={() =>
                navigation.navigate(SettingScreen.ROOT_SETTINGS, {
                  screen: SettingScreen.SETTINGS_OFFLINE_SCREEN,
                })
              }
              backgroundColor={neutralsLight[100]}
              borderTopRadius={radius.md}
              borderBottomRadius={radius.md}
            />
            <View>
              <ListInset
                {...card}
                testID="ProfileSettings.Logout"
                label={text('logout_txt')}
                onPress={() => setSheet('logout')}
                borderTopRadius={radius.md}
                isShowWhiteLine
              />
              <ListInset
                {...card}
                testID="ProfileSettings.DeleteAccount"
                label={text('settings_btn_delete_account')}
                onPress={() => setSheet('delete')}
                borderBottomRadius={radius.md}
              />
            </View>
          </>
        )}
        <ErrorLabelContainer message={hasTried ? message : ''} testID="ProfileScreen.Error" />
      </ScrollView>
      <LogoutSheet isOpen={sheet === 'logout'} onClose={() => setSheet(null)} onConfirm={confirm} />
      <DeleteAccountSheet
        isOpen={sheet === 'delete'}
        onClose={() => setSheet(null)}
        onConfirm={confirm}
      />
    </VUSafeContainerView>
  );
}

type SheetProps = {isOpen: boolean; onClose: () => void; onConfirm: () => void};

function LogoutSheet({isOpen, onClose, onConfirm}: SheetProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {uid} = useAppSelector(selectCurrentUserData);
  return (
    <BottomSheetOptions
      variant="basic"
      testID="LogoutModal"
      isOpen={isOpen}
      onClose={onClose}
      title={text('logout_txt')}
      content={text('login_msg_loseProgressDialog')}
      primaryBtnText={text('logout_txt')}
      secondaryBtnText={text('language_picker_btt_cancel')}
      onPrimaryBtnPress={() => {
        onConfirm();
        void dispatch(startLogout(uid));
      }}
    />
  );
}

function DeleteAccountSheet({isOpen, onClose, onConfirm}: SheetProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  return (
    <BottomSheetOptions
      variant="basic"
      testID="DeleteAccountModal"
      isOpen={isOpen}
      onClose={onClose}
      title={text('txt_delete_your_account')}
      content={text('setting_txt_desc_delete_account')}
      primaryBtnText={text('settings_btn_delete_account')}
      secondaryBtnText={text('language_picker_btt_cancel')}
      onPrimaryBtnPress={() => {
        onConfirm();
        dispatch(uiActions.openSpinner());
        void dispatch(deleteUserAccount());
      }}
    />
  );
}
