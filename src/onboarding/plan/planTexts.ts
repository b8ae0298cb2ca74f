import {fillPlaceholder} from '@/ui/texts/formatLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';
import {getConstructedSurveyOptions, SCREEN} from '../survey/surveyContent';
import {getTopSkill, type TopSkill} from './goalEstimate';

const MINUTES = new Map([
  ['5_min', '5'],
  ['10_min', '10'],
  ['15_min', '15'],
  ['20_min', '20'],
]);

export const studyTimeIdToMinutesLabel = (studyTime: string): string =>
  MINUTES.get(studyTime) ?? '10';

export const applySinglePlaceholder = (template: string, value: string | number): string =>
  fillPlaceholder(template, '%1$s', value);

/** One after the other: a place that the template lacks drops its value, and the others still fit. */
export const applyTriplePlaceholder = (
  template: string,
  first: string | number,
  second: string | number,
  third: string | number,
): string =>
  fillPlaceholder(
    fillPlaceholder(fillPlaceholder(template, '%1$s', first), '%2$s', second),
    '%3$s',
    third,
  );

/** The skill's name as the survey shows it; all skills together have none. */
export function resolveTopSkillLabel(labels: Labels, skills: readonly string[]): string {
  const topSkill = getTopSkill(skills);
  if (topSkill === 'all_skills') return '';
  const options = getConstructedSurveyOptions(labels)[SCREEN.SEVEN];
  return options?.find(({id}) => id === topSkill)?.choice ?? '';
}

const GOALS: Record<TopSkill, [key: LabelKey, fallback: string]> = {
  vocabulary: ['txt_goal_estimator_benefit_vocab', 'learn useful phrases fast'],
  listening: ['txt_goal_estimator_benefit_listening', 'understand conversations'],
  speaking: ['txt_goal_estimator_benefit_speaking', 'speak with confidence'],
  pronunciation: ['txt_goal_estimator_benefit_pronunciation', 'sound more natural'],
  grammar: ['txt_goal_estimator_benefit_grammar', 'master sentence structure'],
  writing: ['txt_goal_estimator_benefit_writing', 'write with accuracy'],
  all_skills: ['txt_goal_estimator_benefit_all_skills', 'kickstart your %1$s'],
};

/** What the learner will be able to do, as part of a sentence. */
export function getGoalLabel(labels: Labels, skill: TopSkill, courseName: string): string {
  const [key, fallback] = GOALS[skill];
  return applySinglePlaceholder(labels[key] ?? fallback, courseName);
}

type GraphTemplates = {kickstart: string; confidence: string; lockIn: string};

/** The captions of the two phases on the way to the goal. */
export function getGraphLabels(
  topSkill: TopSkill,
  topSkillLabel: string,
  courseName: string,
  {kickstart, confidence, lockIn}: GraphTemplates,
): {kickstart: string; confidence: string} {
  const isEverySkill = topSkill === 'all_skills';
  return {
    kickstart: applySinglePlaceholder(kickstart, isEverySkill ? courseName : topSkillLabel),
    confidence: applySinglePlaceholder(isEverySkill ? lockIn : confidence, courseName),
  };
}
