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

  updateClickID(clickID: string) {
    return this.write('updateClickID', {clickID});
  }

  updateName(name: string) {
    return this.write('updateName', {name});
  }

  updatePhotoURL(photoURL: string) {
    return this.write('updatePhotoURL', {photoURL});
  }

  updateTargetLanguage(targetLanguage: string) {
    return this.write('updateTargetLanguage', {targetLanguage});
  }

  updateNativeLanguageDB(nativeLanguage: string) {
    return this.write('updateNativeLanguageDB', {nativeLanguage});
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
