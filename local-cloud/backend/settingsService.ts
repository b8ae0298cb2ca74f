import {z} from 'zod';
import type {Fields, ReminderSchedule, UserSettings} from '@/backend/sdk/wire';
import type {Learners} from '../learners/learners';
import type {Service} from './service';

const SWITCHES = {
  updateIsEffectEnabled: 'isEffectEnabled',
  updateIsKeyboardShortcutEnabled: 'isKeyboardShortcutEnabled',
  updateIsReminderOn: 'isReminderOn',
  updateIsSoundAutoPlayOn: 'isSoundAutoPlayOn',
  updateIsTranscriptEnabled: 'isTranscriptEnabled',
  updateIsWeeklyProgressOn: 'isWeeklyProgressOn',
} satisfies Record<string, keyof UserSettings>;

const reminders = z.object({
  reminderGoal: z.json().optional(),
  reminderTime: z
    .object({hour: z.number(), minute: z.number()} satisfies Fields<
      ReminderSchedule['reminderTime']
    >)
    .optional(),
  weekDays: z
    .array(
      z.looseObject({day: z.string(), isSelected: z.boolean()} satisfies Fields<
        ReminderSchedule['weekDays'][number]
      >),
    )
    .optional(),
} satisfies Fields<ReminderSchedule>);

export function serveSettings(service: Service, learners: Learners): void {
  for (const [operation, field] of Object.entries(SWITCHES)) {
    service.post(operation, z.object({[field]: z.boolean()}), ({uid, body}) =>
      learners.change(uid, 'settings', body as Partial<UserSettings>),
    );
  }
  service.post('updateVoiceSpeed', z.object({voiceSpeed: z.number()}), ({uid, body}) =>
    learners.change(uid, 'settings', body),
  );
  service.post(
    'updateMarketingEmail',
    z.object({enabled: z.boolean(), source: z.enum(['signup', 'login', 'settings'])}),
    ({uid, body}) => learners.change(uid, 'settings', {marketingEmail: body}),
  );
  service.post('updateReminders', z.object({reminders}), ({uid, body}) =>
    learners.change(uid, 'reminders', body.reminders),
  );
}
