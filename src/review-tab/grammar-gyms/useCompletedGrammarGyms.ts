import {resolveLessonCrowns} from '@/curriculum/tiles/lessonCrowns';
import {useOfferedGrammarGyms} from '@/grammar-gym/file/grammarGymQuery';
import {GAME_GRAMMAR_GYM_CODE} from '@/lib/gameTypes';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {type CompletedGrammarGym, getCompletedGrammarGyms} from './completedGrammarGyms';

/** The gyms that the learner has played to their end; none while the gym is switched off. */
export function useCompletedGrammarGyms(): CompletedGrammarGym[] {
  const gyms = useOfferedGrammarGyms();
  const curriculumUnitIds = useAppSelector(selectCurrentCurriculumUnitIds);
  const unitCrowns = useAppSelector(profileProgressSelectors.selectUnitCrowns);
  const groups = useAppSelector(profileProgressSelectors.selectEquivalentUnitGroups);
  const displayed = new Set(curriculumUnitIds);
  const code = String(GAME_GRAMMAR_GYM_CODE);
  return getCompletedGrammarGyms({
    curriculumUnitIds,
    gyms,
    isCompleted: unitId =>
      resolveLessonCrowns(unitCrowns, groups, unitId, code, displayed).crowns > 0,
  });
}
