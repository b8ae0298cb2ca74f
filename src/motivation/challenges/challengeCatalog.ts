import {LEARN_A_LANGUAGE_CHALLENGE_ID} from '@/store/slices/challengeRun';

export type ChallengeCatalogEntry = {
  id: string;
  /** Where the learner's profile keeps the time at which the challenge's avatar was granted. */
  grantPath: readonly string[];
};

export const CHALLENGE_CATALOG: Readonly<Record<string, ChallengeCatalogEntry>> = {
  [LEARN_A_LANGUAGE_CHALLENGE_ID]: {
    id: LEARN_A_LANGUAGE_CHALLENGE_ID,
    grantPath: ['learnALanguageChallengeAvatarGrantedAt'],
  },
  learn_a_diwali_wish_challenge: {
    id: 'learn_a_diwali_wish_challenge',
    grantPath: ['challengeAvatarGrantedAt', 'learn_a_diwali_wish_challenge'],
  },
  year_end_challenge: {
    id: 'year_end_challenge',
    grantPath: ['challengeAvatarGrantedAt', 'year_end_challenge'],
  },
};

/** The avatars that a learner already owns, by what their profile says. */
export function findAvatarGrants(
  userInfo: unknown,
): {challengeId: string; grantedAt: number | null}[] {
  return Object.values(CHALLENGE_CATALOG).flatMap(({id, grantPath}) => {
    const grant = grantPath.reduce<unknown>(
      (value, key) => (value as Record<string, unknown> | null | undefined)?.[key],
      userInfo,
    );
    return grant ? {challengeId: id, grantedAt: typeof grant === 'number' ? grant : null} : [];
  });
}
