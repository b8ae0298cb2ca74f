import type {ResultScreenModalsProps} from './ResultScreenModals';

/** What the screens over a result show. */
export const buildModalsProps = (composed: ResultScreenModalsProps): ResultScreenModalsProps => ({
  ...composed,
  // The crates of a milestone celebrate its badge.
  newAchievement: composed.streak.milestoneHit ? undefined : composed.newAchievement,
});
