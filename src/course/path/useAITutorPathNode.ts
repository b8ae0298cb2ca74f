/*
 * Puts tutor lessons on the path: it has the lessons fetched into the store, adds an island to the
 * units that have a node, and starts the lesson when an island is pressed. The islands and the
 * start both read the same nodes from the store, so what is shown and what is started agree. It
 * also logs views of the islands, once per unit for each visit of the tab. The caller attaches the
 * nodes while building its tiles and calls the start from its press handler.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useState} from 'react';
import {
  normaliseUnitId,
  selectAITutorLessons,
  selectAITutorPathNodesByUnitId,
} from '@/ai-tutor/lessons/selectors';
import {useStartAITutorLesson} from '@/ai-tutor/start/useStartAITutorLesson';
import {useAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {BugTracker} from '@/backend/errors/bugTracker';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {attachAITutorNodeToUnits} from '@/curriculum/tiles/aiTutorIsland';
import type {DisplayUnit} from '@/curriculum/tiles/pathTiles';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';

/** Above the hook, for the compiler leaves out a function that holds an `import()`. */
const loadLessons = () => import('@/ai-tutor/catalogue/fetchAITutorLessons');

/** The island that offers a unit's first tutor lesson. */
export function useAITutorPathNode() {
  const dispatch = useAppDispatch();
  const isSdkReady = useIsSdkReady();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const nodesByUnitId = useAppSelector(selectAITutorPathNodesByUnitId);
  const lessons = useAppSelector(selectAITutorLessons);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const {isStarting, startLesson} = useStartAITutorLesson();

  // Runs again when the target language changes, since the fetch itself is given no language here.
  useEffect(() => {
    if (!isCoursePathActive || !isSdkReady || !targetLanguage) return;
    // The module is imported only once the tutor is active on the path. The second argument of
    // then takes the failure of that import.
    loadLessons().then(
      ({fetchAITutorLessons}) => dispatch(fetchAITutorLessons()),
      BugTracker.notify,
    );
  }, [dispatch, isCoursePathActive, isSdkReady, targetLanguage]);

  // Rows come and go while the path scrolls, but an island counts once for each visit of the tab.
  const [seenInThisVisit, setSeenInThisVisit] = useState<Set<string> | null>(null);
  // The callback must stay the same between renders. A new one would run the effect again and
  // empty the set in the middle of a visit, so islands would be counted twice.
  useFocusEffect(
    useCallback(() => {
      if (isCoursePathActive) setSeenInThisVisit(new Set());
    }, [isCoursePathActive]),
  );

  // The set is changed in place on purpose of no render: scrolling calls this often, and nothing
  // on screen depends on it. Before the first focus it is null and nothing is counted.
  function onImpression(unitId: string) {
    const node = nodesByUnitId[unitId];
    if (!node || !seenInThisVisit || seenInThisVisit.has(unitId)) return;
    seenInThisVisit.add(unitId);
    dispatch(
      logEvent(AnalyticsEventName.VIEW_AI_TUTOR_PATH_NODE, {
        lesson_id: node.lessonId,
        state: node.isCompleted ? 'completed' : 'not_started',
        unit_id: node.unitNumber,
      }),
    );
  }

  return {
    isTutorStarting: isStarting,
    // When the tutor is not active on the path, the very same array comes back.
    attachAITutorNodes: (units: DisplayUnit[], unitIds: readonly string[]) =>
      isCoursePathActive
        ? attachAITutorNodeToUnits({nodesByUnitId, onImpression, unitIds, units})
        : units,
    startAITutorForUnit: (unitId: string) => {
      // A unit without a node gives an undefined lesson id, which matches no lesson that has one,
      // so the press does nothing.
      const node = nodesByUnitId[normaliseUnitId(unitId)];
      const lesson = lessons.find(({lessonId}) => lessonId === node?.lessonId);
      // The promise is not awaited; the screen follows the start through isTutorStarting.
      if (lesson) void startLesson(lesson);
    },
  };
}
