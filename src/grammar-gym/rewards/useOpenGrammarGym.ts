/*
 * Gives a function that opens the gym for a scene. It logs the lesson start first and then
 * navigates, using the same scene for both, so the event and the screen speak of the same lesson.
 */
import {useNavigation} from '@react-navigation/native';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getGrammarGymLessonProperties} from '@/curriculum/lessonEvents';
import {CourseProgressionRoute} from '@/navigation/routeNames';
import type {GrammarGymScene} from '@/navigation/routeParams';
import {useAppDispatch} from '@/store/hooks';

export function useOpenGrammarGym() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  return (scene: GrammarGymScene) => {
    dispatch(logEvent(AnalyticsEventName.LESSON_START, getGrammarGymLessonProperties(scene)));
    navigation.navigate(CourseProgressionRoute.GRAMMAR_GYM_SCENE, scene);
  };
}
