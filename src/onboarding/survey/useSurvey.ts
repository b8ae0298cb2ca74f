import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {logTapPushAsk} from '@/notifications/permission/pushAskEvents';
import {toggleScheduledNotificationsModal} from '@/notifications/schedule/reminderThunks';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectChoices, updateUserChoices} from '@/store/slices/storage';
import {useLabels} from '@/ui/texts/useLabels';
import {useOnboardingPushAskEvents} from '../push-ask/useOnboardingPushAskEvents';
import {usePushAskNoPicker} from '../push-ask/usePushAskNoPicker';
import {useRemindersForegroundAdvance} from '../push-ask/useRemindersForegroundAdvance';
import {
  getConstructedMotivationalScreen,
  languageLevel,
  type MotivationContent,
  SCREEN,
  SURVEY,
  type SurveyOption,
  type SurveyQuestion,
  surveyEventName,
} from './surveyContent';
import {useSurveyChoiceSelection} from './useSurveyChoiceSelection';

export type SurveyStep = {
  screen: SCREEN;
  items?: readonly SurveyOption[];
  question?: SurveyQuestion;
  /** The step asks whether to remind, in place of its question. */
  motivationModalOnly?: boolean;
  onNextScreen: () => void;
  onPreviousScreen: () => void;
  onSkipReminders?: () => void;
};

const NO_OPTIONS: readonly SurveyOption[] = [];

/** Keeps the answers of all steps for as long as one survey step follows the other. */
export function useSurvey({
  screen,
  items = NO_OPTIONS,
  motivationModalOnly: isBell = false,
  onNextScreen,
  onPreviousScreen,
  onSkipReminders,
}: SurveyStep) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const labels = useLabels();
  const level = useAppSelector(selectChoices).languageLevel;
  const {selectedItem: selected, ...selection} = useSurveyChoiceSelection(screen, items);
  const [name, setName] = useState('');
  const [message, setMessage] = useState<MotivationContent>();
  const isPicker = screen === SCREEN.THREE;
  const isName = screen === SCREEN.SIX;
  const isGoal = screen === SCREEN.GOAL_ESTIMATOR;
  const {group, presetTime, onYes} = usePushAskNoPicker({isBellScreen: isBell});
  const logSkip = useOnboardingPushAskEvents(isBell, isPicker);
  useRemindersForegroundAdvance(isPicker, onNextScreen);

  useEffect(() => {
    leaveOnboardingBreadcrumb('Onboarding: SurveyScreen viewed', {
      languageLevel: level,
      screen,
      screenLabel: isGoal ? 'time_to_goal_estimator' : SURVEY[screen]?.name,
    });
  }, [screen, isGoal, level]);

  function report() {
    if (isName) {
      dispatch(logScreenViewEvent('enter_name'));
      return;
    }
    const screen_name = surveyEventName[screen] ?? '';
    const value = selected.length === 1 ? selected[0] : selected;
    const property = SURVEY[screen]?.property ?? screen_name;
    dispatch(logEvent(AnalyticsEventName.SCREEN_VIEW, {screen_name}, {[property]: value}));
  }

  function store() {
    const {choice, hasSeveralAnswers} = SURVEY[screen] ?? {};
    if (!choice) return;
    const answer = isName ? name : (selected[0] ?? '');
    dispatch(updateUserChoices(choice, hasSeveralAnswers ? [...selected] : answer));
  }

  function goOn() {
    leaveOnboardingBreadcrumb('Onboarding: Survey Continue pressed', {
      isNameScreen: isName,
      nameLength: isName ? name.length : 0,
      screen,
      selectedChoiceIds: selected.join(','),
      selectedChoicesCount: selected.length,
    });
    if (isGoal) {
      onNextScreen();
    } else if (isBell && group === 'B') {
      void onYes(onNextScreen);
    } else if (isBell) {
      logTapPushAsk('onboarding', 'yes');
      onNextScreen();
    } else if (message) {
      setMessage(undefined);
    } else {
      report();
      store();
      // The mascot answers at the top of the next step.
      const levelIndex = languageLevel.indexOf(selected[0] ?? '');
      setMessage(getConstructedMotivationalScreen(levelIndex, labels)[screen]);
      onNextScreen();
    }
  }

  return {
    isPicker,
    isName,
    name,
    setName,
    selected,
    ...selection,
    message: isBell ? undefined : message,
    presetTime,
    canGoOn: isBell || isGoal || !!message || (isName ? name !== '' : selected.length > 0),
    goOn,
    goBack() {
      if (isName) {
        navigation.goBack();
        return;
      }
      onPreviousScreen();
      setMessage(undefined);
    },
    skipReminders() {
      leaveOnboardingBreadcrumb('Onboarding: Questions skip reminder confirmed', {screen});
      logSkip();
      (onSkipReminders ?? onNextScreen)();
      // They may have been switched on before the learner came back to the question.
      dispatch(toggleScheduledNotificationsModal(false));
    },
  };
}
