import {
  type OnboardingChecklistReply,
  type OnboardingChecklistUpdate,
  SERVICE_NAMES,
  type UserDocument,
  type UserIntent,
  type UserProfile,
} from '../wire';
import {BaseService} from './base';

export class ProfileService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.PROFILE;

  private set(method: string, fields: Partial<UserProfile>) {
    return this.write(method, fields);
  }

  updateClickID(clickID: string) {
    return this.set('updateClickID', {clickID});
  }

  updateName(name: string) {
    return this.set('updateName', {name});
  }

  updatePhotoURL(photoURL: string) {
    return this.set('updatePhotoURL', {photoURL});
  }

  updateTargetLanguage(targetLanguage: string) {
    return this.set('updateTargetLanguage', {targetLanguage});
  }

  updateNativeLanguageDB(nativeLanguage: string) {
    return this.set('updateNativeLanguageDB', {nativeLanguage});
  }

  updateUsedLanguagesIds(uniqueUsedLanguagesIds: string[]) {
    return this.write('updateUsedLanguagesIds', {uniqueUsedLanguagesIds});
  }

  updateUserInfo(userInfo: Record<string, unknown>) {
    return this.write('updateUserInfo', {userInfo});
  }

  updateOrlunePromoShownAt() {
    return this.write('updateOrlunePromoShownAt', {});
  }

  updateRatingModalShownAt() {
    return this.write('updateRatingModalShownAt', {});
  }

  /** Never queued: a failure reaches the caller. */
  async updateUserIntent(intent: UserIntent) {
    await this.internalOps.makeRequest(this.serviceName, 'users/me', {
      httpMethod: 'PATCH',
      params: {intent},
    });
  }

  getUserData() {
    return this.read<UserDocument>('getUserData');
  }

  getOnboardingChecklist() {
    return this.get<OnboardingChecklistReply>('getOnboardingChecklist');
  }

  updateOnboardingChecklist(patch: OnboardingChecklistUpdate) {
    return this.write('updateOnboardingChecklist', patch);
  }
}
