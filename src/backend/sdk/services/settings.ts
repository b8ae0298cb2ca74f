import {
  type MarketingEmailSource,
  type ReminderSchedule,
  SERVICE_NAMES,
  type UserSettings,
} from '../wire';
import {BaseService} from './base';

export class SettingsService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.SETTINGS;

  private set(method: string, fields: Partial<UserSettings>) {
    return this.write(method, fields);
  }

  updateIsEffectEnabled(isEffectEnabled: boolean) {
    return this.set('updateIsEffectEnabled', {isEffectEnabled});
  }

  updateIsReminderOn(isReminderOn: boolean) {
    return this.set('updateIsReminderOn', {isReminderOn});
  }

  updateIsSoundAutoPlayOn(isSoundAutoPlayOn: boolean) {
    return this.set('updateIsSoundAutoPlayOn', {isSoundAutoPlayOn});
  }

  updateIsTranscriptEnabled(isTranscriptEnabled: boolean) {
    return this.set('updateIsTranscriptEnabled', {isTranscriptEnabled});
  }

  updateIsWeeklyProgressOn(isWeeklyProgressOn: boolean) {
    return this.set('updateIsWeeklyProgressOn', {isWeeklyProgressOn});
  }

  updateMarketingEmail(enabled: boolean, source: MarketingEmailSource) {
    return this.write('updateMarketingEmail', {enabled, source});
  }

  updateReminders(reminders: ReminderSchedule) {
    return this.write('updateReminders', {reminders});
  }

  updateVoiceSpeed(voiceSpeed: number) {
    return this.set('updateVoiceSpeed', {voiceSpeed});
  }
}
