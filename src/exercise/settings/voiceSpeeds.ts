import type {LabelKey} from '@/ui/texts/labels';

/** Factors on the speed of the recorded voices. */
export const VOICE_SPEEDS = [0.5, 0.75, 1, 1.25, 1.5] as const;

export const voiceSpeedText = (speed: number, text: (key: LabelKey) => string): string =>
  speed === 1 ? text('setting_voice_speed_3_txt') : String(speed);
