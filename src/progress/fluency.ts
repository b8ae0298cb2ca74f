import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectAllUnitLabels} from '@/store/selectors/labels';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectHasSpeakingEnabled} from '@/store/selectors/speech';
import {crownsPerUnit, selectBadgeCrowns} from './unitProgress';

const MAX_FLUENCY = 100;

/** How much of the course the learner has mastered, 0 to 100 with one decimal. */
export function getCurriculumFluency(state: RootState): number {
  const unitIds = selectCurrentCurriculumUnitIds(state);
  if (unitIds.length === 0) return getCurrentFluency(state);
  return toFluency(state, unitIds, unitIds.length);
}

export const useCurrentFluency = () => useAppSelector(getCurriculumFluency);

/** The same for a course without a curriculum, whose units have nothing but their titles. */
export function getCurrentFluency(state: RootState): number {
  const learnedUnits = Object.keys(state.profileProgress.unitCrowns);
  return toFluency(state, learnedUnits, selectAllUnitLabels(state).length);
}

function toFluency(state: RootState, unitIds: string[], units: number): number {
  if (units === 0) return 0;
  const sum = unitIds.reduce((total, id) => total + selectBadgeCrowns(state, id), 0);
  const most = crownsPerUnit({
    hasSpeaking: selectHasSpeakingEnabled(state),
    hasWriting: selectHasWriting(state),
  });
  return Math.min(MAX_FLUENCY, Math.round((sum / (most * units)) * 1000) / 10);
}
