import {
  GAME_CULTURE_NOTE,
  GAME_EXAM_CODE,
  GAME_GRAMMAR_CODE,
  GAME_SPEAKING_CODE,
  GAME_WRITING_CODE,
  VOCABULARY_LESSON_CODES,
} from '@/lib/gameTypes';
import {padUnitId} from '@/lib/unitIds';
import {crownCount} from './crownCount';
import type {SectionProgress, UnitCrowns} from './profileProgress';

/** The figures of the unique course that follow from its crowns. */
export type CourseProgress = {
  shapedCourseCrowns: UnitCrowns;
  /** The counting crowns of each unit ("1"). */
  shapedCourseCrownsProgress: Record<string, number>;
  shapedCourseSectionProgress: {section1: SectionProgress} | null;
  /** The crowns that complete a unit. */
  progressModifier: number;
  learntCourse: Record<string, string[]>;
  learntCourseIDs: string[];
  learntCourseGrammarsIDs: string[];
  learntCourseCultureNotesIDs: string[];
  learntCourseExamsIDs: string[];
};

const CROWNS_PER_UNIT = 15;
const CROWNS_FOR_SPEAKING = 3;
/** The unique course has no writing lessons, whatever the language offers. */
const NEVER_COUNTING = [GAME_GRAMMAR_CODE, GAME_CULTURE_NOTE, GAME_WRITING_CODE];

export function shapeCourseProgress(
  courseCrowns: UnitCrowns,
  isSpeakingEnabled: boolean,
): CourseProgress {
  const progressModifier = CROWNS_PER_UNIT + (isSpeakingEnabled ? CROWNS_FOR_SPEAKING : 0);
  const ignored = new Set(
    isSpeakingEnabled ? NEVER_COUNTING : [...NEVER_COUNTING, GAME_SPEAKING_CODE],
  );
  const units = Object.entries(courseCrowns ?? {});

  const progress = Object.fromEntries(
    units.map(([unit, lessons]) => [
      unit,
      Object.entries(lessons)
        .filter(([lesson]) => !ignored.has(Number(lesson)))
        .reduce((sum, [, crowns]) => sum + crownCount(crowns), 0),
    ]),
  );
  const unitsWithCrownsIn = (code: number) =>
    units.filter(([, lessons]) => crownCount(lessons[code]) > 0).map(([unit]) => padUnitId(unit));
  const learntCourse = Object.fromEntries(
    units.map(([unit, lessons]) => [
      unit,
      Object.keys(lessons).filter(lesson => VOCABULARY_LESSON_CODES.includes(Number(lesson))),
    ]),
  );

  const earnedCrowns = Math.min(progress['1'] ?? 0, progressModifier);
  return {
    shapedCourseCrowns: courseCrowns,
    shapedCourseCrownsProgress: progress,
    shapedCourseSectionProgress: {
      section1: {
        completedPercentage: Number(((earnedCrowns / progressModifier) * 100).toFixed(2)),
        earnedCrowns,
        maxCrowns: progressModifier,
      },
    },
    progressModifier,
    learntCourse,
    learntCourseIDs: Object.keys(learntCourse)
      .filter(unit => learntCourse[unit]?.length)
      .map(padUnitId),
    learntCourseGrammarsIDs: unitsWithCrownsIn(GAME_GRAMMAR_CODE),
    learntCourseCultureNotesIDs: unitsWithCrownsIn(GAME_CULTURE_NOTE),
    learntCourseExamsIDs: unitsWithCrownsIn(GAME_EXAM_CODE),
  };
}
