import {join} from 'node:path';
import {type CloudRequest, Router} from '../http/router';
import {serveNotes} from './notes';

const router = new Router();
serveNotes(router, join(__dirname, '../../sample-course/notes'));

async function get(address: string) {
  const {pathname, searchParams} = new URL(address, 'http://localhost/site/');
  const route = router.find('GET', pathname);
  const reply = await route?.handler({query: searchParams} as CloudRequest);
  return reply?.json;
}

test.each([
  ['grammarCategories?search=enth-grammar', 'grammarPost?grammarCategories'],
  [
    'cultureNoteCategories?slug=en-culture-note-native-lang&slug=th-culture-note-target-lang-en',
    'cultureNotePost?cultureNoteCategories',
  ],
])('%s leads to the notes of the pair', async (categories, posts) => {
  const [category] = (await get(`wp-json/wp/v2/${categories}`)) as {id: number; count: number}[];
  const all = (await get(`wp-json/wp/v2/${posts}=${category?.id}&page=1&per_page=100`)) as {
    slug: string;
  }[];
  expect(all).toHaveLength(category?.count ?? 0);
  expect(all.every(({slug}) => /^(uniquecourse_)?enth\d{4}$/.test(slug))).toBe(true);
  expect(await get(`wp-json/wp/v2/${posts}=${category?.id}&slug=uniquecourse_enth0101`)).toEqual([
    {
      slug: 'uniquecourse_enth0101',
      title: {rendered: expect.stringMatching(/^uniqueCourse_enth0101-./)},
      content: {rendered: expect.stringContaining('<h2>')},
    },
  ]);
});

test('a pair without notes has no category', async () => {
  expect(await get('wp-json/wp/v2/grammarCategories?search=ende-grammar')).toEqual([]);
});

test('units with a note are told from those without', async () => {
  const check = 'titlesCheck.php?nativeLanguage=en&targetLanguage=th&unitIds=01%2C09&postType=';
  expect(await get(`${check}app_grammar`)).toEqual({
    '01': [
      expect.objectContaining({slug: 'enth0101'}),
      expect.objectContaining({slug: 'enth0102'}),
    ],
    '09': [],
  });
});
