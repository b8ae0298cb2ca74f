import {selectOnboardingHoldPledgeEnabled} from '@/config/remote/selectors';
import {leaveTutorial} from '@/result/flow/leaveTutorial';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectChoices} from '@/store/slices/storage';
import {LearningPlan} from '../plan/LearningPlan';
import {PersonalizedPlanScreen} from '../plan/PersonalizedPlanScreen';
import {TopFeaturesScreen} from '../plan/TopFeaturesScreen';
import {HoldPledgeScreen} from '../pledge/HoldPledgeScreen';
import {goBy, type Runner, resolvePostLoadingScreenKeys, type TutorialStep} from './tutorialSteps';

/** The plan that the answers lead to, the promise to keep it, and the way to the sign-up. */
export function useTutorialPostLoadingFlow(
  runner: Runner,
  isRevealEnabled: boolean,
): TutorialStep[] {
  const dispatch = useAppDispatch();
  const choices = useAppSelector(selectChoices);
  const isPledgeEnabled = useAppSelector(selectOnboardingHoldPledgeEnabled);
  const goOn = () => runner.advanceToNextGame();
  const finish = () => dispatch(leaveTutorial());
  const back = () => goBy(runner, -1);
  const goOnFromPlan = isPledgeEnabled ? goOn : finish;
  const elements = {
    PersonalizedPlan: <PersonalizedPlanScreen onNextScreen={goOn} />,
    TopFeatures: <TopFeaturesScreen onNextScreen={goOnFromPlan} onPreviousScreen={back} />,
    // Its plan is made already: back to the last question.
    LearningPlan: (
      <LearningPlan onNextScreen={goOnFromPlan} onPreviousScreen={() => goBy(runner, -2)} />
    ),
    HoldPledge: <HoldPledgeScreen onNextScreen={finish} onPreviousScreen={back} />,
  };
  return resolvePostLoadingScreenKeys(isRevealEnabled, choices, isPledgeEnabled).map(key => ({
    key,
    element: elements[key],
  }));
}
