/** By what an item of a language list is found. */
export type SearchFields = {names: readonly (string | undefined)[]; searchOnly: readonly string[]};
type FieldsOf<Item> = (item: Item) => SearchFields;

/**
 * Names match anywhere. An alias that is not shown matches only from the start of a word: a hit
 * that nobody can see on the screen should at least be expected.
 */
export function matchLanguage(
  term: string,
  names: SearchFields['names'],
  searchOnly: SearchFields['searchOnly'],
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
  const matches = items.map(item => {
    const {names, searchOnly} = fieldsOf(item);
    return {item, match: matchLanguage(term, names, searchOnly)};
  });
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
  if (!term.trim() || shownMatches.length > 0 || hiddenItem === undefined) return false;
  return rankLanguageMatches([hiddenItem], term, fieldsOf).length > 0;
}
