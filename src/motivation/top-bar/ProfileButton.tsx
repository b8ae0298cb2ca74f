import {useState} from 'react';
import {getAvatarImage} from '@/images/avatarImage';
import {namedImages} from '@/images/namedImages';
import {isWebAddress} from '@/lib/links';
import {navigationRef} from '@/navigation/navigationRef';
import {useAppSelector} from '@/store/hooks';
import {selectUserPhotoURL} from '@/store/slices/auth';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, spacing} from '@/ui/theme/tokens';

/** The learner's picture, which leads to the profile; or the way to the settings. */
export function ProfileButton({isSettings, testID}: {isSettings: boolean; testID?: string}) {
  const photo = useAppSelector(selectUserPhotoURL);
  const [isLoading, setLoading] = useState(true);
  const side = isSettings ? icon.md : icon.lg;
  const padding = isSettings ? spacing.base : spacing.xs;

  const getPicture = () => {
    if (isSettings) return namedImages.NEW_SETTING_ICON_24;
    // The placeholder's own end of loading makes way for the photo.
    return isWebAddress(photo) && isLoading
      ? namedImages.PLACEHOLDER_AVATAR
      : getAvatarImage(photo);
  };
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={isSettings ? 'settings' : 'profile icon'}
      isFullWidth={false}
      onPress={() => navigationRef.navigate(isSettings ? 'settings-root' : 'profile-root')}
      style={{paddingHorizontal: padding, paddingVertical: padding}}
    >
      <ImageBase
        key={photo || `icon-${isSettings}`}
        source={getPicture()}
        alt="profile icon"
        resizeMode="cover"
        onLoadEnd={() => setLoading(false)}
        style={{width: side, height: side, borderRadius: 100}}
      />
    </PressableBase>
  );
}
