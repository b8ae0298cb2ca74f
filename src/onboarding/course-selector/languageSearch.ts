/** By what an item of a language list is found. */
export type SearchFields = {names: readonly (string | undefined)[]; searchOnly: readonly string[]};
type FieldsOf<Item> = (item: Item) => SearchFields;

/**
 * Names match anywhere. An alias that is not shown matches only from the start of a word: a hit
 * that nobody can see on the screen should at least be expected.
 */
export function matchLanguage(
  term: string,
  {names, searchOnly}: SearchFields,
): 'name' | 'searchOnly' | undefined {
  const wanted = term.trim().toLowerCase();
  if (!wanted || names.some(name => name?.toLowerCase().includes(wanted))) return 'name';
  const isAlias = searchOnly.some(alias => {
    const text = alias.toLowerCase();
    return text === wanted || text.split(/\s+/).some(word => word.startsWith(wanted));
  });
  return isAlias ? 'searchOnly' : undefined;
}

/** The items that match, those found by name first. */
export function rankLanguageMatches<Item>(
  items: readonly Item[],
  term: string,
  fieldsOf: FieldsOf<Item>,
): readonly Item[] {
  if (!term.trim()) return items;
  const matches = items.map(item => ({item, match: matchLanguage(term, fieldsOf(item))}));
  return (['name', 'searchOnly'] as const).flatMap(kind =>
    matches.filter(({match}) => match === kind).map(({item}) => item),
  );
}

/** The term, when no language at all matches it; otherwise empty. */
export function getNoMatchSearchTerm<Item>(
  term: string,
  items: readonly Item[],
  fieldsOf: FieldsOf<Item>,
): string {
  const isMiss = items.length > 0 && rankLanguageMatches(items, term, fieldsOf).length === 0;
  return isMiss ? term : '';
}

/** Whether the learner looks for the one language that the list leaves out. */
export function matchesOnlyHiddenLanguage<Item>(
  term: string,
  shownMatches: readonly Item[],
  hiddenItem: Item | undefined,
  fieldsOf: FieldsOf<Item>,
): boolean {
  return (
    !!term.trim() &&
    shownMatches.length === 0 &&
    hiddenItem !== undefined &&
    matchLanguage(term, fieldsOf(hiddenItem)) !== undefined
  );
}

/** Searches all languages but the hidden one: nobody learns the language that they speak. */
export function searchLanguages<Item extends {langCode: string}>(
  term: string,
  languages: readonly Item[],
  hiddenCode: string | undefined,
  fieldsOf: FieldsOf<Item>,
) {
  const hidden = languages.find(({langCode}) => langCode === hiddenCode);
  const shown = languages.filter(language => language !== hidden);
  const matches = rankLanguageMatches(shown, term, fieldsOf);
  return {
    matches,
    noMatchTerm: getNoMatchSearchTerm(term, languages, fieldsOf),
    isHiddenWanted: matchesOnlyHiddenLanguage(term, matches, hidden, fieldsOf),
  };
}
