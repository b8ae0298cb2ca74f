import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {VANTU_WEBSITE_URL} from '@/platform/addresses';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {
  grammarAndCultureActions,
  grammarAndCultureSelectors,
  type SiteCategory,
  type WordpressNotes,
} from '@/store/slices/grammarAndCulture';
import {fetchWordpressContent} from './fetchWordpressContent';
import {CULTURE_NOTES, GRAMMAR, type NoteKind} from './noteKinds';
import {selectWordpressRequestTimeoutMs} from './requestTimeout';
import {constructSiteWordpress} from './sitePosts';

// Grammar pages and culture notes are posts of the maker's site, fetched through its REST API and
// kept in the store. Failures are reported and end here; whoever shows notes finds none.

export const WORDPRESS_API_BASE_URL = `${VANTU_WEBSITE_URL}/wp-json/wp/v2/`;
/** The most that the site lists at a time. */
export const WORDPRESS_PAGE_SIZE = 100;

type Query = [name: string, value: string | number][];

const get = (state: RootState, route: string, query: Query) =>
  fetchWordpressContent(
    `${WORDPRESS_API_BASE_URL}${route}?${new URLSearchParams(query.map(([name, value]) => [name, String(value)]))}`,
    selectWordpressRequestTimeoutMs(state),
  );

/** An answer that comes after the learner has changed languages must not be stored. */
const isCurrentPair = (state: RootState, native: string, target: string) =>
  grammarAndCultureSelectors.selectSiteNative(state) === native &&
  grammarAndCultureSelectors.selectSiteTarget(state) === target;

/** For another pair of languages nothing of it counts. */
export const clearWordPressData = (): AppThunk => dispatch => {
  dispatch(grammarAndCultureActions.clearWordpressData());
};

/** Looks up the category that holds the notes of a pair of languages. */
const fetchCategory =
  (kind: NoteKind, native: string, target: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(kind.start({native, target}));
    const answer = await get(getState(), kind.categories, kind.categoryQuery(native, target));
    if (!isCurrentPair(getState(), native, target)) return;
    dispatch(kind.storeCategory(answer));
  };

const fetchAllTitles =
  (kind: NoteKind) =>
  (
    native: string,
    target: string,
    categories: readonly SiteCategory[] | null,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [category] = categories ?? [];
    if (!category) return;
    const getPage = (page: number) =>
      get(getState(), kind.posts, [
        [kind.categories, category.id],
        ['page', page],
        ['per_page', WORDPRESS_PAGE_SIZE],
        ['orderby', kind.titlesOrder],
      ]);
    try {
      const first = await getPage(1);
      if (!Array.isArray(first)) return;
      const second = Number(category.count) > WORDPRESS_PAGE_SIZE ? await getPage(2) : [];
      if (!isCurrentPair(getState(), native, target)) return;
      const posts = first.concat(second ?? []);
      // The category holds the posts of the general and of the unique course.
      const titles = {
        ...constructSiteWordpress(posts, target, native, false),
        ...constructSiteWordpress(posts, target, native, true),
      };
      dispatch(kind.storeTitles(titles));
    } catch (error) {
      BugTracker.notify(error);
    }
  };

/** The titles of all grammar pages in the first of the categories. */
export const fetchAllGrammarTitles = fetchAllTitles(GRAMMAR);
/** The same for culture notes. */
export const fetchAllCultureTitles = fetchAllTitles(CULTURE_NOTES);

const fetchTitles =
  (kind: NoteKind, native: string, target: string): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(fetchAllTitles(kind)(native, target, kind.selectCategory(getState())));

/** A long list never names all notes, so it comes anew once for each start of the app. */
const renewed = new Set<NoteKind>();

/** The site may have got notes since their titles were listed. */
const renewTitles =
  (kind: NoteKind, native: string, target: string, notes: WordpressNotes): AppThunk =>
  (dispatch, getState) => {
    const titles = kind.selectTitles(getState());
    if (!titles || renewed.has(kind) || Object.keys(notes).every(key => key in titles)) return;
    renewed.add(kind);
    void dispatch(fetchCategoryWithTitles(kind)(native, target));
  };

const fetchUnitPosts =
  (
    kind: NoteKind,
    native: string,
    target: string,
    unit: string,
    isUniqueCourse: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(kind.start({native, target}));
    const readCategory = () => kind.selectCategory(getState())?.[0];
    if (!readCategory()) {
      await dispatch(fetchCategory(kind, native, target));
      void dispatch(fetchTitles(kind, native, target));
    }
    const category = readCategory();
    if (!category) {
      leaveBreadcrumb(kind.missingCategory, {native, target, unit});
      return;
    }
    try {
      const answers = await Promise.all(
        kind.slugs(unit, native, target, isUniqueCourse).map(slug =>
          get(getState(), kind.posts, [
            [kind.categories, category.id],
            ['slug', slug],
          ]),
        ),
      );
      const posts = answers.flatMap(answer => answer ?? []);
      const notes = constructSiteWordpress(posts, target, native, isUniqueCourse);
      if (!isCurrentPair(getState(), native, target)) return;
      dispatch(isUniqueCourse ? kind.storeCoursePosts(notes) : kind.storePosts(notes));
      dispatch(renewTitles(kind, native, target, notes));
    } catch (error) {
      BugTracker.notify(error);
    }
  };

/** A download and a lesson may want the same notes at the same time. */
const running = new Map<string, Promise<void>>();

function fetchOnce(key: string, fetchNow: () => Promise<void>): Promise<void> {
  const fetched = running.get(key) ?? fetchNow().finally(() => running.delete(key));
  running.set(key, fetched);
  return fetched;
}

const fetchUnitPostsOnce =
  (kind: NoteKind) =>
  (
    native: string,
    target: string,
    unit: string,
    isUniqueCourse: boolean,
  ): AppThunk<Promise<void>> =>
  dispatch =>
    fetchOnce([kind.name, native, target, unit, isUniqueCourse].join(':'), () =>
      dispatch(fetchUnitPosts(kind, native, target, unit, isUniqueCourse)),
    );

/** The grammar pages of a unit. */
export const fetchSiteWordpressGrammar = fetchUnitPostsOnce(GRAMMAR);
/** The culture note of a unit. */
export const fetchSiteWordpressNotes = fetchUnitPostsOnce(CULTURE_NOTES);

const fetchUnitInBackground =
  (kind: NoteKind) =>
  (native: string, target: string, unit: string, isUniqueCourse: boolean): AppThunk =>
  dispatch => {
    // A fetch that runs already may have begun before the learner left these languages and came back.
    dispatch(kind.start({native, target}));
    void dispatch(fetchUnitPostsOnce(kind)(native, target, unit, isUniqueCourse));
  };

/** The same, but nobody waits: they come from another site than the lessons. */
export const fetchSiteGrammar = fetchUnitInBackground(GRAMMAR);
export const fetchSiteCultureNote = fetchUnitInBackground(CULTURE_NOTES);

/** Both, in the learner's languages. */
export const fetchSiteNotes =
  (unit: string, isUniqueCourse: boolean): AppThunk =>
  (dispatch, getState) => {
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    dispatch(fetchSiteCultureNote(nativeLanguage, targetLanguage, unit, isUniqueCourse));
    dispatch(fetchSiteGrammar(nativeLanguage, targetLanguage, unit, isUniqueCourse));
  };

/** Done when the titles are there, or can't be had. */
const fetchCategoryWithTitles =
  (kind: NoteKind) =>
  (native: string, target: string): AppThunk<Promise<void>> =>
  dispatch =>
    fetchOnce([kind.name, native, target].join(':'), async () => {
      await dispatch(fetchCategory(kind, native, target));
      await dispatch(fetchTitles(kind, native, target));
    });

export const fetchWordpressGrammarCategory = fetchCategoryWithTitles(GRAMMAR);
export const fetchWordpressCultureCategory = fetchCategoryWithTitles(CULTURE_NOTES);
