import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {buildLessonStartPayload, useUnitAnalytics} from '@/curriculum/lessonStart';
import {useIsRecommendedLesson} from '@/curriculum/useIsRecommendedLesson';
import {DownloadScreen} from '@/downloads/DownloadScreen';
import {readDownloadParams} from '@/downloads/downloadParams';
import {GAME_TYPES} from '@/lib/gameTypes';
import type {RootRoutes} from '@/navigation/routeParams';
import {useExamEngineForLessonStart} from '@/review/quiz-sessions/examEngine';
import {useAppDispatch} from '@/store/hooks';

/** The download screen stands below the course, which knows what the start of a lesson is logged with. */
export function DownloadRoute(props: NativeStackScreenProps<RootRoutes, 'download-screen'>) {
  const dispatch = useAppDispatch();
  const {gameType, lesson, recommended: given, unit} = readDownloadParams(props.route.params);
  const {isRecommended, isResolved} = useIsRecommendedLesson({unit, lesson, gameType});
  const recommended = given ?? (isResolved ? isRecommended : undefined);
  const {unit_id, unit_storage_id} = useUnitAnalytics(unit, {recommended});
  const examEngineOf = useExamEngineForLessonStart();

  function logStart() {
    const payload = buildLessonStartPayload({
      examEngine: gameType === GAME_TYPES.EXAM ? examEngineOf(unit) : undefined,
      gameType: gameType ?? GAME_TYPES.LESSON,
      lesson,
      recommended,
      unitId: unit_id,
      unitStorageId: unit_storage_id,
    });
    dispatch(logEvent(AnalyticsEventName.LESSON_START, payload));
  }

  return (
    <DownloadScreen
      // A link may ask for something else while the screen is open.
      key={JSON.stringify(props.route.params)}
      {...props}
      lessonStart={{recommended, log: logStart}}
    />
  );
}
