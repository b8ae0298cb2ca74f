import {icon, spacing} from '@/ui/theme/tokens';

export type MilestoneBarVariant = 'inProgress' | 'unstarted' | 'complete';

/** How much of the track each icon at its ends covers. */
const END_INSET = icon.lg - spacing.sm;

/** The fill begins behind one icon and ends, when full, at the other. */
export function getFillWidth(
  variant: MilestoneBarVariant,
  percentage: number,
  trackWidth: number,
): number | `${number}%` {
  if (variant === 'unstarted') return 0;
  if (variant === 'complete') return '100%';
  const share = Number.isFinite(percentage) ? Math.min(100, Math.max(0, percentage)) : 0;
  if (!trackWidth) return `${share}%`;
  return END_INSET + (share / 100) * Math.max(trackWidth - 2 * END_INSET, 0);
}
