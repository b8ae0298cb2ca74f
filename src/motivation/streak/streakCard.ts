/** How the streak card shows; the values also name its styles among the shared view styles. */
export const StreakVariant = {
  Unstarted: 'streakUnstarted',
  StartedIncomplete: 'streakStartedIncomplete',
  StartedComplete: 'streakStartedComplete',
} as const;
export type StreakVariant = (typeof StreakVariant)[keyof typeof StreakVariant];

export type StreakCardTexts = {
  streak_unstarted_txt: string;
  streak_complete_txt: string;
  streak_incomplete_txt: string;
};

export function getCorrectVariantAndLabel(
  currentStreak: number,
  hasLearnedToday: boolean,
  texts: StreakCardTexts,
): {variant: StreakVariant; label: string} {
  if (currentStreak <= 0) {
    return {variant: StreakVariant.Unstarted, label: texts.streak_unstarted_txt};
  }
  return hasLearnedToday
    ? {variant: StreakVariant.StartedComplete, label: texts.streak_complete_txt}
    : {variant: StreakVariant.StartedIncomplete, label: texts.streak_incomplete_txt};
}
