import {attachGrammarGymNodeToUnits} from '@/curriculum/tiles/grammarGymIsland';
import {resolveLessonCrowns} from '@/curriculum/tiles/lessonCrowns';
import type {DisplayUnit} from '@/curriculum/tiles/pathTiles';
import {getGrammarGymUnits, useOfferedGrammarGyms} from '@/grammar-gym/file/grammarGymQuery';
import {useOpenGrammarGym} from '@/grammar-gym/rewards/useOpenGrammarGym';
import {GAME_GRAMMAR_GYM_CODE} from '@/lib/gameTypes';
import {normalizeUnitId} from '@/lib/unitIds';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {useText} from '@/ui/texts/useLabels';

/** The island that opens the grammar gym of its unit. */
export function useGrammarGymPathNode() {
  const openGrammarGym = useOpenGrammarGym();
  const title = useText()('txt_grammar_gym_title');
  const gyms = useOfferedGrammarGyms();
  const curriculumUnitIds = useAppSelector(selectCurrentCurriculumUnitIds);
  const unitCrowns = useAppSelector(profileProgressSelectors.selectUnitCrowns);
  const groups = useAppSelector(profileProgressSelectors.selectEquivalentUnitGroups);

  const places = getGrammarGymUnits(gyms);
  const gymUnitIds = new Set(curriculumUnitIds.filter((_, index) => places.has(index + 1)));
  const displayed = new Set(curriculumUnitIds);
  const code = String(GAME_GRAMMAR_GYM_CODE);

  return {
    attachGrammarGymNodes: (units: DisplayUnit[], unitIds: readonly string[]) =>
      gymUnitIds.size === 0
        ? units
        : attachGrammarGymNodeToUnits({
            units,
            unitIds,
            gymUnitIds,
            getProgress: unitId => resolveLessonCrowns(unitCrowns, groups, unitId, code, displayed),
            title,
          }),
    startGrammarGymForUnit(id: string) {
      const unitId = normalizeUnitId(id);
      const place = curriculumUnitIds.indexOf(unitId) + 1;
      if (place > 0) openGrammarGym({pathUnitId: String(place), source: 'path', unitId});
    },
  };
}
