/*
 * Derives the estimate from the stored answers: the top skill first, then the weeks and the graph
 * captions that depend on it. Nothing is saved, so each caller works it out again from the same
 * store and gets the same result for the same answers.
 */
import {useAppSelector} from '@/store/hooks';
import {selectChoices} from '@/store/slices/storage';
import {useLabels} from '@/ui/texts/useLabels';
import {useReportView} from '../useReportView';
import {computeETA, getTopSkill} from './goalEstimate';
import {getGraphLabels, resolveTopSkillLabel} from './planTexts';
import {usePlanCourseName} from './usePlanCourseName';

/** What the learner's answers come to. */
export function usePlanEstimate() {
  const labels = useLabels();
  const choices = useAppSelector(selectChoices);
  const language = usePlanCourseName();
  // Used for both the weeks and the captions, so the two can't speak of different skills.
  const topSkill = getTopSkill(choices.languageAspect);
  return {
    choices,
    language,
    topSkill,
    eta: computeETA(topSkill, choices.languageLevel, choices.studyTime),
    graph: getGraphLabels(
      topSkill,
      resolveTopSkillLabel(labels, choices.languageAspect),
      language,
      {
        kickstart: labels.txt_goal_estimator_label_kickstart ?? '',
        confidence: labels.txt_goal_estimator_label_confidence ?? '',
        lockIn: labels.txt_goal_estimator_label_lock_in ?? 'Lock in your %1$s',
      },
    ),
  };
}

/** Tells once that a screen with the estimate is seen. */
export function useReportPlanView(breadcrumb: string, screen: string) {
  // Takes the weeks from the same hook as the screens, so the report matches what is shown.
  const {choices, eta, topSkill} = usePlanEstimate();
  const {languageLevel, studyTime} = choices;
  useReportView(breadcrumb, screen, {eta, languageLevel, studyTime, topSkill});
}
