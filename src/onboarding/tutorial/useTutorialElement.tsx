import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {
  selectOnboardingHoldPledgeEnabled,
  selectOnboardingPersonalizedRevealEnabled,
} from '@/config/remote/selectors';
import type {GameElement, GameStepContext} from '@/exercise/contract';
import {useAppSelector} from '@/store/hooks';
import {selectChoices} from '@/store/slices/storage';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useLabels} from '@/ui/texts/useLabels';
import {GoalEstimatorScreen} from '../goal/GoalEstimatorScreen';
import {SurveyScreen} from '../survey/SurveyScreen';
import {
  getConstructedQuestions,
  getConstructedSurveyOptions,
  SCREEN,
} from '../survey/surveyContent';
import type {SurveyStep} from '../survey/useSurvey';
import {OnboardingLoading} from './OnboardingLoading';
import {getPersonalizedRevealUserProperties, goBy, type TutorialStep} from './tutorialSteps';
import {useTutorialPostLoadingFlow} from './useTutorialPostLoadingFlow';
import {useTutorialReminderSteps} from './useTutorialReminderSteps';

/** The steps of a newcomer, from the first question to the sign-up. */
export function useTutorialElement(runner: GameStepContext): GameElement[] {
  const {setIsHiddenProgressBar} = runner;
  const {currentGameIndex} = runner.states;
  const navigation = useNavigation();
  const labels = useLabels();
  const isRevealEnabled = useAppSelector(selectOnboardingPersonalizedRevealEnabled);
  useArmReports(isRevealEnabled);
  // The steps have top bars of their own.
  useEffect(() => setIsHiddenProgressBar(true), [setIsHiddenProgressBar]);

  const goOn = () => runner.advanceToNextGame();
  const back = () => goBy(runner, -1);
  const options = getConstructedSurveyOptions(labels);
  const questions = getConstructedQuestions(labels);
  const heardAbout = useShuffled(options[SCREEN.FIVE] ?? []);
  const renderSurvey = (
    screen: SCREEN,
    suffix: string,
    settings?: Partial<SurveyStep>,
  ): TutorialStep => ({
    key: `SurveyScreen-${suffix}`,
    element: (
      <SurveyScreen
        screen={screen}
        items={options[screen]}
        question={questions[screen]}
        onNextScreen={goOn}
        onPreviousScreen={back}
        {...settings}
      />
    ),
  });
  const questionSteps = [
    renderSurvey(SCREEN.SIX, 'six'),
    renderSurvey(SCREEN.ZERO, 'zero'),
    renderSurvey(SCREEN.SEVEN, 'seven'),
    renderSurvey(SCREEN.ONE, 'one'),
    renderSurvey(SCREEN.TWO, 'two-defer-modal'),
    {
      key: 'GoalEstimator',
      element: <GoalEstimatorScreen onNextScreen={goOn} onPreviousScreen={back} />,
    },
    ...useTutorialReminderSteps(runner, renderSurvey),
    renderSurvey(SCREEN.FOUR, 'four'),
    renderSurvey(SCREEN.FIVE, 'five', {items: heardAbout}),
  ];
  const steps = [
    ...questionSteps,
    {key: 'OnboardingLoading', element: <OnboardingLoading onNextScreen={goOn} />},
    ...useTutorialPostLoadingFlow(runner, isRevealEnabled),
  ];

  // The button of the phone leaves the questions. Leaving the plan would throw all answers away.
  const step = steps[currentGameIndex]?.key;
  const backFromPlan = () => goBy(runner, step === 'LearningPlan' ? -2 : -1);
  useHardwareBackHandler(
    currentGameIndex < questionSteps.length ? navigation.goBack : backFromPlan,
    // It asks before it is left.
    step !== 'PersonalizedPlan',
  );
  return steps;
}

function useArmReports(isRevealEnabled: boolean): void {
  const choices = useAppSelector(selectChoices);
  const isPledgeEnabled = useAppSelector(selectOnboardingHoldPledgeEnabled);
  useEffect(() => {
    updateUserProperties({
      '2606_hold_pledge_variant': isPledgeEnabled ? 'variant' : 'control',
      ...getPersonalizedRevealUserProperties(isRevealEnabled, choices),
    });
  }, [isPledgeEnabled, isRevealEnabled, choices]);
}

/** Each learner gets an order of their own, which stays while they choose. */
function useShuffled<Item>(items: readonly Item[]): Item[] {
  const [ranks] = useState(() => Array.from({length: 20}, () => Math.random()));
  return items
    .map((item, index) => ({item, rank: ranks[index] ?? 0}))
    .sort((one, other) => one.rank - other.rank)
    .map(({item}) => item);
}
