/*
 * Serves the learner's profile and onboarding checklist. Operations that only store fields come
 * from the `FIELDS` table and share one handler, while those that combine new values with known
 * ones are written out. Profile changes go through `change`, and the checklist has its own reader
 * and writer.
 */
import {z} from 'zod';
import type {Fields, OnboardingChecklistUpdate, UserProfile} from '@/backend/sdk/wire';
import {isJsonObject, type Json, type JsonObject} from '../data/documents';
import type {Learners} from '../learners/learners';
import {readChecklist, writeChecklist} from '../learners/onboardingChecklist';
import type {Service} from './service';

const text = z.string().max(2000);
/**
 * Accepts any JSON under any keys, so what lies inside isn't checked.
 */
const record = z.record(z.string(), z.json());

/** Operations that put what they are given into the profile under the same names. */
const FIELDS = {
  setUserReferrerID: {referrerId: text},
  updateClickID: {clickID: text},
  updateName: {name: text},
  updatePhotoURL: {photoURL: text},
  updateTargetLanguage: {targetLanguage: text},
  updateNativeLanguageDB: {nativeLanguage: text},
  updateUserDefaultProperties: {
    user: record,
    targetLanguage: text,
    referrer: text,
    dateLastPlayed: z.number(),
  },
  setOrUpdateUserDataOnSignUp: {
    email: text,
    name: text,
    photoURL: text,
    targetLanguage: text,
    nativeLanguage: text,
    uuid: text,
  },
} satisfies Record<string, Fields<Partial<UserProfile>>>;

const checklistUpdate = z.object({
  firstLesson: z.boolean().optional(),
  flashcards: z.boolean().optional(),
  learn8Words: z.boolean().optional(),
  saveFavorite: z.boolean().optional(),
  streak3Days: z.boolean().optional(),
  unitExam: z.boolean().optional(),
  createdAtUtcMs: z.number().optional(),
  rewardClaimed: z.boolean().optional(),
} satisfies Fields<OnboardingChecklistUpdate>);

export function serveProfile(service: Service, learners: Learners): void {
  const change = (uid: string, fields: Partial<UserProfile>) =>
    learners.change(uid, 'profile', fields);

  // An entry's schema is also its filter: Zod drops keys that aren't listed, so `updateName` can't
  // change another field. All listed fields are required.
  for (const [operation, fields] of Object.entries(FIELDS)) {
    service.post(operation, z.object(fields), ({uid, body}) => change(uid, body));
  }
  service.post(
    'updateUsedLanguagesIds',
    z.object({uniqueUsedLanguagesIds: z.array(text)}),
    ({uid, body}) => {
      const known = learners.document(uid).profile.usedLanguagesIds ?? [];
      // The set keeps the first of equal entries and their order: `en, es` and then `es, fr` give
      // `en, es, fr`.
      change(uid, {usedLanguagesIds: [...new Set([...known, ...body.uniqueUsedLanguagesIds])]});
    },
  );
  service.post('updateUserInfo', z.object({userInfo: record}), ({uid, body}) => {
    // Only what is sent has to change, so the new records are laid over the stored ones before the
    // whole field is written.
    const known = learners.document(uid).profile.userInfo as Json | undefined;
    change(uid, {userInfo: merge(known, body.userInfo as JsonObject)});
  });
  service.post('updateOrlunePromoShownAt', z.object({}), ({uid}) =>
    change(uid, {orlunePromoShownAt: Date.now()}),
  );
  service.post('updateRatingModalShownAt', z.object({}), ({uid}) =>
    change(uid, {ratingModalShownAt: Date.now()}),
  );
  service.patch('users/me', z.object({intent: record}), ({uid, body}) => change(uid, body));

  service.post('getUserData', z.object({}), ({uid}) => learners.document(uid));
  service.post('getUserProfile', z.object({}), ({uid}) => learners.document(uid).profile);

  service.get('getOnboardingChecklist', z.object({}), ({uid}) => {
    const {steps, createdAt, isRewardClaimed} = readChecklist(learners, uid);
    return {onboardingChecklist: steps, createdAt, isRewardClaimed};
  });
  service.post('updateOnboardingChecklist', checklistUpdate, ({uid, body}) => {
    // What is left after these two are taken out are the steps, which are stored in an object of
    // their own.
    const {createdAtUtcMs, rewardClaimed, ...steps} = body;
    // Whatever the request leaves out keeps its stored value: absent steps aren't in `steps` at
    // all, and `??` falls back for the other two, but lets a given `false` through.
    const checklist = readChecklist(learners, uid);
    writeChecklist(learners, uid, {
      ...checklist,
      steps: {...checklist.steps, ...steps},
      createdAt: createdAtUtcMs ?? checklist.createdAt,
      isRewardClaimed: rewardClaimed ?? checklist.isRewardClaimed,
    });
  });
}

/** Records inside records are merged, too: one grant of an avatar must not remove the others. */
function merge(before: Json | undefined, after: JsonObject): JsonObject {
  // Starts from a copy, so the stored record isn't changed in place. A former value that is no
  // record is dropped.
  const merged: JsonObject = isJsonObject(before) ? {...before} : {};
  for (const [key, value] of Object.entries(after)) {
    // Other values replace the old ones. For example, `{a: {x: 1}, b: 2}` with `{a: {y: 3}}`
    // becomes `{a: {x: 1, y: 3}, b: 2}`.
    merged[key] = isJsonObject(value) ? merge(merged[key], value) : value;
  }
  return merged;
}
