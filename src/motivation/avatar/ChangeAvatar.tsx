import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {BugTracker} from '@/backend/errors/bugTracker';
import {showOfflineAlertIfNeeded} from '@/backend/offlineAlert';
import {IMAGE_PICKER_ID} from '@/lib/appConstants';
import {capitalizeFirst} from '@/lib/text';
import {updatePhotoURLAction} from '@/progress/identity';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID} from '@/store/slices/auth';
import {advanceNewAvatarHint, markNewAvatarInteracted} from '@/store/slices/challenge';
import {uiActions} from '@/store/slices/ui';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {
  selectNewAvatarName,
  selectOwnedChallengeAvatarNames,
} from '../challenges/challengeSelectors';
import {AvatarDot} from './AvatarDot';
import {type AvatarItem, getAvatarList} from './avatarList';
import {IconButtonAvatar} from './IconButtonAvatar';
import {openImagePicker} from './openImagePicker';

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
  const owned = useAppSelector(selectOwnedChallengeAvatarNames);
  const [shown, setShown] = useState({owned, avatars: getAvatarList(owned)});
  // Their list is a new one at each change of a challenge.
  if (String(shown.owned) !== String(owned)) setShown({owned, avatars: getAvatarList(owned)});
  const [pending, setPending] = useState<AvatarItem>();
  const close = () => setIsShowBottomSheet(false);

  useEffect(() => {
    if (isShowBottomSheet && newAvatar) dispatch(advanceNewAvatarHint(3));
  }, [dispatch, isShowBottomSheet, newAvatar]);

  const whenOnline = (change: () => void) =>
    showOfflineAlertIfNeeded(change, text('modal_txt_internet_offline')).catch(BugTracker.notify);
  // Each tap turns a tile's flag, and an earlier tile keeps its own: coming back to it chooses nothing.
  const onUserSelectItem = (item: AvatarItem) => {
    const tapped = {...item, isSelected: !item.isSelected};
    setShown({owned, avatars: shown.avatars.map(one => (one.id === item.id ? tapped : one))});
    setPending(tapped);
  };
  const save = () => {
    const chosen = pending?.name ?? '';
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
      isPrimaryButtonDisabled={!pending?.isSelected}
      onClickPrimary={save}
    >
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
        {capitalizeFirst(text('profile_edit_profile_txt'))}
      </VUText>
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          gap: spacing.md,
          paddingVertical: spacing.md,
        }}
      >
        {shown.avatars.map(item => {
          const {id, image, isSelected, name} = item;
          return (
            <View key={id}>
              <IconButtonAvatar
                testID={`ChangeAvatar.${name}`}
                label={id === IMAGE_PICKER_ID ? 'photo' : `avatar ${id - 1}`}
                image={image}
                isCurrentItemSelected={isSelected && id === pending?.id}
                customBorderColor={neutralsLight[200]}
                customStyle={{borderWidth: 2, borderColor: brand[500]}}
                onPress={() => (id === IMAGE_PICKER_ID ? choosePhoto() : onUserSelectItem(item))}
              />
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
