import {type NavigationProp, useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {selectAITutorLesson, selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorUnitText} from '@/ai-tutor/lessons/unitValues';
import {leaveAITutorRoomEntered} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {logAITutorLessonStart} from '@/ai-tutor/start/logAITutorLessonStart';
import {type AITutorRoomAccess, startAITutorLesson} from '@/ai-tutor/start/startAITutorLesson';
import {leaveAITutorFlow, useAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {useOnMount} from '@/lib/useOnMount';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppStore} from '@/store/hooks';

type RoomParams = NonNullable<HomeRoutes['ai-tutor-room']>;

/**
 * What lets the learner into the lesson's room: from the route, or asked for. Null until it is there.
 * Without a way in, the screen gives way to where the learner came from.
 */
export function useRoomAccess(
  navigation: NavigationProp<HomeRoutes>,
  {lessonId = '', token, url}: RoomParams,
) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {isCoursePathActive} = useAITutorEntryPoint();
  const [access, setAccess] = useState<AITutorRoomAccess | null>(() =>
    token && url ? {token, serverUrl: url} : null,
  );
  const hasLeft = useRef(false);

  const [isLeaving, setIsLeaving] = useState(false);
  const leave = () => {
    hasLeft.current = true;
    setIsLeaving(true);
  };
  // What a link has opened above the room stays until the learner closes it.
  const isFocused = useIsFocused();
  const goBack = useEffectEvent(() => leaveAITutorFlow(navigation, isCoursePathActive));
  useEffect(() => {
    if (isLeaving && isFocused) goBack();
  }, [isLeaving, isFocused]);

  useOnMount(() => {
    const unitNumber = selectAITutorLessonUnitNumber(lessonId)(store.getState());
    const unitId = getAITutorUnitText(lessonId, unitNumber);

    async function fetchAccess() {
      const lesson = selectAITutorLesson(lessonId)(store.getState());
      if (!lesson) return leave();
      const fetched = await dispatch(startAITutorLesson(lesson, () => !hasLeft.current));
      // The learner is somewhere else by now, and must not be taken away from there.
      if (hasLeft.current) return;
      if (!fetched) {
        const error = new Error('AI Tutor room token fetch returned empty response');
        reportAITutorError(error, 'roomTokenFetch', {lessonId});
        return leave();
      }
      dispatch(logAITutorLessonStart(lessonId, isCoursePathActive));
      setAccess(fetched);
      leaveAITutorRoomEntered({lessonId, tokenSource: 'fetched', unitId});
    }

    hasLeft.current = false;
    if (token && url) leaveAITutorRoomEntered({lessonId, tokenSource: 'route', unitId});
    if (!token) void fetchAccess();
    return () => {
      hasLeft.current = true;
    };
  });

  return {access, leave};
}
