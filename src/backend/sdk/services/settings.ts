/*
 * Writes single settings of the learner, each as a whole write, so that a newer value makes an
 * older one of the same setting needless. The protected places lie outside the awaited parts:
 * readings don't wait for these writes but leave the named fields alone.
 */
import {placesOf} from '../waitingWrites';
import {
  type MarketingEmailSource,
  type ReminderSchedule,
  SERVICE_NAMES,
  type UserDocument,
  type UserSettings,
} from '../wire';
import {BaseService} from './base';

export class SettingsService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.SETTINGS;

  /**
   * Body and places come from the same keys: {voiceSpeed: 0.8} protects "settings.voiceSpeed".
   * Each key must therefore be the setting's own name.
   */
  private set(method: string, fields: Partial<UserSettings>, version?: string) {
    return this.replace(method, fields, placesOf('settings', fields), version);
  }

  updateIsEffectEnabled(isEffectEnabled: boolean, version?: string) {
    return this.set('updateIsEffectEnabled', {isEffectEnabled}, version);
  }

  updateIsReminderOn(isReminderOn: boolean, version?: string) {
    return this.set('updateIsReminderOn', {isReminderOn}, version);
  }

  updateIsSoundAutoPlayOn(isSoundAutoPlayOn: boolean, version?: string) {
    return this.set('updateIsSoundAutoPlayOn', {isSoundAutoPlayOn}, version);
  }

  updateIsTranscriptEnabled(isTranscriptEnabled: boolean, version?: string) {
    return this.set('updateIsTranscriptEnabled', {isTranscriptEnabled}, version);
  }

  updateIsKeyboardShortcutEnabled(isKeyboardShortcutEnabled: boolean, version?: string) {
    return this.set('updateIsKeyboardShortcutEnabled', {isKeyboardShortcutEnabled}, version);
  }

  updateIsWeeklyProgressOn(isWeeklyProgressOn: boolean, version?: string) {
    return this.set('updateIsWeeklyProgressOn', {isWeeklyProgressOn}, version);
  }

  updateMarketingEmail(enabled: boolean, source: MarketingEmailSource, version?: string) {
    // Checked against the type of the setting, since the body holds its inner fields and not the
    // setting's name.
    const choice = {enabled, source} satisfies UserSettings['marketingEmail'];
    // From this body placesOf would make "settings.enabled" and "settings.source", so the setting
    // that holds both is named by hand.
    return this.replace('updateMarketingEmail', choice, ['settings.marketingEmail'], version);
  }

  updateReminders(reminders: ReminderSchedule, version?: string) {
    const schedule = {reminders} satisfies Partial<UserDocument>;
    // Reminders stand beside the settings in the learner's document, not among them, hence a place
    // without the "settings." prefix.
    return this.replace('updateReminders', schedule, ['reminders'], version);
  }

  updateVoiceSpeed(voiceSpeed: number, version?: string) {
    return this.set('updateVoiceSpeed', {voiceSpeed}, version);
  }
}
