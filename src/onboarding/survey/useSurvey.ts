import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {logTapPushAsk, logTapPushAskPicker} from '@/notifications/permission/pushAskEvents';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectChoices, updateUserChoices} from '@/store/slices/storage';
import {useLabels} from '@/ui/texts/useLabels';
import {leaveOnboardingBreadcrumb} from '../breadcrumbs';
import {usePushAskNoPicker} from '../push-ask/usePushAskNoPicker';
import {useRemindersForegroundAdvance} from '../push-ask/useRemindersForegroundAdvance';
import {chooseOption} from './chooseOption';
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
const NO_IDS: readonly string[] = [];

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
  const [answers, setAnswers] = useState<Partial<Record<SCREEN, readonly string[]>>>({});
  const [name, setName] = useState('');
  const [message, setMessage] = useState<MotivationContent>();
  const isPicker = screen === SCREEN.THREE;
  const isName = screen === SCREEN.SIX;
  const selected = answers[screen] ?? NO_IDS;
  const {presetTime, onYes} = usePushAskNoPicker(isBell);
  useRemindersForegroundAdvance(isPicker, onNextScreen);

  useEffect(() => {
    leaveOnboardingBreadcrumb('Onboarding: SurveyScreen viewed', {
      languageLevel: level,
      screen,
      screenLabel: SURVEY[screen]?.name,
    });
  }, [screen, level]);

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
    if (isBell) {
      void onYes(onNextScreen);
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
    choose: (id: string) =>
      setAnswers({...answers, [screen]: chooseOption(screen, items, selected, id)}),
    message: isBell ? undefined : message,
    presetTime,
    canGoOn: isBell || !!message || (isName ? name !== '' : selected.length > 0),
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
      if (isBell) logTapPushAsk('onboarding', 'skip');
      else logTapPushAskPicker('skip');
      (onSkipReminders ?? onNextScreen)();
    },
  };
}
