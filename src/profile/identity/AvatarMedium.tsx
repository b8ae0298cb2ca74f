import {useState} from 'react';
import {getAvatarImage} from '@/images/avatarImage';
import {namedImages} from '@/images/namedImages';
import {isWebAddress} from '@/lib/links';
import {useAppSelector} from '@/store/hooks';
import {selectUserPhotoURL} from '@/store/slices/auth';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {radius} from '@/ui/theme/tokens';

const SIDE = 100;

/** The learner's picture. */
export function AvatarMedium() {
  const photo = useAppSelector(selectUserPhotoURL);
  const [isLoading, setLoading] = useState(true);
  const isWaiting = isWebAddress(photo) && isLoading;
  return (
    <ImageBase
      key={photo || 'default'}
      source={isWaiting ? namedImages.PLACEHOLDER_AVATAR : getAvatarImage(photo)}
      alt="avatar"
      resizeMode="cover"
      onLoadEnd={() => setLoading(false)}
      style={{width: SIDE, height: SIDE, borderRadius: radius.round}}
    />
  );
}
