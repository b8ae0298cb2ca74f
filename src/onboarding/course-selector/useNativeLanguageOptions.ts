import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {type LanguageCourse, selectLanguageCourses} from '@/store/slices/global';
import {useLabels} from '@/ui/texts/useLabels';
import {getLanguageAliasFields, selectLanguageAliases} from './languageAliases';
import {searchLanguages} from './languageSearch';

export type NativeLanguageOption = LanguageCourse & {
  langCode: string;
  displayName: string;
  searchOnly: string[];
};

const fieldsOf = ({displayName, nativeLang, langCode, searchOnly}: NativeLanguageOption) => ({
  names: [displayName, nativeLang, langCode],
  searchOnly,
});

/** The languages that the learner may speak: any but the one being learnt. */
export function useNativeLanguageOptions(searchTerm: string) {
  const labels = useLabels();
  const aliases = useAppSelector(selectLanguageAliases);
  const courses = useAppSelector(selectLanguageCourses);
  const {langCode: targetLanguage} = useAppSelector(selectTargetLanguageData);

  const all = Object.entries(courses).map(([key, course]): NativeLanguageOption => {
    const langCode = course.langCode ?? key;
    return {...course, langCode, ...getLanguageAliasFields(langCode, aliases, labels)};
  });
  const {matches, noMatchTerm, isHiddenWanted} = searchLanguages(
    searchTerm,
    all,
    targetLanguage,
    fieldsOf,
  );
  return {
    options: matches,
    noMatchTerm,
    learningLanguageName: isHiddenWanted ? (labels[`target_txt_${targetLanguage}`] ?? '') : '',
  };
}
