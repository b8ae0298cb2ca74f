import {BugTracker} from '@/backend/errors/bugTracker';
import {grammarAndCultureActions} from '@/store/slices/grammarAndCulture';
import {store} from '@/store/store';
import {
  fetchSiteGrammar,
  fetchSiteWordpressGrammar,
  fetchSiteWordpressNotes,
  fetchWordpressGrammarCategory,
} from './fetchNotes';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));

const post = (slug: string) => ({slug, title: {rendered: slug}, content: {rendered: '<p>Hi</p>'}});
const posts = (count: number) =>
  Array.from({length: count}, (_, index) => post(`enth${String(index + 1).padStart(2, '0')}01`));

/** What the site answers, by route and the given part of the query; nothing means that it fails. */
let site: (route: string, query: URLSearchParams) => unknown;
const requests: string[] = [];
const notes = () => store.getState().grammarAndCulture;
/** The titles come in the background. */
const settle = () => new Promise(resolve => setTimeout(resolve, 5));

beforeEach(() => {
  requests.length = 0;
  store.dispatch(grammarAndCultureActions.clearWordpressData());
  site = (route, query) => {
    if (route.endsWith('Categories')) return [{id: 7, count: 2}];
    const slug = query.get('slug');
    return slug ? (slug <= 'enth0102' ? [post(slug)] : []) : posts(2);
  };
  globalThis.fetch = jest.fn(async url => {
    const {pathname, searchParams, search} = new URL(String(url));
    const route = pathname.split('/wp-json/wp/v2/')[1] ?? '';
    requests.push(route + search);
    const json = site(route, searchParams);
    return {ok: json !== undefined, status: json === undefined ? 500 : 200, json: async () => json};
  }) as unknown as typeof fetch;
});

// The first, for that list comes anew once in a run.
test('a note that the site got later is listed; one that no list names is looked for once', async () => {
  await store.dispatch(fetchWordpressGrammarCategory('en', 'th'));
  const fetchUnit = async (unit: string) => {
    await store.dispatch(fetchSiteWordpressGrammar('en', 'th', unit, false));
    await settle();
    return Object.keys(notes().grammarTitles ?? {});
  };
  site = (route, query) => {
    if (route.endsWith('Categories')) return [{id: 7, count: 3}];
    return query.has('slug') ? [post(query.get('slug') ?? '')] : posts(3);
  };
  expect(await fetchUnit('03')).toContain('0301');
  requests.length = 0;
  expect(await fetchUnit('04')).not.toContain('0401');
  expect(requests.filter(request => !request.includes('slug=enth'))).toEqual([]);
});

test('a unit gets the grammar pages that the site has, with one fetch for all who ask', async () => {
  const fetchUnit = () => store.dispatch(fetchSiteWordpressGrammar('en', 'th', '01', false));
  const first = fetchUnit();
  expect(fetchUnit()).toBe(first);
  await first;
  expect(Object.keys(notes().siteGrammar ?? {})).toEqual(['0101', '0102']);
  expect(requests.filter(request => request.includes('slug=enth'))).toHaveLength(4);
  expect(requests[0]).toBe('grammarCategories?search=enth-grammar');
});

test('the note of a unique course goes to that course', async () => {
  site = (route, query) =>
    route.endsWith('Categories') ? [{id: 7, count: 1}] : [post(query.get('slug') ?? '')];
  await store.dispatch(fetchSiteWordpressNotes('en', 'th', '01', true));
  expect(requests[0]).toBe(
    'cultureNoteCategories?slug=en-culture-note-native-lang&slug=th-culture-note-target-lang-en',
  );
  expect(store.getState().course.courseWordpressCultureNote).toHaveProperty('enth0101');
  expect(notes().cultureNote).toBeNull();
});

test.each([
  [100, 100],
  [101, 101],
  [250, 200],
])('of %i posts, %i titles are listed', async (count, listed) => {
  site = (route, query) => {
    if (route.endsWith('Categories')) return [{id: 7, count}];
    const start = (Number(query.get('page')) - 1) * 100;
    return posts(count).slice(start, start + 100);
  };
  await store.dispatch(fetchWordpressGrammarCategory('en', 'th'));
  await settle();
  const units = Object.values(notes().grammarTitles ?? {}).filter(({unit}) => unit);
  expect(units).toHaveLength(listed);
});

test('what is stored survives a site that fails', async () => {
  await store.dispatch(fetchSiteWordpressGrammar('en', 'th', '01', false));
  await settle();
  const {grammarTitles, siteGrammar} = notes();
  site = route => (route.endsWith('Categories') ? [{id: 7, count: 101}] : undefined);
  await store.dispatch(fetchWordpressGrammarCategory('en', 'th'));
  await store.dispatch(fetchSiteWordpressGrammar('en', 'th', '01', false));
  await settle();
  expect(notes()).toMatchObject({grammarTitles, siteGrammar});
  expect(BugTracker.notify).toHaveBeenCalledWith(new Error('WordPress responded 500'));
});

test('a body that never ends counts as a failure', async () => {
  jest.useFakeTimers();
  globalThis.fetch = jest.fn(async (_url, init) => ({
    ok: true,
    status: 200,
    json: () => new Promise((_, reject) => init?.signal?.addEventListener('abort', reject)),
  })) as unknown as typeof fetch;
  const fetched = store.dispatch(fetchWordpressGrammarCategory('en', 'th'));
  await jest.advanceTimersByTimeAsync(8000);
  await fetched;
  jest.useRealTimers();
  expect(notes().grammarCategory).toBeNull();
});

test('answers for languages that the learner has left are dropped', async () => {
  const {fetchSiteGrammarStart} = grammarAndCultureActions;
  const leaveAt = (part: string) => {
    const answer = site;
    site = (route, query) => {
      if (`${route}?${query}`.includes(part)) {
        store.dispatch(fetchSiteGrammarStart({native: 'en', target: 'es'}));
      }
      return answer(route, query);
    };
  };
  leaveAt('Categories?');
  await store.dispatch(fetchWordpressGrammarCategory('en', 'th'));
  await settle();
  expect(notes()).toMatchObject({grammarCategory: null, grammarTitles: null});

  store.dispatch(grammarAndCultureActions.updateGrammarCategory([{id: 7}]));
  leaveAt('slug=enth0104');
  await store.dispatch(fetchSiteWordpressGrammar('en', 'th', '01', false));
  expect(notes().siteGrammar).toBeNull();
});

test('who leaves the languages for a moment still gets the unit', async () => {
  const {fetchSiteGrammarStart} = grammarAndCultureActions;
  const running = store.dispatch(fetchSiteWordpressGrammar('en', 'th', '01', false));
  store.dispatch(fetchSiteGrammarStart({native: 'en', target: 'es'}));
  store.dispatch(fetchSiteGrammar('en', 'th', '01', false));
  await running;
  expect(Object.keys(notes().siteGrammar ?? {})).toEqual(['0101', '0102']);
});
