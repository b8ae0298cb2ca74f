import {ImageAssets} from './imageAssets';

export function getCorrectStreakIcon(currentStreak: number, hasLearnedToday: boolean) {
  return currentStreak > 0 && hasLearnedToday
    ? ImageAssets.NEW_STREAK_ICON
    : ImageAssets.NEW_STREAK_GRAY_ICON;
}
