import {SCREEN, SURVEY, type SurveyOption} from './surveyContent';

const ALL_SKILLS = 'all_skills';

/** The ids that are selected after a tap, given those before it. */
export function chooseOption(
  screen: SCREEN,
  options: readonly SurveyOption[],
  selected: readonly string[],
  id: string,
): string[] {
  const isSelected = selected.includes(id);
  if (!SURVEY[screen]?.hasSeveralAnswers) return isSelected ? [] : [id];
  if (screen === SCREEN.SEVEN) {
    if (id === ALL_SKILLS) return options.map(option => option.id);
    if (isSelected) return selected.filter(other => other !== id && other !== ALL_SKILLS);
    const isLast = selected.length + 1 === options.length - 1;
    return isLast ? [...selected, id, ALL_SKILLS] : [...selected, id];
  }
  return isSelected ? selected.filter(other => other !== id) : [...selected, id];
}
