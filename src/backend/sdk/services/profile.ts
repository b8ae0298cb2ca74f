/*
 * Reads and changes the learner's profile, and names for each queued change the places that
 * readings must leave alone until the backend has it. Most setters derive these places from the
 * fields that they send; the others name them by hand. Changes that add to an object go through
 * write, those that set a value anew through replace.
 */
import {placesOf} from '../waitingWrites';
import {
  type OnboardingChecklistDocument,
  type OnboardingChecklistUpdate,
  type Received,
  SERVICE_NAMES,
  type UserDocument,
  type UserIntent,
  type UserProfile,
} from '../wire';
import {BaseService} from './base';

export class ProfileService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.PROFILE;

  /**
   * The keys serve twice, as the body and as the protected places: {name: 'Ana'} protects
   * "profile.name". A key that differs from the profile's own field would leave that field
   * unprotected.
   */
  private set(method: string, fields: Partial<UserProfile>, version?: string) {
    return this.replace(method, fields, placesOf('profile', fields), version);
  }

  setUserReferrerID(referrerId: string, version?: string) {
    return this.set('setUserReferrerID', {referrerId}, version);
  }

  updateClickID(clickID: string, version?: string) {
    return this.set('updateClickID', {clickID}, version);
  }

  updateName(name: string, version?: string) {
    return this.set('updateName', {name}, version);
  }

  updatePhotoURL(photoURL: string, version?: string) {
    return this.set('updatePhotoURL', {photoURL}, version);
  }

  updateTargetLanguage(targetLanguage: string, version?: string) {
    return this.set('updateTargetLanguage', {targetLanguage}, version);
  }

  updateNativeLanguageDB(nativeLanguage: string, version?: string) {
    return this.set('updateNativeLanguageDB', {nativeLanguage}, version);
  }

  updateUsedLanguagesIds(uniqueUsedLanguagesIds: string[], version?: string) {
    const languages = {uniqueUsedLanguagesIds};
    // The parameter and the profile field have different names, so placesOf would give the wrong
    // place here.
    return this.replace('updateUsedLanguagesIds', languages, ['profile.usedLanguagesIds'], version);
  }

  updateUserDefaultProperties(
    user: Record<string, unknown>,
    targetLanguage: string,
    referrer: string,
    dateLastPlayed: number,
    version?: string,
  ) {
    const properties = {user, targetLanguage, referrer, dateLastPlayed};
    // Four places are protected at once. By leavesNothingOf this covers an older
    // updateTargetLanguage, whose one place is among them, but an updateTargetLanguage doesn't
    // cover this.
    return this.set('updateUserDefaultProperties', properties, version);
  }

  updateUserInfo(userInfo: Record<string, unknown>, version?: string) {
    const info = {userInfo} satisfies Partial<UserProfile>;
    // Not a whole write: a newer update may lack keys that an older one has, so both must be sent.
    return this.write('updateUserInfo', info, ['profile.userInfo'], version);
  }

  updateOrlunePromoShownAt(version?: string) {
    // The body is empty, so placesOf would find no place to protect; it has to be named.
    return this.replace('updateOrlunePromoShownAt', {}, ['profile.orlunePromoShownAt'], version);
  }

  updateRatingModalShownAt(version?: string) {
    return this.replace('updateRatingModalShownAt', {}, ['profile.ratingModalShownAt'], version);
  }

  /** Never queued: a failure reaches the caller. */
  async updateUserIntent(intent: UserIntent, version?: string) {
    const fields = {intent} satisfies Partial<UserProfile>;
    // A path stands where other calls give a method name. The call goes past the write helpers,
    // which have no way to hand on the PATCH option.
    await this.internalOps.makeRequest(this.serviceName, 'users/me', fields, version, {
      method: 'PATCH',
    });
  }

  setOrUpdateUserDataOnSignUp(
    email: string,
    name: string,
    targetLanguage: string,
    nativeLanguage: string,
    photoURL: string,
    uuid: string,
    version?: string,
  ) {
    const account = {email, name, photoURL, targetLanguage, nativeLanguage, uuid};
    // The six places include those of updateName, updatePhotoURL and both language setters, so
    // older writes of these are covered as well.
    return this.set('setOrUpdateUserDataOnSignUp', account, version);
  }

  getUserProfile(version?: string) {
    return this.read<Received<UserProfile>>('getUserProfile', {}, version);
  }

  getUserData(version?: string) {
    return this.read<UserDocument>('getUserData', {}, version);
  }

  getOnboardingChecklist(version?: string) {
    return this.get<OnboardingChecklistDocument>('getOnboardingChecklist', undefined, version);
  }

  updateOnboardingChecklist(patch: OnboardingChecklistUpdate, version?: string) {
    // Unlike the "profile." places, this one is an awaited part: readings wait for the write
    // instead of just sparing the field.
    return this.write('updateOnboardingChecklist', patch, ['onboardingChecklist'], version);
  }
}
