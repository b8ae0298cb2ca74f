import {ImageAssets} from '@/images/imageAssets';
import {IMAGE_PICKER_ID} from '@/lib/appConstants';
import {CHALLENGE_CATALOG} from '../challenges/challengeCatalog';

export type AvatarItem = {id: number; image: number; isSelected: boolean; name: string};

/** The first one opens the photo chooser and is never selected. */
const BUILT_IN_AVATARS: readonly AvatarItem[] = (
  [
    'ICON_PROFILE_CAMMER',
    'AVATAR_ONE_NEW',
    'PROFILE_AVATAR_2',
    'PROFILE_AVATAR_4',
    'AVATAR_FOUR_NEW',
    'AVATAR_FIVE_NEW',
    'AVATAR_SIX_NEW',
  ] as const
).map((name, index) => ({
  id: IMAGE_PICKER_ID + index,
  image: ImageAssets[name],
  isSelected: false,
  name,
}));

const CHALLENGE_AVATARS: readonly AvatarItem[] = Object.values(CHALLENGE_CATALOG).map(
  ({avatarImage, avatarName}, index) => ({
    id: IMAGE_PICKER_ID + BUILT_IN_AVATARS.length + index,
    image: avatarImage,
    isSelected: false,
    name: avatarName,
  }),
);

/** What the learner can choose: the app's own avatars, and those won in challenges. */
export const getAvatarList = (ownedNames: readonly string[] = []): AvatarItem[] => [
  ...BUILT_IN_AVATARS,
  ...CHALLENGE_AVATARS.filter(({name}) => ownedNames.includes(name)),
];
