import {type MarketingEmailSource, type ReminderSchedule, SERVICE_NAMES} from '../wire';
import {BaseService} from './base';

export class SettingsService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.SETTINGS;

  updateIsEffectEnabled(isEffectEnabled: boolean, version?: string) {
    return this.write('updateIsEffectEnabled', {isEffectEnabled}, version);
  }

  updateIsReminderOn(isReminderOn: boolean, version?: string) {
    return this.write('updateIsReminderOn', {isReminderOn}, version);
  }

  updateIsSoundAutoPlayOn(isSoundAutoPlayOn: boolean, version?: string) {
    return this.write('updateIsSoundAutoPlayOn', {isSoundAutoPlayOn}, version);
  }

  updateIsTranscriptEnabled(isTranscriptEnabled: boolean, version?: string) {
    return this.write('updateIsTranscriptEnabled', {isTranscriptEnabled}, version);
  }

  updateIsKeyboardShortcutEnabled(isKeyboardShortcutEnabled: boolean, version?: string) {
    return this.write('updateIsKeyboardShortcutEnabled', {isKeyboardShortcutEnabled}, version);
  }

  updateIsWeeklyProgressOn(isWeeklyProgressOn: boolean, version?: string) {
    return this.write('updateIsWeeklyProgressOn', {isWeeklyProgressOn}, version);
  }

  updateMarketingEmail(enabled: boolean, source: MarketingEmailSource, version?: string) {
    return this.write('updateMarketingEmail', {enabled, source}, version);
  }

  updateReminders(reminders: ReminderSchedule, version?: string) {
    return this.write('updateReminders', {reminders}, version);
  }

  updateVoiceSpeed(voiceSpeed: number, version?: string) {
    return this.write('updateVoiceSpeed', {voiceSpeed}, version);
  }
}
