/** @jest-environment ./jest.browser.js */
import {renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import type {GameStepContext} from '@/exercise/contract';
import {createLearnerStore} from '@/progress/testing';
import type {SurveyStep} from '../survey/useSurvey';
import {useTutorialElement} from './useTutorialElement';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({goBack: () => {}}),
}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: () => {}}));

type Arms = {asked?: 'old_survey'; group?: 'A' | 'B'; reveal?: boolean; pledge?: boolean};

const navigateToGame = jest.fn();
function openSteps({asked, group, reveal, pledge}: Arms, currentGameIndex = 0, skill = 'speaking') {
  const store = createLearnerStore({
    localSettings: {pushAskVariant: asked, pushAskPickerGroup: group} as never,
    configs: {
      remoteConfigs: {
        onboardingPersonalizedRevealEnabled: reveal,
        onboardingHoldPledgeEnabled: pledge,
      },
    } as never,
    storage: {choices: {languageAspect: [skill]}} as never,
  });
  const runner = {
    states: {currentGameIndex},
    navigateToGame,
    setIsHiddenProgressBar: () => {},
  } as unknown as GameStepContext;
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  return renderHook(() => useTutorialElement(runner), {wrapper}).result.current;
}

const PLAIN = ['GoalEstimator', 'four', 'five', 'OnboardingLoading'];
test.each<[string, Arms, string[]]>([
  ['no experiment', {}, [...PLAIN, 'LearningPlan']],
  [
    'the reminder with its picker',
    {asked: 'old_survey'},
    ['GoalEstimator', 'two-motivation-modal', 'three', ...PLAIN.slice(1), 'LearningPlan'],
  ],
  [
    'the reminder without one',
    {asked: 'old_survey', group: 'B'},
    ['GoalEstimator', 'two-motivation-modal', ...PLAIN.slice(1), 'LearningPlan'],
  ],
  [
    'the personal plan and the pledge',
    {reveal: true, pledge: true},
    [...PLAIN, 'PersonalizedPlan', 'TopFeatures', 'HoldPledge'],
  ],
])('the steps after the first questions with %s', (_, arms, steps) => {
  const keys = openSteps(arms).map(({key}) => key?.replace('SurveyScreen-', ''));
  expect(keys.slice(5)).toEqual(steps);
});

test('without a skill there is no personal plan', () => {
  expect(openSteps({reveal: true}, 0, ' ').at(-1)?.key).toBe('LearningPlan');
});

test('who skips the reminder gets no picker, and going back leads past the bell', () => {
  const bell = openSteps({asked: 'old_survey'}, 6)[6]?.element.props as SurveyStep;
  bell.onSkipReminders?.();
  expect(navigateToGame).toHaveBeenLastCalledWith(8);
  const picker = openSteps({asked: 'old_survey'}, 7)[7]?.element.props as SurveyStep;
  picker.onPreviousScreen();
  expect(navigateToGame).toHaveBeenLastCalledWith(5);
});
