import {GAME_GRAMMAR_GYM_CODE, GAME_TYPES} from '@/lib/gameTypes';

/** For which unit the gym is open, and from where: the parameters of its screen. */
export type GrammarGymScene = {
  /** The unit's place on the course path, from 1: by it the gym is found. */
  pathUnitId: string;
  source: string;
  /** The unit's id in the curriculum: it gets the crowns. */
  unitId: string;
};

/** What the events say that a gym has in common with the lessons. */
export const getGrammarGymLessonProperties = ({pathUnitId, source, unitId}: GrammarGymScene) => ({
  lesson_id: GAME_GRAMMAR_GYM_CODE,
  lesson_type: GAME_TYPES.GRAMMAR_GYM,
  source,
  unit_id: Number(pathUnitId),
  unit_storage_id: Number(unitId),
});
