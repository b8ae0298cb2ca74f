import {z} from 'zod';
import {isJsonObject, type Json, type JsonObject} from '../data/documents';
import type {Learners} from '../learners/learners';
import {readChecklist, writeChecklist} from '../learners/onboardingChecklist';
import type {Service} from './service';

const text = z.string().max(2000);
const record = z.record(z.string(), z.json());

/** Operations that put what they are given into the profile under the same names. */
const FIELDS = {
  updateClickID: z.object({clickID: text}),
  updateName: z.object({name: text}),
  updatePhotoURL: z.object({photoURL: text}),
  updateTargetLanguage: z.object({targetLanguage: text}),
  updateNativeLanguageDB: z.object({nativeLanguage: text}),
};

const checklistUpdate = z.object({
  firstLesson: z.boolean().optional(),
  flashcards: z.boolean().optional(),
  learn8Words: z.boolean().optional(),
  saveFavorite: z.boolean().optional(),
  streak3Days: z.boolean().optional(),
  unitExam: z.boolean().optional(),
  createdAtUtcMs: z.number().optional(),
  rewardClaimed: z.boolean().optional(),
});

export function serveProfile(service: Service, learners: Learners): void {
  const change = (uid: string, fields: JsonObject) => learners.change(uid, 'profile', fields);

  for (const [operation, schema] of Object.entries(FIELDS)) {
    service.post(operation, schema, ({uid, body}) => change(uid, body as JsonObject));
  }
  service.post(
    'updateUsedLanguagesIds',
    z.object({uniqueUsedLanguagesIds: z.array(text)}),
    ({uid, body}) => {
      const known = (learners.document(uid).profile.usedLanguagesIds ?? []) as string[];
      change(uid, {usedLanguagesIds: [...new Set([...known, ...body.uniqueUsedLanguagesIds])]});
    },
  );
  service.post('updateUserInfo', z.object({userInfo: record}), ({uid, body}) => {
    const userInfo = merge(learners.document(uid).profile.userInfo, body.userInfo as JsonObject);
    change(uid, {userInfo});
  });
  for (const [operation, field] of [
    ['updateOrlunePromoShownAt', 'orlunePromoShownAt'],
    ['updateRatingModalShownAt', 'ratingModalShownAt'],
  ] as const) {
    service.post(operation, z.object({}), ({uid}) => change(uid, {[field]: Date.now()}));
  }
  service.patch('users/me', z.object({intent: record}), ({uid, body}) =>
    change(uid, {intent: body.intent as JsonObject}),
  );

  service.post('getUserData', z.object({}), ({uid}) => learners.document(uid));

  service.get('getOnboardingChecklist', z.object({}), ({uid}) => {
    const {steps, createdAt, isRewardClaimed} = readChecklist(learners, uid);
    return {onboardingChecklist: steps, createdAt, isRewardClaimed};
  });
  service.post('updateOnboardingChecklist', checklistUpdate, ({uid, body}) => {
    const {createdAtUtcMs, rewardClaimed, ...steps} = body;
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
  const merged: JsonObject = isJsonObject(before) ? {...before} : {};
  for (const [key, value] of Object.entries(after)) {
    merged[key] = isJsonObject(value) ? merge(merged[key], value) : value;
  }
  return merged;
}
