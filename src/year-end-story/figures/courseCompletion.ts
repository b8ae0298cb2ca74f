import type {LevelData} from '@/curriculum/tiles/levelData';

export type CourseCompletion = {
  /** Whole percent. */
  percent: number;
  scope: 'course' | `level_${string}`;
  levelId?: string;
  levelLabelKey?: string;
};

type LevelFigures = Pick<LevelData, 'id' | 'labelKey' | 'earnedLessons' | 'totalLessons'>;

const toPercent = (earned: number, total: number) =>
  total > 0 ? Math.round((earned / total) * 100) : 0;

/** Of the whole course once half of it is done; before that the learner's latest level looks better. */
export function resolveCourseCompletion(levels: readonly LevelFigures[]): CourseCompletion {
  const earned = levels.reduce((sum, {earnedLessons}) => sum + earnedLessons, 0);
  const total = levels.reduce((sum, {totalLessons}) => sum + totalLessons, 0);
  if (total > 0 && earned * 2 >= total) return {percent: toPercent(earned, total), scope: 'course'};

  const level = levels.findLast(({earnedLessons}) => earnedLessons > 0) ?? levels[0];
  if (!level) return {percent: 0, scope: 'course'};
  return {
    percent: toPercent(level.earnedLessons, level.totalLessons),
    scope: `level_${level.id}`,
    levelId: level.id,
    levelLabelKey: level.labelKey,
  };
}
