import {useState} from 'react';
import type {ImageStyle, StyleProp} from 'react-native';
import {getAvatarImage, isPhotoAddress} from '@/images/avatarImage';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {VUImage} from '@/ui/pictures/VUImage';

type AvatarPictureProps = {
  /** An address, or the name of one of the app's avatars. */
  photo: unknown;
  alt: string;
  style: StyleProp<ImageStyle>;
};

/** A learner's picture. Until the connection changes, the usual avatar stands in for one that can't be loaded. */
export function AvatarPicture({photo, ...rest}: AvatarPictureProps) {
  const [isPlaceholder, setPlaceholder] = useState(true);
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const attempt = `${photo} ${isReachable}`;
  const [failed, setFailed] = useState<string>();
  const hasFailed = attempt === failed;
  return (
    <VUImage
      {...rest}
      key={`${photo || 'default'} ${hasFailed}`}
      // The placeholder's own end of loading makes way for the photo.
      image={
        isPlaceholder && isPhotoAddress(photo)
          ? ImageAssets.PLACEHOLDER_AVATAR
          : getAvatarImage(hasFailed ? undefined : photo)
      }
      resizeMode="cover"
      // Android would unpack a photo in its full size, and has no room for a ranking full of them.
      resizeMethod="resize"
      onError={() => setFailed(attempt)}
      onLoadEnd={() => setPlaceholder(false)}
    />
  );
}
