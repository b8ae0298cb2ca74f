import {useEffect, useRef} from 'react';
import {
  clearWordPressData,
  fetchWordpressCultureCategory,
  fetchWordpressGrammarCategory,
} from '@/content/site/fetchNotes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserData, selectLanguageState} from '@/store/slices/auth';
import {grammarAndCultureSelectors} from '@/store/slices/grammarAndCulture';
import {uiSelectors} from '@/store/slices/ui';

/** Keeps the lists of grammar and culture notes in step with the learner's two languages. */
export function WordpressContentService() {
  const dispatch = useAppDispatch();
  const {uid, isAnonymous, isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const siteNative = useAppSelector(grammarAndCultureSelectors.selectSiteNative);
  const siteTarget = useAppSelector(grammarAndCultureSelectors.selectSiteTarget);
  const grammar = useAppSelector(grammarAndCultureSelectors.selectGrammarCategory);
  const culture = useAppSelector(grammarAndCultureSelectors.selectCultureCategory);
  const grammarTitles = useAppSelector(grammarAndCultureSelectors.selectGrammarTitles);
  const cultureTitles = useAppSelector(grammarAndCultureSelectors.selectCultureTitles);
  const hasRun = useRef(false);

  const isPairChanged =
    !!siteTarget && (siteNative !== nativeLanguage || siteTarget !== targetLanguage);
  const isReady =
    !!targetLanguage &&
    !!nativeLanguage &&
    isUserLoggedIn &&
    !!uid &&
    !isAnonymous &&
    isInternetReachable === true;

  useEffect(() => {
    if (isPairChanged) dispatch(clearWordPressData());
  }, [isPairChanged, dispatch]);

  useEffect(() => {
    if (isPairChanged || !isReady) return;
    // Without titles a fetch has failed, or there are none; that is tried again once in a run.
    const isDue = (category: unknown[] | null, titles: object | null) =>
      !category || (!titles && !hasRun.current);
    if (isDue(grammar, grammarTitles))
      void dispatch(fetchWordpressGrammarCategory(nativeLanguage, targetLanguage));
    if (isDue(culture, cultureTitles))
      void dispatch(fetchWordpressCultureCategory(nativeLanguage, targetLanguage));
    hasRun.current = true;
  }, [
    isPairChanged,
    isReady,
    grammar,
    grammarTitles,
    culture,
    cultureTitles,
    nativeLanguage,
    targetLanguage,
    dispatch,
  ]);

  return null;
}
