/*
 * Connects NoteOverview to the culture notes in the store: which notes to list, whether the titles
 * are known, and whether a note's page is already stored. Opening a note also logs a review event,
 * which the grammar counterpart leaves to its review screen.
 */
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {
  getAllLearntCultureNoteContent,
  getCultureNoteContentForCurriculumUnits,
} from '@/content/selectors/learntContent';
import {selectLearntCultureNoteContent} from '@/content/selectors/uniqueCourse';
import {getFormattedCultureNoteUnitID} from '@/lib/contentIds';
import {REVIEW} from '@/lib/reviewTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {NoteOverview} from './NoteOverview';

export function CultureNoteOverview() {
  const dispatch = useAppDispatch();
  // Preferred over all learnt notes. The fallback applies only to null or undefined, so an empty
  // list for the curriculum stays empty.
  const ofCourse = useAppSelector(getCultureNoteContentForCurriculumUnits);
  const learnt = useAppSelector(getAllLearntCultureNoteContent);
  const stored = useAppSelector(grammarAndCultureSelectors.selectCultureNote);
  const titles = useAppSelector(grammarAndCultureSelectors.selectCultureTitles);
  // An empty category counts as an answer too: with titles null and a category of length 0,
  // hasTitles is true and no fetch is started.
  const category = useAppSelector(grammarAndCultureSelectors.selectCultureCategory);
  // The selector call inside the JSX is still a hook and must run on every render, so it can't be
  // moved behind a condition.
  return (
    <NoteOverview
      type={REVIEW.CULTURE_NOTE}
      notes={ofCourse ?? learnt}
      hasTitles={titles !== null || category?.length === 0}
      hasUniqueCourseNotes={useAppSelector(selectLearntCultureNoteContent).length > 0}
      isStored={({unit}) => !!stored?.[getFormattedCultureNoteUnitID(unit, '', '', false)]}
      onOpen={({slug, unit}) =>
        dispatch(
          logEvent(AnalyticsEventName.REVIEW, {
            content: 'culture_note',
            culture_note: slug,
            unit_id: Number(unit),
          }),
        )
      }
    />
  );
}
