/*
 * Turns a record of courses into searchable language options and puts three questions to them:
 * which ones match a term, which term to report when none does, and whether the search points only
 * at the language being learnt. Each exported hook builds its options through `useOptions` and
 * passes the same `fieldsOf` to the search helpers, so a term is judged by the same fields each
 * time.
 */
import {useAppSelector} from '@/store/hooks';
import type {LanguageCourse, LanguageCourses} from '@/store/slices/global';
import {useLabels} from '@/ui/texts/useLabels';
import {getLanguageAliasFields, selectLanguageAliases} from './languageAliases';
import {
  getNoMatchSearchTerm,
  matchesOnlyHiddenLanguage,
  rankLanguageMatches,
} from './languageSearch';

export type NativeLanguageOption = LanguageCourse & {
  langCode: string;
  displayName: string;
  searchOnly: string[];
};

/**
 * `searchOnly` stays apart from the names, so the search helpers can tell words that are shown
 * from words that merely lead to a language.
 */
const fieldsOf = ({displayName, nativeLang, langCode, searchOnly}: NativeLanguageOption) => ({
  names: [displayName, nativeLang, langCode],
  searchOnly,
});

function useOptions(courses: LanguageCourses): NativeLanguageOption[] {
  const labels = useLabels();
  const aliases = useAppSelector(selectLanguageAliases);
  return Object.entries(courses).map(([key, course]) => {
    const langCode = course.langCode ?? key;
    // The alias fields are spread last, so their values win over fields of the same name in the
    // course. The code is settled before that, falling back to the record's key, because the
    // aliases are looked up by it.
    return {...course, langCode, ...getLanguageAliasFields(langCode, aliases, labels)};
  });
}

/** The languages of these courses that match the search. */
export const useNativeLanguageOptions = (courses: LanguageCourses, searchTerm: string) =>
  rankLanguageMatches(useOptions(courses), searchTerm, fieldsOf);

/** The search, when no language matches it; otherwise empty. */
export const useNativeLanguageNoMatchTerm = (allCourses: LanguageCourses, searchTerm: string) =>
  getNoMatchSearchTerm(searchTerm, useOptions(allCourses), fieldsOf);

/** Whether the learner looks for the language being learnt, which is not among the options. */
export function useMatchesOnlyCourseLanguage(
  allCourses: LanguageCourses,
  targetLanguageCode: string | undefined,
  options: readonly NativeLanguageOption[],
  searchTerm: string,
): boolean {
  // `allCourses` must still contain the target, although `options` does not; otherwise nothing is
  // found here. An undefined target code finds nothing either, as each option has a code.
  const target = useOptions(allCourses).find(({langCode}) => langCode === targetLanguageCode);
  return matchesOnlyHiddenLanguage(searchTerm, options, target, fieldsOf);
}
