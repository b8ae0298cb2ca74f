import {namedImages} from './namedImages';

export function getCorrectStreakIcon(currentStreak: number, hasLearnedToday: boolean) {
  return currentStreak > 0 && hasLearnedToday
    ? namedImages.NEW_STREAK_ICON
    : namedImages.NEW_STREAK_GRAY_ICON;
}
