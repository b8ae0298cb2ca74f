import {useNavigation} from '@react-navigation/native';
import {type ReactElement, useEffect, useState} from 'react';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {
  isNewPushAskFlow,
  selectPushAskPickerGroup,
  selectPushAskVariant,
} from '@/config/experiments/pushAsk';
import {
  selectOnboardingHoldPledgeEnabled,
  selectOnboardingPersonalizedRevealEnabled,
} from '@/config/remote/selectors';
import type {GameElement, GameStepContext} from '@/exercise/contract';
import {leaveTutorial} from '@/result/flow/leaveTutorial';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectChoices} from '@/store/slices/storage';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useLabels} from '@/ui/texts/useLabels';
import {GoalEstimatorScreen} from '../goal/GoalEstimatorScreen';
import {LearningPlan} from '../plan/LearningPlan';
import {PersonalizedPlanScreen} from '../plan/PersonalizedPlanScreen';
import {TopFeaturesScreen} from '../plan/TopFeaturesScreen';
import {HoldPledgeScreen} from '../pledge/HoldPledgeScreen';
import {SurveyScreen} from '../survey/SurveyScreen';
import {
  getConstructedQuestions,
  getConstructedSurveyOptions,
  SCREEN,
} from '../survey/surveyContent';
import type {SurveyStep} from '../survey/useSurvey';
import {OnboardingLoading} from './OnboardingLoading';
import {getTutorialSteps, isPersonalizedRevealEligible, type TutorialStep} from './tutorialSteps';

/** Where "back" leads, unless to the step before. */
const BACK_TO: Partial<Record<TutorialStep, TutorialStep>> = {
  reminderPicker: 'GoalEstimator',
  LearningPlan: 'heardAbout',
};

/** The steps of a newcomer, from the first question to the sign-up. */
export function useTutorialElement(runner: GameStepContext): GameElement[] {
  const {advanceToNextGame, navigateToGame, setIsHiddenProgressBar} = runner;
  const {currentGameIndex} = runner.states;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const labels = useLabels();
  const choices = useAppSelector(selectChoices);
  const pushAskVariant = useAppSelector(selectPushAskVariant);
  const pickerGroup = useAppSelector(selectPushAskPickerGroup);
  const isRevealEnabled = useAppSelector(selectOnboardingPersonalizedRevealEnabled) ?? false;
  const isPledgeEnabled = useAppSelector(selectOnboardingHoldPledgeEnabled) ?? false;
  // Each learner gets an order of their own, which stays while they choose.
  const [ranks] = useState(() => Array.from({length: 20}, () => Math.random()));

  const isRevealed = isPersonalizedRevealEligible(isRevealEnabled, choices);
  useEffect(() => {
    updateUserProperties({
      '2606_hold_pledge_variant': isPledgeEnabled ? 'variant' : 'control',
      '2607_personalized_reveal_experienced': isRevealed,
      '2607_personalized_reveal_variant': isRevealEnabled ? 'variant' : 'control',
    });
  }, [isPledgeEnabled, isRevealed, isRevealEnabled]);
  // The steps have top bars of their own.
  useEffect(() => setIsHiddenProgressBar(true), [setIsHiddenProgressBar]);

  const steps: readonly TutorialStep[] = getTutorialSteps(choices, {
    isReminderAsked: !isNewPushAskFlow(pushAskVariant),
    pickerGroup,
    isRevealEnabled,
    isPledgeEnabled,
  });
  const goOn = () => advanceToNextGame();
  const finish = () => dispatch(leaveTutorial());
  const step = steps[currentGameIndex];
  const stepBefore = step && BACK_TO[step];
  const back = () =>
    void navigateToGame(stepBefore ? steps.indexOf(stepBefore) : currentGameIndex - 1);
  // The button of the phone leaves the questions. The personal plan asks before it is left.
  const isQuestion = currentGameIndex < steps.indexOf('OnboardingLoading');
  useHardwareBackHandler(isQuestion ? navigation.goBack : back, step !== 'PersonalizedPlan');
  const goOnFromPlan = isPledgeEnabled ? goOn : finish;

  const options = getConstructedSurveyOptions(labels);
  const questions = getConstructedQuestions(labels);
  const ask = (screen: SCREEN, settings?: Partial<SurveyStep>) => (
    <SurveyScreen
      screen={screen}
      items={options[screen]}
      question={questions[screen]}
      onNextScreen={goOn}
      onPreviousScreen={back}
      {...settings}
    />
  );

  const elements: Record<TutorialStep, ReactElement> = {
    name: ask(SCREEN.SIX),
    level: ask(SCREEN.ZERO),
    skills: ask(SCREEN.SEVEN),
    age: ask(SCREEN.ONE),
    studyTime: ask(SCREEN.TWO),
    GoalEstimator: <GoalEstimatorScreen onNextScreen={goOn} onPreviousScreen={back} />,
    reminderBell: ask(SCREEN.TWO, {
      motivationModalOnly: true,
      onSkipReminders: () => void navigateToGame(steps.indexOf('reason')),
    }),
    reminderPicker: ask(SCREEN.THREE),
    reason: ask(SCREEN.FOUR),
    heardAbout: ask(SCREEN.FIVE, {items: shuffle(options[SCREEN.FIVE] ?? [], ranks)}),
    OnboardingLoading: <OnboardingLoading onNextScreen={goOn} />,
    PersonalizedPlan: <PersonalizedPlanScreen onNextScreen={goOn} />,
    TopFeatures: <TopFeaturesScreen onNextScreen={goOnFromPlan} onPreviousScreen={back} />,
    LearningPlan: <LearningPlan onNextScreen={goOnFromPlan} onPreviousScreen={back} />,
    HoldPledge: <HoldPledgeScreen onNextScreen={finish} onPreviousScreen={back} />,
  };
  return steps.map(step => ({element: elements[step]}));
}

const shuffle = <Item,>(items: readonly Item[], ranks: readonly number[]): Item[] =>
  items
    .map((item, index) => ({item, rank: ranks[index] ?? 0}))
    .sort((one, other) => one.rank - other.rank)
    .map(({item}) => item);
