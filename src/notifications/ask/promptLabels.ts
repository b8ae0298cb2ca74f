import {formatLabel} from '@/ui/texts/formatLabel';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';

/** What the app says about reminders, in several places. The fallbacks keep a title or button from being empty. */
export const NOTIFICATION_PROMPT_LABELS = {
  badge: {key: 'txt_tag_streak_number', fallback: 'Day %d streak'},
  titleDay1: {key: 'txt_started_streak', fallback: 'You started a Streak!'},
  titleDays: {key: 'txt_reminder_streak_plural_title', fallback: '%d days in a row!'},
  bodyLead: {
    key: 'txt_desc_notification_ask_learners_p1',
    fallback: 'Learners who get a daily reminder are 88% more likely to hit their language goal.',
  },
  body: {
    key: 'txt_desc_notification_ask_learners_p2',
    fallback: 'Want us to nudge you tomorrow?',
  },
  primary: {key: 'btn_yes_remind_me', fallback: 'Yes, remind me'},
  settingsBody: {
    key: 'txt_desc_notification_ask_settings',
    fallback:
      "Reminders are off on this phone. Turn them on in Settings and we'll nudge you tomorrow.",
  },
  settingsPrimary: {key: 'btn_open_settings', fallback: 'Open Settings'},
  secondary: {key: 'rateApp_txt_later', fallback: 'Maybe later'},
  snackbar: {key: 'txt_desc_reminder_confirmation', fallback: "We'll nudge you tomorrow at %s."},
  changeAction: {key: 'settings_txt_change', fallback: 'Change'},
} as const satisfies Record<string, {key: LabelKey; fallback: string}>;

export function useNotificationPromptText() {
  const text = useText();
  return (entry: keyof typeof NOTIFICATION_PROMPT_LABELS, value?: string | number): string => {
    const {key, fallback} = NOTIFICATION_PROMPT_LABELS[entry];
    return formatLabel(text(key) || fallback, value);
  };
}
