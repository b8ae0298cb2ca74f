import {isHttpsLink} from '@/lib/links';
import {localCloudOrigin} from '@/platform/localCloud';
import {ImageAssets} from './imageAssets';

/** The pictures a learner can choose, the ones won in challenges included. */
const AVATAR_NAMES = [
  'AVATAR_ONE_NEW',
  'AVATAR_FOUR_NEW',
  'AVATAR_FIVE_NEW',
  'AVATAR_SIX_NEW',
  'PROFILE_AVATAR_2',
  'PROFILE_AVATAR_4',
  'AVATAR_LEARNING_CHALLENGE',
  'AVATAR_DIWALI_CHALLENGE',
  'AVATAR_YEAR_END_CHALLENGE',
] as const;

type AvatarName = (typeof AVATAR_NAMES)[number];

/** An uploaded photo; only the local cloud serves them without encryption. */
export const isPhotoAddress = (photo: unknown): photo is string =>
  isHttpsLink(photo) || (typeof photo === 'string' && photo.startsWith(`${localCloudOrigin()}/`));

/** A learner's photo is an address or the name of one of the app's avatars. */
export function getAvatarImage(photo: unknown): {uri: string} | number {
  if (isPhotoAddress(photo)) return {uri: photo};
  return AVATAR_NAMES.includes(photo as AvatarName)
    ? ImageAssets[photo as AvatarName]
    : ImageAssets.IMAGE_CIRCLE_VANTU;
}
