import {
  isNewPushAskFlow,
  selectPushAskPickerGroup,
  selectPushAskVariant,
} from '@/config/experiments/pushAsk';
import {useAppSelector} from '@/store/hooks';
import {SCREEN} from '../survey/surveyContent';
import type {SurveyStep} from '../survey/useSurvey';
import {goBy, type Runner, type TutorialStep} from './tutorialSteps';

/** Asks about reminders, unless that comes after a lesson; some learners also pick days and a time. */
export function useTutorialReminderSteps(
  runner: Runner,
  renderSurvey: (screen: SCREEN, suffix: string, settings: Partial<SurveyStep>) => TutorialStep,
): TutorialStep[] {
  const isAskedLater = isNewPushAskFlow(useAppSelector(selectPushAskVariant));
  const hasPicker = useAppSelector(selectPushAskPickerGroup) !== 'B';
  if (isAskedLater) return [];
  const bell = renderSurvey(SCREEN.TWO, 'two-motivation-modal', {
    motivationModalOnly: true,
    onSkipReminders: () => goBy(runner, hasPicker ? 2 : 1),
  });
  const picker = renderSurvey(SCREEN.THREE, 'three', {onPreviousScreen: () => goBy(runner, -2)});
  return hasPicker ? [bell, picker] : [bell];
}
