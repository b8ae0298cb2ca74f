import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {startSpan} from '@/backend/performanceSpans';
import {fetchChinaChatbotModule} from '@/content/china/fetchChinaChatbot';
import {fetchChinaUnitContent} from '@/content/china/fetchChinaUnitContent';
import {fetchChatbotModule} from '@/content/dialogue-trainer/fetchChatbot';
import {getDownloadedChatBots} from '@/content/dialogue-trainer/selectors';
import {fetchUnitContent} from '@/content/download/fetchUnitContent';
import {failDownload} from '@/content/files/reportDownloadError';
import {selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {downloadSpecificUnitContent} from '@/content/unique-course/downloadSpecificUnitContent';
import {formatUnitNumberMinusOne} from '@/lib/unitIds';
import {DialogTabBarScreen} from '@/navigation/routeNames';
import type {RootRoutes} from '@/navigation/routeParams';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {
  selectIsUserLoggedIn,
  selectLanguageState,
  selectNativeLanguageCode,
} from '@/store/slices/auth';
import {
  getIsAppInChina,
  getIsStartFirstLesson,
  updateIsStartFirstLesson,
} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {RequestTimeOut} from '@/ui/sheets/RequestTimeOut';
import {ContentUpdatedSheet} from './ContentUpdatedSheet';
import {DownloadProgress} from './DownloadProgress';
import {downloadLabels} from './downloadLabels';
import {isDownloadId, readDownloadParams} from './downloadParams';
import {checkUnits, type UnitStep} from './unitCheck';
import {useWaitingScreen} from './useWaitingScreen';

const NEXT_SCREEN_MS = 500;
const LABELS_MS = 1000;
const DIALOGUE_MS = 1500;
const SPAN = VANTU_SCREENS.DownloadScreen;

type DownloadScreenProps = NativeStackScreenProps<RootRoutes, 'download-screen'> & {
  /** Of the lesson that the download is for. */
  lessonStart: {
    /** Undefined until it is known whether it is the recommended lesson. */
    recommended: boolean | undefined;
    log: () => void;
  };
};

/**
 * Fetches what the next screen needs (units, a dialogue or the interface texts) and makes way for
 * it. Downloads never fail towards this screen: it watches the lists of what is on the device and
 * the error of the UI state.
 */
export function DownloadScreen({navigation, route, lessonStart}: DownloadScreenProps) {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  // Here ends the way of a link; the flag would hold back remote values for as long as it stands.
  const endDeepLink = () => dispatch(uiActions.setIsDeepLinkClicked(false));
  const {failure, forgetFailure, isFocused, watch, goBackIn, leave, replaceIn} = useWaitingScreen(
    navigation,
    endDeepLink,
  );
  const params = readDownloadParams(route.params);
  const {chatbot, isLessonRelated, isSavedWord} = params;

  const [progress, setProgress] = useState(0);
  /** Until it has come anew, the unit counts as missing here; elsewhere its lessons stay open. */
  const [isIncomplete, setIncomplete] = useState(params.isIncomplete);
  const isBusy = useRef(false);
  const isStartLogged = useRef(false);
  /** Stays true when a check runs again, although the first one has cleared the setting. */
  const isFirstLesson = useRef(false);

  const unitCount = useAppSelector(state => getDownloadedUnits(state).length);
  const courseCount = useAppSelector(state => selectDownloadedCourses(state).length);
  const dialogueCount = useAppSelector(state => getDownloadedChatBots(state).length);
  const [isDownloading] = useAppSelector(uiSelectors.selectUnitDownloadState);
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isDeepLink = useAppSelector(uiSelectors.selectIsDeepLinkClicked);
  const nativeLanguage = useAppSelector(selectNativeLanguageCode);
  const isRecommendationKnown = lessonStart.recommended !== undefined;

  // Some downloads begin to count below zero.
  const onProgress = (percentage: number) => setProgress(Math.max(0, percentage));

  async function checkLabels(): Promise<void> {
    const {isVocabulary, isGrammar, isReviewExam, unit} = params;
    const isForContent = isVocabulary || isGrammar || isReviewExam || isSavedWord;
    if (chatbot || unit || isForContent || isBusy.current) return;
    isBusy.current = true;
    const haveCome = await dispatch(downloadLabels(onProgress));
    isBusy.current = false;
    if (haveCome) goBackIn(LABELS_MS);
  }

  function checkUnitContent(): void {
    const endSpan = startSpan(`${SPAN}_UnitDownload`);
    const state = getState();
    isFirstLesson.current = isFirstLesson.current || getIsStartFirstLesson(state);
    const downloadedUnits = getDownloadedUnits(state);
    const step = checkUnits(params, {
      ...selectLanguageState(state),
      downloadedUnits: isIncomplete
        ? downloadedUnits.filter(unit => unit !== params.unit)
        : downloadedUnits,
      downloadedCourses: selectDownloadedCourses(state),
      isUserLoggedIn: selectIsUserLoggedIn(state),
      isStartFirstLesson: isFirstLesson.current,
      isBusy: isBusy.current,
      recommended: lessonStart.recommended,
    });
    if (step) follow(step);
    endSpan();
  }

  function follow(step: UnitStep): void {
    if (step.type === 'refuse') {
      dispatch(failDownload(new Error(`There is no unit "${step.unit}"`)));
      return;
    }
    isBusy.current = step.type === 'download';
    if (step.type === 'download') {
      const isInChina = getIsAppInChina(getState());
      const fetchUnit = isInChina ? fetchChinaUnitContent : fetchUnitContent;
      for (const unit of step.units) {
        void watch(dispatch(fetchUnit(unit, onProgress))).then(hasCome => {
          if (hasCome) setIncomplete(false);
        });
      }
      for (const unit of step.courseUnits) {
        void watch(dispatch(downloadSpecificUnitContent(unit, onProgress)));
      }
    } else if (step.type === 'open') {
      // A link may have opened the other course before.
      dispatch(uiActions.setIsUniqueCourseSelected(params.isUniqueCourse));
      if (step.startsLesson) startLesson();
      replaceIn(NEXT_SCREEN_MS, step.next.name, step.next.params);
    }
  }

  /** Whoever taps a lesson logs its start; behind a link there was nobody to do so. */
  function startLesson(): void {
    if (getIsStartFirstLesson(getState())) dispatch(updateIsStartFirstLesson(false));
    if (isDeepLink && !isStartLogged.current) {
      isStartLogged.current = true;
      lessonStart.log();
    }
  }

  function checkDialogue(): void {
    if (!chatbot) return;
    const endSpan = startSpan(`${SPAN}.ChatbotDownload`);
    if (getDownloadedChatBots(getState()).includes(chatbot)) {
      isBusy.current = false;
      replaceIn(DIALOGUE_MS, DialogTabBarScreen.DIALOG_ROOT, {
        screen: DialogTabBarScreen.DIALOG_SCREEN,
        params: {chatbot: Number(formatUnitNumberMinusOne(chatbot))},
      });
    } else if (!isBusy.current) {
      isBusy.current = true;
      fetchDialogue();
    }
    endSpan();
  }

  function fetchDialogue(): void {
    if (!isDownloadId(chatbot)) {
      dispatch(failDownload(new Error(`There is no dialogue "${chatbot}"`)));
    } else {
      const fetch = getIsAppInChina(getState()) ? fetchChinaChatbotModule : fetchChatbotModule;
      void watch(dispatch(fetch(chatbot, onProgress)));
    }
  }

  const onLabelsTrigger = useEffectEvent(checkLabels);
  const onUnitTrigger = useEffectEvent(() => {
    // Another download may have begun since this was drawn, perhaps of the same unit.
    const [isRunning] = uiSelectors.selectUnitDownloadState(getState());
    if (!isRunning) checkUnitContent();
  });
  const onDialogueTrigger = useEffectEvent(checkDialogue);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another language has other texts
  useEffect(() => {
    if (isFocused) void onLabelsTrigger();
  }, [isFocused, nativeLanguage]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these may bring the unit on
  useEffect(() => {
    if (isFocused) onUnitTrigger();
  }, [isFocused, isDownloading, isIncomplete, unitCount, courseCount, isRecommendationKnown]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an error that is gone allows another try
  useEffect(() => {
    if (isFocused) onDialogueTrigger();
  }, [isFocused, dialogueCount, failure, progress]);

  function retry(): void {
    forgetFailure();
    setProgress(0);
    isBusy.current = false;
    void checkLabels();
    checkUnitContent();
    checkDialogue();
  }

  // What fails without the internet is no news; once it is back, the learner decides about another try.
  const isOffline = !isReachable && !isDeepLink;
  return (
    <VUSafeContainerView testID="DownloadScreen">
      <DownloadProgress isLessonRelated={isLessonRelated} progress={progress} />
      <RequestTimeOut
        isVisible={!isOffline && !!failure}
        onRetry={retry}
        onGoBack={leave}
        onDismiss={() => {}}
      />
      {isOffline ? <ContentUpdatedSheet onLeave={leave} /> : null}
    </VUSafeContainerView>
  );
}
