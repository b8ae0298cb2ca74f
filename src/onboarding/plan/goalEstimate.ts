/** Weeks that a beginner needs for a first goal at ten minutes a day. */
const BASE_ETA = {
  vocabulary: 6,
  listening: 6,
  speaking: 9,
  pronunciation: 8,
  grammar: 11,
  writing: 10,
  all_skills: 10,
};
const SKILL_MULTIPLIER = new Map([
  ['beginner', 1],
  ['intermediate', 0.8],
  ['expert', 0.64],
]);
const TIME_MULTIPLIER = new Map([
  ['5_min', 2],
  ['10_min', 1],
  ['15_min', 0.75],
  ['20_min', 0.6],
]);
const LEAST_WEEKS = 3;

export type TopSkill = keyof typeof BASE_ETA;
export type SingleSkill = Exclude<TopSkill, 'all_skills'>;

export const SKILL_PRIORITY: readonly SingleSkill[] = [
  'vocabulary',
  'listening',
  'speaking',
  'pronunciation',
  'grammar',
  'writing',
];

/** The skill that a plan is named after, in whatever order they were picked. */
export function getTopSkill(skills: readonly string[]): TopSkill {
  if (skills.includes('all_skills')) return 'all_skills';
  return SKILL_PRIORITY.find(skill => skills.includes(skill)) ?? 'all_skills';
}

/** Weeks to the first goal. An answer that is missing counts as a beginner's, or as ten minutes. */
export function computeETA(topSkill: TopSkill, level: string, studyTime: string): number {
  const weeks =
    BASE_ETA[topSkill] * (SKILL_MULTIPLIER.get(level) ?? 1) * (TIME_MULTIPLIER.get(studyTime) ?? 1);
  return Math.max(LEAST_WEEKS, Math.round(weeks));
}
