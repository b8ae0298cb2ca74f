/*
 * Connects NoteOverview to the grammar notes in the store, choosing the list, telling whether
 * titles are known and checking whether a page is stored. Unlike culture notes, the lookup takes
 * the lesson as well as the unit.
 */
import {
  getAllLearntGrammarContent,
  getGrammarContentForCurriculumUnits,
} from '@/content/selectors/learntContent';
import {selectLearntGrammarContent} from '@/content/selectors/uniqueCourse';
import {getFormattedUnitAndLessonID} from '@/lib/contentIds';
import {REVIEW} from '@/lib/reviewTypes';
import {useAppSelector} from '@/store/hooks';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {NoteOverview} from './NoteOverview';

export function GrammarOverview() {
  // Null or undefined falls back to all learnt grammar; an empty list does not.
  const ofCourse = useAppSelector(getGrammarContentForCurriculumUnits);
  const learnt = useAppSelector(getAllLearntGrammarContent);
  const stored = useAppSelector(grammarAndCultureSelectors.selectSiteGrammar);
  const titles = useAppSelector(grammarAndCultureSelectors.selectGrammarTitles);
  // Length 0 means the site answered with nothing, so it counts as known even while titles is
  // null.
  const category = useAppSelector(grammarAndCultureSelectors.selectGrammarCategory);
  return (
    <NoteOverview
      type={REVIEW.GRAMMAR}
      notes={ofCourse ?? learnt}
      hasTitles={titles !== null || category?.length === 0}
      hasUniqueCourseNotes={useAppSelector(selectLearntGrammarContent).length > 0}
      isStored={({unit, lesson}) =>
        !!stored?.[getFormattedUnitAndLessonID(unit, lesson, '', '', false)]
      }
    />
  );
}
