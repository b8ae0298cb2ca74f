/*
 * Builds the rows of the course list for one search term. The store's courses are sorted by
 * `lang`, given a title and extra search words by the alias helper, then split into the learner's
 * own language and the rest. Only the rest is ranked against the term. The own language stays out
 * of the rows, but a search that points at it alone brings back its name, so the screen can
 * explain the gap.
 */
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData} from '@/store/selectors/languages';
import {selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {useLabels} from '@/ui/texts/useLabels';
import type {CourseItem} from './CourseList';
import {getLanguageAliasFields, selectLanguageAliases} from './languageAliases';
import {
  getNoMatchSearchTerm,
  matchesOnlyHiddenLanguage,
  rankLanguageMatches,
} from './languageSearch';

type SearchableCourse = CourseItem & {searchOnly: string[]};
const fieldsOf = ({title, langCode, searchOnly}: SearchableCourse) => ({
  names: [title, langCode],
  searchOnly,
});

/** The courses that match the search, by name. */
export function useCourseData(searchTerm: string) {
  const labels = useLabels();
  const aliases = useAppSelector(selectLanguageAliases);
  const courses = useAppSelector(selectLanguageCourses);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const ownLanguage = useAppSelector(selectNativeLanguageData)?.langCode;

  const all = Object.entries(courses)
    .sort(([, a], [, b]) => (a.lang ?? '').localeCompare(b.lang ?? ''))
    .map(([key, course]): SearchableCourse => {
      // A course without a `langCode` takes its key in the record, so a bare entry under `de` gets
      // the code 'de'.
      const langCode = course.langCode ?? key;
      const {displayName, searchOnly} = getLanguageAliasFields(langCode, aliases, labels);
      const isSelected = langCode === targetLanguage;
      return {...course, langCode, title: displayName, isSelected, searchOnly};
    });
  // Nobody learns the language that they speak.
  const own = all.find(({langCode}) => langCode === ownLanguage);
  // Compares by reference, so exactly the found object drops out. When `own` is undefined, no
  // course equals it and the list stays whole.
  const others = all.filter(course => course !== own);
  const courseData = rankLanguageMatches(others, searchTerm, fieldsOf);
  const isOwnWanted = matchesOnlyHiddenLanguage(searchTerm, courseData, own, fieldsOf);
  // The no-match term is judged against `all`, not `others`, so the own language still counts as a
  // known one.
  return {
    courseData,
    noMatchTerm: getNoMatchSearchTerm(searchTerm, all, fieldsOf),
    ownLanguageName: isOwnWanted ? (labels[`target_txt_${ownLanguage}`] ?? '') : '',
  };
}
