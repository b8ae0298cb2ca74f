import type {colorTokens} from '@/ui/theme/colors';

type TimerTone = 'calm' | 'warning' | 'urgent';

/** How the countdown looks after this share of the time. */
export function getTimerTone(elapsed: number): TimerTone {
  if (elapsed >= 0.7) return 'urgent';
  return elapsed >= 0.6 ? 'warning' : 'calm';
}

type Colors = Pick<typeof colorTokens, 'primary' | 'redDark' | 'redLight' | 'success'>;

export function getTimerToneColors(
  {primary, redDark, redLight, success}: Colors,
  tone: TimerTone,
): {background: string; ink: string; ring: string} {
  switch (tone) {
    case 'calm':
      return {background: success[50], ink: success[700], ring: success[550]};
    case 'warning':
      return {background: primary[100], ink: primary[700], ring: primary[500]};
    case 'urgent':
      return {background: redLight[100], ink: redDark[500], ring: redLight[500]};
  }
}
