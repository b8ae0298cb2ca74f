import type {Crowns, LanguageProgress} from '@/backend/sdk/wire';
import {getCurrentWeekNumber} from '@/lib/dates';
import {OFF_PATH_LESSON_CODES} from '@/lib/gameTypes';
import type {Json, JsonObject} from '../data/documents';

const WEEKS = 53;

export function readLanguageProgress(stored: JsonObject): LanguageProgress {
  const progress = stored as unknown as Partial<LanguageProgress>;
  return {
    bananas: 0,
    coins: 0,
    progress: {},
    progressChatbot: {},
    ...progress,
    goal: {weeklyGraphData: emptyWeek(), ...progress.goal},
  };
}

export function startWeek(progress: LanguageProgress, weekNumber: number): LanguageProgress {
  if (!isLaterWeek(weekNumber, progress.goal.weekNumber)) return progress;
  return {...progress, goal: {weekNumber, weeklyGraphData: emptyWeek()}};
}

export function addToWeek(
  progress: LanguageProgress,
  weekNumber: number,
  {dayNumber, addedPoints}: {dayNumber: number; addedPoints: number},
): LanguageProgress {
  const started = startWeek(progress, weekNumber);
  // Points of a week that is over, sent late, have no place in this week's graph.
  if (started.goal.weekNumber !== weekNumber) return started;
  const weeklyGraphData = started.goal.weeklyGraphData.map((points, day) =>
    day === dayNumber ? points + addedPoints : points,
  );
  return {...started, goal: {weekNumber, weeklyGraphData}};
}

export interface LessonCrowns {
  unit: number;
  lesson: number;
  crowns: number;
  /** Of a course made for one language pair alone, whose crowns stand apart. */
  uniqueCourseOf?: string;
}

/** A lesson keeps the best crowns that it ever had. */
export function addCrowns(
  progress: LanguageProgress,
  {unit, lesson, crowns, uniqueCourseOf}: LessonCrowns,
): LanguageProgress {
  const raise = (known: Crowns = {}): Crowns => ({
    ...known,
    [unit]: {...known[unit], [lesson]: Math.max(known[unit]?.[lesson] ?? 0, crowns)},
  });
  if (uniqueCourseOf) {
    const uniqueProgress = {
      ...progress.uniqueProgress,
      [uniqueCourseOf]: raise(progress.uniqueProgress?.[uniqueCourseOf]),
    };
    return {...progress, uniqueProgress};
  }
  const isOnPath = !OFF_PATH_LESSON_CODES.has(lesson);
  return {
    ...progress,
    progress: raise(progress.progress),
    ...(isOnPath ? {lastCompletedLesson: {unit, lesson}} : {}),
  };
}

/** Each unit gets the crowns of another one, where they are better than its own. */
export function copyUnits(
  progress: LanguageProgress,
  mappings: {from: number; to: number}[],
): LanguageProgress {
  const crowns = {...progress.progress};
  for (const {from, to} of mappings) {
    const copy = {...crowns[to]};
    for (const [lesson, count] of Object.entries(progress.progress[from] ?? {})) {
      copy[lesson] = Math.max(copy[lesson] ?? 0, count);
    }
    crowns[to] = copy;
  }
  return {...progress, progress: crowns};
}

/** The newer completion of a tutor lesson counts, with the best crown of all. */
export function addTutorLessons(
  progress: LanguageProgress,
  lessons: NonNullable<LanguageProgress['progressAITutor']>,
): LanguageProgress {
  const progressAITutor = {...progress.progressAITutor};
  for (const [id, lesson] of Object.entries(lessons)) {
    const known = progressAITutor[id];
    progressAITutor[id] = {
      completed: true,
      completedAt: Math.max(known?.completedAt ?? 0, lesson.completedAt),
      crown: Math.max(known?.crown ?? 0, lesson.crown),
    };
  }
  return {...progress, progressAITutor};
}

export function toStored(progress: LanguageProgress): JsonObject {
  return JSON.parse(JSON.stringify(progress)) as Json as JsonObject;
}

/** Week numbers begin again each year, so up to half a year before the known one counts as past. */
function isLaterWeek(given: number, known: number | undefined): boolean {
  if (known === undefined) return true;
  const behind = (known - given + WEEKS) % WEEKS;
  // Who returns after a longer break only seems to be behind. One week may be another time zone's.
  return behind > WEEKS / 2 || (behind > 1 && given === getCurrentWeekNumber());
}

function emptyWeek(): number[] {
  return [0, 0, 0, 0, 0, 0, 0];
}
