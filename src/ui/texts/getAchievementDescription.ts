import type {LabelKey, Labels} from './labels';

/** What the learner did to reach a level of an achievement; nothing when no text names it. */
export function getAchievementDescription(
  labels: Labels,
  achievementId: string,
  level = 0,
): string | undefined {
  return labels[`achievement_description_${achievementId}_${level}` as LabelKey];
}
