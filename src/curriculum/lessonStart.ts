import {getLessonNumberCode} from '@/content/game-content/lessonItems';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';

export type UnitAnalytics = {
  /** The unit's place in the learner's course, from 1. */
  unit_id: number;
  /** The number under which its content is stored. */
  unit_storage_id: number;
  recommended?: boolean;
};

export function getUnitAnalytics(
  courseOrder: readonly string[],
  unitId: string,
  {recommended}: {recommended?: boolean} = {},
): UnitAnalytics {
  const storageId = Number(unitId);
  const place = courseOrder.indexOf(String(storageId));
  return {
    unit_id: place < 0 ? storageId : place + 1,
    unit_storage_id: storageId,
    ...(recommended !== undefined && {recommended}),
  };
}

/** Names a unit in the events of its lessons. */
export function useUnitAnalytics(unitId: string, options?: {recommended?: boolean}): UnitAnalytics {
  return getUnitAnalytics(useAppSelector(selectCurrentCurriculumUnitIds), unitId, options);
}

type LessonStart = {
  gameType?: string;
  lesson?: string;
  recommended?: boolean;
  unitId: number;
  unitStorageId: number;
  examEngine?: string;
};

const LESSON_TYPES: Readonly<Record<string, string>> = {
  [GAME_TYPES.WRITING]: 'writing_lesson',
  [GAME_TYPES.SPEAKING]: 'speaking_lesson',
};

/** What the events call the lessons of a game type. */
export const getLessonType = (gameType: string): string => LESSON_TYPES[gameType] ?? gameType;

/** The parameters of the event "lesson_start". */
export const buildLessonStartPayload = ({
  gameType,
  lesson,
  recommended,
  unitId,
  unitStorageId,
  examEngine,
}: LessonStart) => ({
  lesson_id: Number(getLessonNumberCode(gameType || GAME_TYPES.LESSON, lesson ?? 0)),
  lesson_type: gameType ? getLessonType(gameType) : null,
  recommended,
  unit_id: unitId,
  unit_storage_id: unitStorageId,
  ...(examEngine && {exam_engine: examEngine}),
});
