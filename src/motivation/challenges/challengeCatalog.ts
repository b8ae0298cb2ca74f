/*
 * Holds what the app itself knows of each challenge: pictures, text keys, the analytics type and
 * the place of its avatar grant in the profile. Remote config and stored runs name a challenge by
 * id only, and `getChallengeEntry` turns that id into an entry or undefined. `toAvatarGrant` then
 * builds the profile change from the entry's path. Screens, selectors and analytics all read from
 * here.
 */
import {ImageAssets} from '@/images/imageAssets';
import {
  AVATAR_GRANT_PATHS,
  DIWALI_WISH_CHALLENGE_ID,
  type GrantPath,
  YEAR_END_CHALLENGE_ID,
} from '@/progress/avatarGrants';
import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';
import type {LabelKey} from '@/ui/texts/labels';

type Size = {width: number; height: number};

/** One for each day of a run. */
export type DayIcons = {lit: number; litSize: Size; unlit: number; unlitSize: Size};

export type ChallengeCatalogEntry = {
  /** Screen name and type of the challenge in analytics. */
  analyticsType: string;
  /** What the learner's photo holds once they choose the avatar. */
  avatarName: string;
  avatarImage: number;
  icon48: number;
  /**
   * Shown on the invitation and again as the prize on the reward screen.
   */
  inviteIllustration: number;
  /**
   * Without them the progress row shows the count alone.
   */
  dayIcons?: DayIcons;
  /**
   * One or two keys that lead to the grant in the user info; see `toAvatarGrant`.
   */
  grantPath: GrantPath;
  /** Keys of the interface texts. */
  labels: {
    title: LabelKey;
    description: LabelKey;
    /** With "%d/%d" for the days done. */
    started: LabelKey;
    reward: LabelKey;
    rewardDescription: LabelKey;
  };
};

/**
 * Spread first in each entry, so a challenge can replace either text with its own. `as const`
 * keeps the values as literal keys; as plain strings they would not fit `LabelKey`.
 */
const SHARED_LABELS = {
  description: 'txt_desc_promo_learning_challenge',
  rewardDescription: 'txt_desc_7d_learning_challenge_reward',
} as const;

/** In the order in which the avatars can be chosen. */
export const CHALLENGE_CATALOG = {
  [LEARN_A_LANGUAGE_CHALLENGE_ID]: {
    analyticsType: 'language_learning_challenge',
    avatarName: 'AVATAR_LEARNING_CHALLENGE',
    avatarImage: ImageAssets.AVATAR_LEARNING_CHALLENGE,
    icon48: ImageAssets.ICON_LEARNING_CHALLENGE_48,
    inviteIllustration: ImageAssets.ICON_LEARNING_CHALLENGE_INVITE,
    grantPath: AVATAR_GRANT_PATHS[LEARN_A_LANGUAGE_CHALLENGE_ID],
    labels: {
      ...SHARED_LABELS,
      title: 'txt_promo_learning_challenge',
      started: 'txt_promo_learning_challenge_started',
      reward: 'txt_7d_learning_challenge_reward',
    },
  },
  [DIWALI_WISH_CHALLENGE_ID]: {
    analyticsType: 'learn_a_diwali_wish_challenge',
    avatarName: 'AVATAR_DIWALI_CHALLENGE',
    avatarImage: ImageAssets.AVATAR_DIWALI_CHALLENGE,
    icon48: ImageAssets.ICON_DIWALI_CHALLENGE_48,
    inviteIllustration: ImageAssets.ICON_DIWALI_CHALLENGE_INVITE,
    dayIcons: {
      lit: ImageAssets.ICON_DIYA_LIT,
      litSize: {width: 18, height: 22},
      unlit: ImageAssets.ICON_DIYA_UNLIT,
      unlitSize: {width: 18, height: 13},
    },
    grantPath: AVATAR_GRANT_PATHS[DIWALI_WISH_CHALLENGE_ID],
    labels: {
      ...SHARED_LABELS,
      title: 'txt_promo_diwali_challenge',
      started: 'txt_promo_diwali_challenge_started',
      reward: 'txt_diwali_week_challenge_reward',
    },
  },
  [YEAR_END_CHALLENGE_ID]: {
    analyticsType: 'year_end_challenge',
    avatarName: 'AVATAR_YEAR_END_CHALLENGE',
    avatarImage: ImageAssets.AVATAR_YEAR_END_CHALLENGE,
    icon48: ImageAssets.ICON_YEAR_END_CHALLENGE_48,
    inviteIllustration: ImageAssets.ICON_YEAR_END_CHALLENGE_INVITE,
    dayIcons: {
      lit: ImageAssets.ICON_YEAR_END_STAR_LIT,
      litSize: {width: 24, height: 24},
      unlit: ImageAssets.ICON_YEAR_END_STAR_UNLIT,
      unlitSize: {width: 24, height: 24},
    },
    grantPath: AVATAR_GRANT_PATHS[YEAR_END_CHALLENGE_ID],
    labels: {
      ...SHARED_LABELS,
      title: 'txt_promo_ny2027_challenge',
      started: 'txt_promo_ny2027_challenge_started',
      reward: 'txt_ny2027_week_challenge_reward',
    },
  },
} satisfies Record<keyof typeof AVATAR_GRANT_PATHS, ChallengeCatalogEntry>;

/** Nothing for a challenge that only a newer version of the app knows. */
export function getChallengeEntry(challengeId?: string | null): ChallengeCatalogEntry | undefined {
  // The own-property check matters because ids come from outside the catalogue: "constructor"
  // would otherwise find an inherited member and pass for an entry. Null, undefined and the empty
  // string give undefined as well.
  return challengeId && Object.hasOwn(CHALLENGE_CATALOG, challengeId)
    ? CHALLENGE_CATALOG[challengeId as keyof typeof CHALLENGE_CATALOG]
    : undefined;
}

/** What `findAvatarGrants` finds again on any device. */
export function toAvatarGrant(
  {grantPath}: ChallengeCatalogEntry,
  grantedAt: number,
): Record<string, unknown> {
  // A path of two keys nests the time, a path of one holds it directly. With `grantedAt` 1, ['a',
  // 'b'] gives {a: {b: 1}} and ['a'] gives {a: 1}.
  const [field, challengeId] = grantPath;
  return {[field]: challengeId ? {[challengeId]: grantedAt} : grantedAt};
}
