import type {ActionCreatorWithPayload} from '@reduxjs/toolkit';
import type {RootState} from '@/store/rootReducer';
import {
  fetchWordpressCultureNoteSuccess,
  fetchWordpressGrammarSuccess,
} from '@/store/slices/course';
import {
  grammarAndCultureActions,
  grammarAndCultureSelectors,
  type SiteCategory,
  type SitePair,
  type WordpressNotes,
} from '@/store/slices/grammarAndCulture';
import {getFormattedCultureNoteSlug, getFormattedGrammarSlug} from './sitePosts';

/** What sets grammar pages and culture notes apart, on the site and in the store. */
export type NoteKind = {
  name: 'grammar' | 'culture';
  /** The site's names for the posts and for their categories. */
  posts: string;
  categories: string;
  titlesOrder: string;
  /** Finds the category of a pair of languages. */
  categoryQuery(native: string, target: string): [name: string, value: string][];
  slugs(unit: string, native: string, target: string, isUniqueCourse: boolean): string[];
  missingCategory: string;

  selectCategory(state: RootState): SiteCategory[] | null;
  selectTitles(state: RootState): WordpressNotes | null;
  start: ActionCreatorWithPayload<SitePair>;
  storeCategory: ActionCreatorWithPayload<unknown>;
  storeTitles: ActionCreatorWithPayload<WordpressNotes | null>;
  storePosts: ActionCreatorWithPayload<WordpressNotes>;
  storeCoursePosts: ActionCreatorWithPayload<WordpressNotes>;
};

/** A unit has at most four. */
export const GRAMMAR_PAGES = [1, 2, 3, 4];

export const GRAMMAR: NoteKind = {
  name: 'grammar',
  posts: 'grammarPost',
  categories: 'grammarCategories',
  titlesOrder: 'slug',
  categoryQuery: (native, target) => [['search', `${native}${target}-grammar`]],
  slugs: (unit, native, target, isUniqueCourse) =>
    GRAMMAR_PAGES.map(page => getFormattedGrammarSlug(unit, page, native, target, isUniqueCourse)),
  missingCategory: 'WordPress grammar skipped: no category',

  selectCategory: grammarAndCultureSelectors.selectGrammarCategory,
  selectTitles: grammarAndCultureSelectors.selectGrammarTitles,
  start: grammarAndCultureActions.fetchSiteGrammarStart,
  storeCategory: grammarAndCultureActions.updateGrammarCategory,
  storeTitles: grammarAndCultureActions.fetchGrammarTitles,
  storePosts: grammarAndCultureActions.fetchSiteGrammarSuccess,
  storeCoursePosts: fetchWordpressGrammarSuccess,
};

export const CULTURE_NOTES: NoteKind = {
  name: 'culture',
  posts: 'cultureNotePost',
  categories: 'cultureNoteCategories',
  titlesOrder: 'id',
  categoryQuery: (native, target) => [
    ['slug', `${native}-culture-note-native-lang`],
    ['slug', `${target}-culture-note-target-lang-${native}`],
  ],
  slugs: (...unit) => [getFormattedCultureNoteSlug(...unit)],
  missingCategory: 'WordPress culture note skipped: no category',

  selectCategory: grammarAndCultureSelectors.selectCultureCategory,
  selectTitles: grammarAndCultureSelectors.selectCultureTitles,
  start: grammarAndCultureActions.fetchSiteCultureNoteStart,
  storeCategory: grammarAndCultureActions.updateCultureNoteCategory,
  storeTitles: grammarAndCultureActions.fetchCultureTitles,
  storePosts: grammarAndCultureActions.fetchSiteCultureNoteSuccess,
  storeCoursePosts: fetchWordpressCultureNoteSuccess,
};
