import type {GrammarGym} from '@/grammar-gym/file/grammarGymFile';

export type CompletedGrammarGym = {
  pathUnitId: string;
  /** What the gym is about. */
  topic: string;
  /** The unit's place on the course path, from 1. */
  unit: number;
  /** The unit's id in the curriculum. */
  unitId: string;
};

/** In the order of the path. */
export function getCompletedGrammarGyms({
  curriculumUnitIds,
  gyms,
  isCompleted,
}: {
  curriculumUnitIds: readonly string[];
  gyms: readonly GrammarGym[];
  isCompleted: (unitId: string) => boolean;
}): CompletedGrammarGym[] {
  return gyms
    .flatMap(({unit, sections: [first]}) => {
      const unitId = curriculumUnitIds[unit - 1];
      return first && unitId && isCompleted(unitId)
        ? {pathUnitId: String(unit), topic: first.topic, unit, unitId}
        : [];
    })
    .sort((a, b) => a.unit - b.unit);
}
