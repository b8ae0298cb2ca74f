import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {startSpan} from '@/backend/performanceSpans';
import {failDownload} from '@/content/files/reportDownloadError';
import {selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {downloadSpecificUnitContent} from '@/content/unique-course/downloadSpecificUnitContent';
import {GAME_TYPES} from '@/lib/gameTypes';
import {formatUnitNumberMinusOne} from '@/lib/unitIds';
import {GameScreen, ReviewTabBarScreen, UNIT_SCREEN} from '@/navigation/routeNames';
import type {RootRoutes} from '@/navigation/routeParams';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {AlertModal} from '@/ui/sheets/AlertModal';
import {useText} from '@/ui/texts/useLabels';
import {ContentUpdatedSheet} from './ContentUpdatedSheet';
import {DownloadProgress} from './DownloadProgress';
import {downloadLabels} from './downloadLabels';
import {courseUnitId, isDownloadId, readDownloadParams} from './downloadParams';
import {reviewSceneOf} from './unitCheck';
import {useWaitingScreen} from './useWaitingScreen';

const NEXT_SCREEN_MS = 500;
const LABELS_MS = 1000;
const SPAN = VANTU_SCREENS.DownloadScreen;

type Props = NativeStackScreenProps<RootRoutes, 'course-download-screen'>;

/** The download screen of unique courses: fetches a unit, or those of a review exam, and makes way. */
export function CourseDownloadScreen(props: Props) {
  // Opening the screen from itself only changes its parameters.
  return <CourseDownload key={JSON.stringify(props.route.params)} {...props} />;
}

function CourseDownload({navigation, route}: Props) {
  const text = useText();
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const {failure, isFocused, watch, goBackIn, leave, replaceIn} = useWaitingScreen(navigation);
  const params = readDownloadParams(route.params);
  const {isLessonRelated, isReviewExam, isUniqueCourse} = params;
  const languages = useAppSelector(selectLanguageState);
  const unit = courseUnitId(params.unit, languages);

  const [progress, setProgress] = useState(0);
  const isBusy = useRef(false);

  const courseCount = useAppSelector(state => selectDownloadedCourses(state).length);
  const [isDownloading] = useAppSelector(uiSelectors.selectCourseDownloadState);
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isDeepLink = useAppSelector(uiSelectors.selectIsDeepLinkClicked);

  const onProgress = (percentage: number) => setProgress(Math.max(0, percentage));

  function checkUnitContent(): void {
    const endSpan = startSpan(`${SPAN}_UnitDownload`);
    if (isUniqueCourse) dispatch(uiActions.setIsUniqueCourseSelected(true));
    const units = isReviewExam
      ? params.randomLearntExamUnits.map(id => courseUnitId(id, languages))
      : [unit].filter(Boolean);
    const onDevice = selectDownloadedCourses(getState());
    if (units.every(id => onDevice.includes(id))) {
      if (isReviewExam || unit) openNext();
    } else if (!isBusy.current) {
      download(units);
    }
    endSpan();
  }

  function download(units: string[]): void {
    const unknown = units.find(id => !isDownloadId(id));
    if (unknown !== undefined) {
      dispatch(failDownload(new Error(`There is no unit "${unknown}"`)));
      return;
    }
    dispatch(uiActions.setIsUniqueCourseSelected(true));
    isBusy.current = true;
    for (const id of units) void watch(dispatch(downloadSpecificUnitContent(id, onProgress)));
  }

  function openNext(): void {
    isBusy.current = false;
    const {isCulture, isDialog, isFlashCard, isGrammar, isVocabulary} = params;
    if (isReviewExam) {
      const game = {gameType: GAME_TYPES.REVIEW_EXAM, unit};
      const {GAMES_SCREEN} = GameScreen;
      replaceIn(NEXT_SCREEN_MS, GAMES_SCREEN, {screen: GAMES_SCREEN, params: game});
    } else if (isFlashCard || isVocabulary || isDialog || isCulture || isGrammar) {
      const {learntLessonIDs, localizedTitle, title} = params;
      const lesson = params.lesson || '01';
      const review = {isUniqueCourse, learntLessonIDs, lesson, localizedTitle, title, unit};
      const [screen] = reviewSceneOf(params);
      replaceIn(NEXT_SCREEN_MS, ReviewTabBarScreen.REVIEW_ROOT, {screen, params: review});
    } else {
      replaceIn(NEXT_SCREEN_MS, UNIT_SCREEN, {unit: formatUnitNumberMinusOne(unit)});
    }
  }

  async function checkLabels(): Promise<void> {
    if (unit || isReviewExam || isBusy.current) return;
    isBusy.current = true;
    const haveCome = await dispatch(downloadLabels(onProgress));
    isBusy.current = false;
    if (haveCome) goBackIn(LABELS_MS);
  }

  const onUnitTrigger = useEffectEvent(checkUnitContent);
  const onLabelsTrigger = useEffectEvent(checkLabels);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new unit may be the one
  useEffect(() => {
    if (isFocused && !isDownloading) onUnitTrigger();
  }, [isFocused, isDownloading, courseCount]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another language has other texts
  useEffect(() => {
    if (isFocused) void onLabelsTrigger();
  }, [isFocused, languages.nativeLanguage]);

  return (
    <VUSafeContainerView testID="DownloadScreen" ignoreBottomPadding>
      <DownloadProgress isLessonRelated={isLessonRelated} progress={progress} />
      <AlertModal
        isVisible={!!failure}
        // Which file the storage didn't give is for the reports.
        message={failure?.code === 'DownloadError' ? text('txt_time_out_desc') : failure?.message}
        buttonText={text('afterBuy_txt_back')}
        onButtonPress={leave}
        testID="CourseDownloadScreen.Error"
      />
      {isReachable || isUniqueCourse || isDeepLink || failure ? null : (
        <ContentUpdatedSheet onLeave={leave} />
      )}
    </VUSafeContainerView>
  );
}
