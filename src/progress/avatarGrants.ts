import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';

export const DIWALI_WISH_CHALLENGE_ID = 'learn_a_diwali_wish_challenge';
export const YEAR_END_CHALLENGE_ID = 'year_end_challenge';

export const CHALLENGE_AVATAR_GRANT_FIELD = 'learnALanguageChallengeAvatarGrantedAt';

/** Where the learner's profile keeps the time at which a challenge's avatar was granted. */
export type GrantPath = readonly [string] | readonly [string, string];
export const AVATAR_GRANT_PATHS = {
  [LEARN_A_LANGUAGE_CHALLENGE_ID]: [CHALLENGE_AVATAR_GRANT_FIELD],
  [DIWALI_WISH_CHALLENGE_ID]: ['challengeAvatarGrantedAt', DIWALI_WISH_CHALLENGE_ID],
  [YEAR_END_CHALLENGE_ID]: ['challengeAvatarGrantedAt', YEAR_END_CHALLENGE_ID],
} satisfies Record<string, GrantPath>;

/** The avatars that a learner already owns, by what their profile says. */
export function findAvatarGrants(
  userInfo: unknown,
): {challengeId: string; grantedAt: number | null}[] {
  return Object.entries<GrantPath>(AVATAR_GRANT_PATHS).flatMap(([challengeId, path]) => {
    const grant = path.reduce<unknown>(
      (value, key) => (value as Record<string, unknown> | null | undefined)?.[key],
      userInfo,
    );
    return grant ? {challengeId, grantedAt: typeof grant === 'number' ? grant : null} : [];
  });
}
