import {useState} from 'react';
import type {ImageStyle, StyleProp} from 'react-native';
import {getAvatarImage, isPhotoAddress} from '@/images/avatarImage';
import {ImageAssets} from '@/images/imageAssets';
import {VUImage} from '@/ui/pictures/VUImage';

type AvatarPictureProps = {
  /** An address, or the name of one of the app's avatars. */
  photo: unknown;
  alt: string;
  style: StyleProp<ImageStyle>;
};

/** A learner's picture. One that can't be loaded makes way for the usual avatar. */
export function AvatarPicture({photo, ...rest}: AvatarPictureProps) {
  const [isPlaceholder, setPlaceholder] = useState(true);
  const [failed, setFailed] = useState<unknown>();
  return (
    <VUImage
      {...rest}
      key={String(photo || 'default')}
      // The placeholder's own end of loading makes way for the photo.
      image={
        isPlaceholder && isPhotoAddress(photo)
          ? ImageAssets.PLACEHOLDER_AVATAR
          : getAvatarImage(photo === failed ? undefined : photo)
      }
      resizeMode="cover"
      onError={() => setFailed(photo)}
      onLoadEnd={() => setPlaceholder(false)}
    />
  );
}
