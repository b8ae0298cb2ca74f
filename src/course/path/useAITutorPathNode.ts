import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {useAITutorEntryPoint} from '@/ai-tutor/entryPoint';
import {normaliseUnitId, selectAITutorPathNodesByUnitId} from '@/ai-tutor/lessons/selectors';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {attachAITutorNodeToUnits} from '@/curriculum/tiles/aiTutorIsland';
import type {DisplayUnit} from '@/curriculum/tiles/pathTiles';
import {AITutorTabBarScreen} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

/** The island that offers a unit's first tutor lesson. It shows once the store holds such lessons. */
export function useAITutorPathNode() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const nodesByUnitId = useAppSelector(selectAITutorPathNodesByUnitId);

  // Rows come and go while the path scrolls, but an island counts once for each visit of the tab.
  const [seenInThisVisit, setSeenInThisVisit] = useState<Set<string> | null>(null);
  useFocusEffect(
    useCallback(() => {
      if (isCoursePathActive) setSeenInThisVisit(new Set());
    }, [isCoursePathActive]),
  );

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
    attachAITutorNodes: (units: DisplayUnit[], unitIds: readonly string[]) =>
      isCoursePathActive
        ? attachAITutorNodeToUnits({nodesByUnitId, onImpression, unitIds, units})
        : units,
    startAITutorForUnit: (unitId: string) => {
      const lesson = nodesByUnitId[normaliseUnitId(unitId)]?.lessonId;
      if (lesson) navigation.navigate(AITutorTabBarScreen.AI_TUTOR_ONBOARDING_SCREEN, {lesson});
    },
  };
}
