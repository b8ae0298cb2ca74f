import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {Keyboard, KeyboardAvoidingView, ScrollView, View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {showOfflineAlertIfNeeded} from '@/backend/offlineAlert';
import {useShownSpan} from '@/backend/useShownSpan';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {ImageAssets} from '@/images/imageAssets';
import {capitalizeFirst} from '@/lib/text';
import {AvatarDot} from '@/motivation/avatar/AvatarDot';
import {ChangeAvatar} from '@/motivation/avatar/ChangeAvatar';
import {
  selectShouldShowNewAvatarBadge,
  selectShowChangePictureAvatarDot,
} from '@/motivation/challenges/challengeSelectors';
import {updateUserName} from '@/progress/identity';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectUserName} from '@/store/slices/auth';
import {advanceNewAvatarHint} from '@/store/slices/challenge';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {InputText} from '@/ui/inputs/InputText';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {ProfileNavigationBar} from '../ProfileNavigationBar';
import {AvatarMedium} from './AvatarMedium';

export function EditProfileScreen() {
  useShownSpan('EditProfileScreen');
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const text = useText();
  const {common} = useTheme().colors;
  const stored = useAppSelector(selectUserName);
  const [name, setName] = useState(stored ?? '');
  const [isPickerOpen, setPickerOpen] = useState(false);
  const hasDot = useAppSelector(selectShowChangePictureAvatarDot);
  const hasNewAvatar = useAppSelector(selectShouldShowNewAvatarBadge);
  useEffect(() => {
    if (hasNewAvatar) dispatch(advanceNewAvatarHint(2));
  }, [dispatch, hasNewAvatar]);

  const save = () => {
    showOfflineAlertIfNeeded(
      () => void dispatch(updateUserName(name)),
      text('modal_txt_internet_offline'),
    ).catch(BugTracker.notify);
    navigation.goBack();
  };

  return (
    <VUSafeContainerView ignoreBottomPadding testID="EditProfileScene">
      <ProfileNavigationBar
        testID="EditProfileScene.NavigationBar"
        title={capitalizeFirst(text('profile_edit_profile_txt'))}
        leftIcon={ImageAssets.NEW_ICON_ARROW_LEFT}
        goPreviousScene={() => navigation.goBack()}
        isProfileIconHidden
      />
      <KeyboardAvoidingView behavior="padding" style={{flex: 1}}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          style={{flex: 1}}
          contentContainerStyle={{alignItems: 'center', padding: spacing.md, gap: spacing.md}}
        >
          <AvatarMedium />
          <View>
            <ButtonSmall
              variant="social"
              testID="EditProfileScene.ChangeAvatarButton"
              textStyle={{color: common[550]}}
              onPress={() => {
                Keyboard.dismiss();
                setPickerOpen(true);
              }}
            >
              {text('edit_profile_change_avatar_txt')}
            </ButtonSmall>
            {hasDot ? <AvatarDot testID="EditProfileScene.NewAvatarDot" /> : null}
          </View>
          <InputText
            testID="EditProfileScene.NameInput"
            label={text('login_field_name')}
            placeholder={text('login_field_name')}
            inputIcon={ImageAssets.ICON_PERSON_OUTLINE}
            inputValue={name}
            onChangeText={setName}
          />
        </ScrollView>
        <GamesBottomContainer
          testID="EditProfileScene.SaveButton"
          buttonText={text('edit_profile_save_txt')}
          isDisabled={!name}
          onPress={save}
        />
      </KeyboardAvoidingView>
      <ChangeAvatar isShowBottomSheet={isPickerOpen} setIsShowBottomSheet={setPickerOpen} />
    </VUSafeContainerView>
  );
}
