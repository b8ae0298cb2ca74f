import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {showOfflineAlertIfNeeded} from '@/backend/offlineAlert';
import {capitalise} from '@/lib/text';
import {updatePhotoURLAction} from '@/progress/identity';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID} from '@/store/slices/auth';
import {advanceNewAvatarHint, markNewAvatarInteracted} from '@/store/slices/challenge';
import {uiActions} from '@/store/slices/ui';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {
  selectNewAvatarName,
  selectOwnedChallengeAvatarNames,
} from '../challenges/challengeSelectors';
import {AvatarDot} from './AvatarDot';
import {getAvatarList, IMAGE_PICKER_ID} from './avatarList';
import {openImagePicker} from './openImagePicker';

const TILE = 72;

type ChangeAvatarProps = {
  isShowBottomSheet: boolean;
  setIsShowBottomSheet: (isShown: boolean) => void;
  onAvatarSaved?: () => void;
};

/** Changes the learner's picture: an avatar, or a photo of their own. */
export function ChangeAvatar({
  isShowBottomSheet,
  setIsShowBottomSheet,
  onAvatarSaved,
}: ChangeAvatarProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {brand, common, neutralsLight} = useTheme().colors;
  const uid = useAppSelector(selectCurrentUserID) ?? '';
  const newAvatar = useAppSelector(selectNewAvatarName);
  const avatars = getAvatarList(useAppSelector(selectOwnedChallengeAvatarNames));
  const [chosen, setChosen] = useState('');
  const close = () => setIsShowBottomSheet(false);

  useEffect(() => {
    if (isShowBottomSheet && newAvatar) dispatch(advanceNewAvatarHint(3));
  }, [dispatch, isShowBottomSheet, newAvatar]);

  const whenOnline = (change: () => void) =>
    showOfflineAlertIfNeeded(change, text('modal_txt_internet_offline')).catch(BugTracker.notify);
  const save = () => {
    close();
    void whenOnline(() => {
      dispatch(uiActions.openSpinner());
      void dispatch(updatePhotoURLAction(chosen, uid, close));
      if (chosen === newAvatar) dispatch(markNewAvatarInteracted());
      onAvatarSaved?.();
    });
  };
  const choosePhoto = () => {
    close();
    void openImagePicker(address => {
      void whenOnline(() => {
        dispatch(uiActions.openSpinner());
        void dispatch(updatePhotoURLAction('', uid, close, address));
      });
    }, text);
  };

  return (
    <BottomSheetLarge
      testID="ChangeProfilePicture"
      isOpen={isShowBottomSheet}
      onClose={close}
      primaryButtonText={text('edit_profile_save_txt')}
      isPrimaryButtonDisabled={!chosen}
      onClickPrimary={save}
    >
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
        {capitalise(text('profile_edit_profile_txt'))}
      </VUText>
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          gap: spacing.base,
          paddingVertical: spacing.md,
        }}
      >
        {avatars.map(({id, image, name}) => {
          const isChosen = name === chosen;
          return (
            <View key={id}>
              <PressableBase
                testID={`ChangeAvatar.${name}`}
                accessibilityRole="button"
                accessibilityLabel={id === IMAGE_PICKER_ID ? 'photo' : `avatar ${id - 1}`}
                isChosen={isChosen}
                isFullWidth={false}
                onPress={() => {
                  if (id === IMAGE_PICKER_ID) choosePhoto();
                  else setChosen(isChosen ? '' : name);
                }}
                style={{
                  width: TILE,
                  height: TILE,
                  paddingHorizontal: 0,
                  paddingVertical: 0,
                  borderRadius: radius.md,
                  borderWidth: isChosen ? 2 : 1,
                  borderColor: isChosen ? brand[500] : neutralsLight[200],
                }}
              >
                <ImageBase
                  source={image}
                  alt="avatar icon"
                  resizeMode="contain"
                  style={{width: '100%', height: '100%'}}
                />
              </PressableBase>
              {name === newAvatar ? (
                <AvatarDot testID="ChangeAvatar.NewAvatarDot" offset={-2} />
              ) : null}
            </View>
          );
        })}
      </View>
    </BottomSheetLarge>
  );
}
