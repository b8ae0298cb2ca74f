import {ImageAssets} from '@/images/imageAssets';
import {navigationRef} from '@/navigation/navigationRef';
import {useAppSelector} from '@/store/hooks';
import {selectUserPhotoURL} from '@/store/slices/auth';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, spacing} from '@/ui/theme/tokens';
import {AvatarPicture} from '../avatar/AvatarPicture';

/** The learner's picture, which leads to the profile; or the way to the settings. */
export function ProfileButton({isSettings, testID}: {isSettings: boolean; testID?: string}) {
  const photo = useAppSelector(selectUserPhotoURL);
  const side = isSettings ? icon.md : icon.lg;
  const padding = isSettings ? spacing.base : spacing.xs;
  const picture = {alt: 'profile icon', style: {width: side, height: side, borderRadius: 100}};
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={isSettings ? 'settings' : 'profile icon'}
      isFullWidth={false}
      onPress={() => navigationRef.navigate(isSettings ? 'settings-root' : 'profile-root')}
      style={{paddingHorizontal: padding, paddingVertical: padding}}
    >
      {isSettings ? (
        <ImageBase {...picture} source={ImageAssets.NEW_SETTING_ICON_24} />
      ) : (
        <AvatarPicture {...picture} photo={photo} />
      )}
    </PressableBase>
  );
}
