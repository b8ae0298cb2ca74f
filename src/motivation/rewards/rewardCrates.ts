import type {BananaPointsBurst, MilestoneReward} from '@/progress/streak/streakMilestones';
import {formatLabel} from '@/ui/texts/formatLabel';
import {getLabel} from '@/ui/texts/getLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';
import {getPluralPair, pluralLabel} from '@/ui/texts/pluralLabel';

/** Animations that the app draws itself; the names are those of the packaged files they stand for. */
export const RiveAnimations = {
  CrateStreakSaverCounter: 'crate_streak_counter',
  CrateBp: 'crate_bp',
  CrateBpBonus: 'crate_bp_bonus',
  StreakProgressCombined: 'streak_progress_combined',
  ZuliTutor: 'zuli_poses_for_ai_tutor',
  VantuWrappedBg: 'vantuwrapped_bg_anim',
  VantuWrappedStartComplete: 'vantuwrapped_start_complete_anim',
  VantuWrappedLogoCards: 'vantuwrapped_logo_cards_anim',
} as const;
export type RiveAnimation = (typeof RiveAnimations)[keyof typeof RiveAnimations];

export type RiveInputs = {booleans?: Record<string, boolean>; numbers?: Record<string, number>};

/** One crate to open. */
export type RewardCrateConfig = {
  animationName: RiveAnimation;
  riveInputs?: RiveInputs;
  labels: {title: string; description: string; continueButton: string};
};

/** A crate for each kind of reward; at least one. */
export function getRewardConfigs(reward: MilestoneReward, labels: Labels): RewardCrateConfig[] {
  const text = (key: LabelKey) => labels[key] ?? '';
  const crate = (title: string, description: string) => ({
    labels: {title, description, continueButton: text('btn_continue')},
  });
  const {streakSavers = 0, bpBurst, bananaPoints} = reward;
  const crates: RewardCrateConfig[] = [];
  if (streakSavers > 0) {
    const title = {
      singular: text('txt_reward_streak_saver_1'),
      plural: text('txt_reward_streak_saver_1_plural'),
    };
    crates.push({
      animationName: RiveAnimations.CrateStreakSaverCounter,
      ...(streakSavers > 1 && {
        riveInputs: {booleans: {booleanCounter: true}, numbers: {numCounter: streakSavers}},
      }),
      ...crate(pluralLabel(title, streakSavers), text('txt_desc_reward_streak_saver_1')),
    });
  }
  if (bpBurst) {
    const {multiplier} = bpBurst;
    const duration = describeDuration(bpBurst, labels);
    crates.push({
      animationName: RiveAnimations.CrateBpBonus,
      ...(multiplier > 1.5 && {
        riveInputs: {booleans: {booleanMultiplier: true}, numbers: {numMultiplier: multiplier}},
      }),
      ...crate(
        fill(text('txt_reward_bp_bonus_title'), multiplier, duration),
        fill(text('txt_desc_reward_bp_bonus_1'), multiplier, duration),
      ),
    });
  }
  if (bananaPoints || crates.length === 0) {
    crates.push({
      animationName: RiveAnimations.CrateBp,
      ...crate(fill(text('txt_reward_bp_title'), bananaPoints ?? 0), text('txt_desc_reward_bp_1')),
    });
  }
  return crates;
}

const fill = (text: string, number: number, duration = '') =>
  text.replace('%d', () => String(number)).replace('%s', () => duration);

function describeDuration({durationMinutes}: BananaPointsBurst, labels: Labels): string {
  return durationMinutes < 60
    ? formatLabel(getLabel(labels, 'txt_duration_minutes'), durationMinutes)
    : pluralLabel(getPluralPair(labels, 'txt_duration_hours'), durationMinutes / 60);
}
