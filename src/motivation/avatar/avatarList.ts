import {ImageAssets} from '@/images/imageAssets';
import {CHALLENGE_CATALOG} from '../challenges/challengeCatalog';

/** The first tile: it opens the photo chooser and is never selected. */
export const IMAGE_PICKER_ID = 1;

const BUILT_IN_AVATARS = (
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
  name: name as string,
}));

const CHALLENGE_AVATARS = Object.values(CHALLENGE_CATALOG).map(
  ({avatarImage, avatarName}, index) => ({
    id: IMAGE_PICKER_ID + BUILT_IN_AVATARS.length + index,
    image: avatarImage,
    name: avatarName as string,
  }),
);

/** What the learner can choose: the app's own avatars, and those won in challenges. */
export const getAvatarList = (ownedNames: readonly string[] = []) => [
  ...BUILT_IN_AVATARS,
  ...CHALLENGE_AVATARS.filter(({name}) => ownedNames.includes(name)),
];
