import {useState} from 'react';
import {chooseOption} from './chooseOption';
import type {SCREEN, SurveyOption} from './surveyContent';

const NO_IDS: readonly string[] = [];

/** What is selected, which stays while one question follows the other. */
export function useSurveyChoiceSelection(screen: SCREEN, items: readonly SurveyOption[]) {
  const [answers, setAnswers] = useState<Partial<Record<SCREEN, readonly string[]>>>({});
  /** The ids of this question's answers. */
  const selectedItem = answers[screen] ?? NO_IDS;
  return {
    selectedItem,
    isAllSkillsSelected: selectedItem.includes('all_skills'),
    handleChooseChoice: ({id}: Pick<SurveyOption, 'id'>) =>
      setAnswers({...answers, [screen]: chooseOption(screen, items, selectedItem, id)}),
  };
}
