import {SERVICE_NAMES} from './wire';

type Write = {service: string; method: string; params: unknown};

/** These add to what stands there already. */
const ADDING = new Set(['updateUserInfo', 'updateOnboardingChecklist']);

/** What a write sets anew, as a text; nothing for one that adds something. */
function subjectOf({service, method, params}: Write): string | undefined {
  if (service === SERVICE_NAMES.FAVORITES) {
    const {nativeLanguage, targetLanguage, wordId} = params as Record<string, string>;
    return `${service} ${nativeLanguage} ${targetLanguage} ${wordId}`;
  }
  const isSetting = service === SERVICE_NAMES.SETTINGS || service === SERVICE_NAMES.PROFILE;
  // Badges are sent as a whole list, which only grows.
  return (isSetting && !ADDING.has(method)) || method === 'updateAchievements'
    ? `${service} ${method}`
    : undefined;
}

/** Whether the newer write leaves nothing of the older one, which then need not be sent any more. */
export function replaces(newer: Write, older: Write): boolean {
  const subject = subjectOf(newer);
  return subject !== undefined && subject === subjectOf(older);
}
