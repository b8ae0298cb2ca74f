/*
 * Looks up the stored page of one culture note from the route params and the current language
 * pair, and hands its html to NoteReview.
 */
import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {selectWordpressCultureNotes} from '@/content/selectors/unitContent';
import {isSet} from '@/downloads/downloadParams';
import {getFormattedCultureNoteUnitID} from '@/lib/contentIds';
import {GAME_TYPES} from '@/lib/gameTypes';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {useAppSelector} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {NoteReview} from './NoteReview';

export function CultureNoteReviewScreen({
  route,
}: NativeStackScreenProps<ReviewRoutes, 'culture-note-review-scene'>) {
  // The params may be absent altogether; unit is then an empty string and the title is left to
  // NoteReview's default.
  const {unit = '', localizedTitle} = route.params ?? {};
  const isUniqueCourse = isSet(route.params?.isUniqueCourse);
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const notes = useAppSelector(state => selectWordpressCultureNotes(state, isUniqueCourse));
  // The same isUniqueCourse chooses the collection and shapes the key, so the two must change
  // together. A missing collection or entry gives undefined html, which NoteReview treats as not
  // on the device.
  const key = getFormattedCultureNoteUnitID(unit, nativeLanguage, targetLanguage, isUniqueCourse);
  return (
    <NoteReview
      gameType={GAME_TYPES.CULTURE_NOTE}
      unit={unit}
      title={localizedTitle}
      html={notes?.[key]?.html}
    />
  );
}
