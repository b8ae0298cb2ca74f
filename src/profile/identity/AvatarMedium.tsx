import {AvatarPicture} from '@/motivation/avatar/AvatarPicture';
import {useAppSelector} from '@/store/hooks';
import {selectUserPhotoURL} from '@/store/slices/auth';
import {radius} from '@/ui/theme/tokens';

const SIDE = 100;

/** The learner's picture. */
export function AvatarMedium() {
  const photo = useAppSelector(selectUserPhotoURL);
  return (
    <AvatarPicture
      photo={photo}
      alt="avatar"
      style={{width: SIDE, height: SIDE, borderRadius: radius.round}}
    />
  );
}
