/*
 * Looks up the stored page of one grammar note by unit, lesson, language pair and kind of course,
 * passes its html to NoteReview and logs one review event when the screen mounts.
 */
import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {selectWordpressGrammars} from '@/content/selectors/unitContent';
import {isSet} from '@/downloads/downloadParams';
import {getFormattedUnitAndLessonID} from '@/lib/contentIds';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useOnMount} from '@/lib/useOnMount';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {NoteReview} from './NoteReview';

export function GrammarReviewScreen({
  route,
}: NativeStackScreenProps<ReviewRoutes, 'grammar-review-scene'>) {
  const {unit = '', lesson = '', localizedTitle} = route.params ?? {};
  const isUniqueCourse = isSet(route.params?.isUniqueCourse);
  const dispatch = useAppDispatch();
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const pages = useAppSelector(state => selectWordpressGrammars(state, isUniqueCourse));
  // Must be built with the same isUniqueCourse that chose the pages above. Without a match the
  // html is undefined and NoteReview takes over the fetching.
  const key = getFormattedUnitAndLessonID(
    unit,
    lesson,
    nativeLanguage,
    targetLanguage,
    isUniqueCourse,
  );

  // Tied to mounting, so later renders, such as the one after the page arrives, don't log the
  // event again.
  useOnMount(() => {
    // An empty id is passed on as it is, because Number('') would report 0 as if it were a real
    // number. '12' becomes 12.
    const numberOf = (id: string) => id && Number(id);
    dispatch(
      logEvent(AnalyticsEventName.REVIEW, {
        content: 'grammar',
        grammar_number: numberOf(lesson),
        unit_id: numberOf(unit),
      }),
    );
  });

  return (
    <NoteReview
      gameType={GAME_TYPES.GRAMMAR}
      unit={unit}
      title={localizedTitle}
      html={pages?.[key]?.html}
    />
  );
}
