import {
  type OnboardingChecklistReply,
  type OnboardingChecklistUpdate,
  SERVICE_NAMES,
  type UserDocument,
  type UserIntent,
} from '../wire';
import {BaseService} from './base';

export class ProfileService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.PROFILE;

  setUserReferrerID(referrerId: string, version?: string) {
    return this.write('setUserReferrerID', {referrerId}, version);
  }

  updateClickID(clickID: string, version?: string) {
    return this.write('updateClickID', {clickID}, version);
  }

  updateName(name: string, version?: string) {
    return this.write('updateName', {name}, version);
  }

  updatePhotoURL(photoURL: string, version?: string) {
    return this.write('updatePhotoURL', {photoURL}, version);
  }

  updateTargetLanguage(targetLanguage: string, version?: string) {
    return this.write('updateTargetLanguage', {targetLanguage}, version);
  }

  updateNativeLanguageDB(nativeLanguage: string, version?: string) {
    return this.write('updateNativeLanguageDB', {nativeLanguage}, version);
  }

  updateUsedLanguagesIds(uniqueUsedLanguagesIds: string[], version?: string) {
    return this.write('updateUsedLanguagesIds', {uniqueUsedLanguagesIds}, version);
  }

  updateUserDefaultProperties(
    user: unknown,
    targetLanguage: string,
    referrer: unknown,
    dateLastPlayed: number,
    version?: string,
  ) {
    return this.write(
      'updateUserDefaultProperties',
      {user, targetLanguage, referrer, dateLastPlayed},
      version,
    );
  }

  updateUserInfo(userInfo: Record<string, unknown>, version?: string) {
    return this.write('updateUserInfo', {userInfo}, version);
  }

  updateOrlunePromoShownAt(version?: string) {
    return this.write('updateOrlunePromoShownAt', {}, version);
  }

  updateRatingModalShownAt(version?: string) {
    return this.write('updateRatingModalShownAt', {}, version);
  }

  /** Never queued: a failure reaches the caller. */
  async updateUserIntent(intent: UserIntent, version = 'v1') {
    await this.internalOps.makeRequest(this.serviceName, 'users/me', {intent}, version, {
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
    return this.write(
      'setOrUpdateUserDataOnSignUp',
      {email, name, photoURL, targetLanguage, nativeLanguage, uuid},
      version,
    );
  }

  getUserProfile(version?: string) {
    return this.read<unknown>('getUserProfile', {}, version);
  }

  getUserData(version?: string) {
    return this.read<UserDocument>('getUserData', {}, version);
  }

  getOnboardingChecklist(version?: string) {
    return this.get<OnboardingChecklistReply>('getOnboardingChecklist', undefined, version);
  }

  updateOnboardingChecklist(patch: OnboardingChecklistUpdate, version?: string) {
    return this.write('updateOnboardingChecklist', patch, version);
  }
}
