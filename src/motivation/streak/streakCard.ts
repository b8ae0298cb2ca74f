/** How the streak card shows; the values also name its styles among the shared view styles. */
export const StreakVariant = {
  Unstarted: 'streakUnstarted',
  StartedIncomplete: 'streakStartedIncomplete',
  StartedComplete: 'streakStartedComplete',
} as const;
export type StreakVariant = (typeof StreakVariant)[keyof typeof StreakVariant];

/** The interface texts, or the three of them that the card may show. */
type StreakCardTexts = Readonly<
  Partial<Record<'streak_unstarted_txt' | 'streak_complete_txt' | 'streak_incomplete_txt', string>>
>;

export function getCorrectVariantAndLabel(
  currentStreak: number,
  hasLearnedToday: boolean,
  texts: StreakCardTexts,
): {variant: StreakVariant; label: string} {
  const {streak_unstarted_txt, streak_complete_txt, streak_incomplete_txt} = texts;
  if (currentStreak <= 0) {
    return {variant: StreakVariant.Unstarted, label: streak_unstarted_txt ?? ''};
  }
  return hasLearnedToday
    ? {variant: StreakVariant.StartedComplete, label: streak_complete_txt ?? ''}
    : {variant: StreakVariant.StartedIncomplete, label: streak_incomplete_txt ?? ''};
}
