import {type MarketingEmailSource, type ReminderSchedule, SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

export class SettingsService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.SETTINGS;

  updateIsEffectEnabled(isEffectEnabled: boolean) {
    return this.write('updateIsEffectEnabled', {isEffectEnabled});
  }

  updateIsReminderOn(isReminderOn: boolean) {
    return this.write('updateIsReminderOn', {isReminderOn});
  }

  updateIsSoundAutoPlayOn(isSoundAutoPlayOn: boolean) {
    return this.write('updateIsSoundAutoPlayOn', {isSoundAutoPlayOn});
  }

  updateIsTranscriptEnabled(isTranscriptEnabled: boolean) {
    return this.write('updateIsTranscriptEnabled', {isTranscriptEnabled});
  }

  updateIsWeeklyProgressOn(isWeeklyProgressOn: boolean) {
    return this.write('updateIsWeeklyProgressOn', {isWeeklyProgressOn});
  }

  updateMarketingEmail(enabled: boolean, source: MarketingEmailSource) {
    return this.write('updateMarketingEmail', {enabled, source});
  }

  updateReminders(reminders: ReminderSchedule) {
    return this.write('updateReminders', {reminders});
  }

  updateVoiceSpeed(voiceSpeed: number) {
    return this.write('updateVoiceSpeed', {voiceSpeed});
  }
}
