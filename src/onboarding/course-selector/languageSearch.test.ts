import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import {getLanguageAliasFields, resolveLanguageAliases} from './languageAliases';
import {
  getNoMatchSearchTerm,
  matchesOnlyHiddenLanguage,
  rankLanguageMatches,
  type SearchFields,
} from './languageSearch';

const aliases = {
  ceb: [{labelKey: 'languageAlias_txt_bisaya', display: 'searchOnly' as const}],
  hil: [{labelKey: 'languageAlias_txt_ilonggo', display: 'shown' as const}],
};

function language(code: string): SearchFields & {code: string} {
  const {displayName, searchOnly} = getLanguageAliasFields(code, aliases, DEFAULT_LABELS);
  return {code, names: [displayName, code], searchOnly};
}
const languages = ['ceb', 'hil', 'th', 'lt'].map(language);
const find = (term: string) =>
  rankLanguageMatches(languages, term, fields => fields).map(({code}) => code);

test.each([
  ['  ', ['ceb', 'hil', 'th', 'lt']],
  ['THAI', ['th']],
  ['th', ['th', 'lt']],
  ['ilong', ['hil']],
  ['bis', ['ceb']],
  ['saya', []],
  ['i', ['hil', 'th', 'lt']],
])('searching for "%s" finds %j', (term, codes) => {
  expect(find(term)).toEqual(codes);
});

test('an empty list says whether the language exists', () => {
  const fieldsOf = (fields: SearchFields) => fields;
  expect(getNoMatchSearchTerm(' klingon ', languages, fieldsOf)).toBe(' klingon ');
  expect(getNoMatchSearchTerm('thai', languages, fieldsOf)).toBe('');
  expect(matchesOnlyHiddenLanguage('thai', [], language('th'), fieldsOf)).toBe(true);
  expect(matchesOnlyHiddenLanguage('thai', [], undefined, fieldsOf)).toBe(false);
});

test('one broken alias makes all of them void', () => {
  const context = {appId: 'a', appVersion: '1.0.0', platform: 'android' as const};
  const ruleSet = (value: unknown) => ({schema_version: 1, default_value: value, rules: []});
  expect(resolveLanguageAliases(ruleSet(aliases), context, {})).toEqual(aliases);
  const broken = {...aliases, th: [{labelKey: '', display: 'shown'}]};
  expect(resolveLanguageAliases(ruleSet(broken), context, {})).toEqual({});
  expect(resolveLanguageAliases('{', context, {})).toEqual({});
});
