import {constructSiteWordpress, getFormattedGrammarSlug, shapeSiteWordpress} from './sitePosts';

const post = (slug: string, title: string) => ({
  slug,
  title: {rendered: title},
  content: {rendered: '<p>Hi</p>'},
});
const shape = (posts: unknown, isUniqueCourse = false) =>
  constructSiteWordpress(posts, 'th', 'en', isUniqueCourse);

test('posts stand under their unit and page, with a readable title', () => {
  const notes = shape([
    post('enth0102', 'enth0102-Caf&eacute; &#8211; &amp; more'),
    null,
    post('enth10001', 'Plain'),
  ]);
  expect(notes).toEqual({
    '0102': {
      unit: '01',
      lesson: '02',
      slug: 'enth0102',
      title: 'Café – & more',
      html: expect.stringMatching(/^<meta name="viewport".+<p>Hi<\/p><\/body>$/),
    },
    '10001': expect.objectContaining({unit: '100', lesson: '01', title: 'Plain'}),
  });
});

test('a unique course has posts of its own, and each course overlooks the other', () => {
  const slug = getFormattedGrammarSlug('01', 3, 'en', 'th', true);
  const posts = [post(slug, 'uniqueCourse_enth0103-Names')];
  expect(shape(posts, true)).toMatchObject({enth0103: {unit: '01', lesson: '03', title: 'Names'}});
  expect(Object.keys(shape(posts))).toEqual(['']);
  expect(Object.keys(shape([post('enth0103', 'Other')], true))).toEqual(['enth']);
});

test('as a list, notes keep the order of the posts; titles alone have no text', () => {
  const posts = [post('enth0102', 'enth0102-Two'), post('enth0101', 'One')];
  expect(shapeSiteWordpress(posts, 'th', 'en', false, true)).toEqual([
    {unit: '01', lesson: '02', slug: 'enth0102', title: 'Two'},
    {unit: '01', lesson: '01', slug: 'enth0101', title: 'One'},
  ]);
});

test('an answer without posts gives none, a broken post fails', () => {
  expect(shape({code: 'rest_no_route'})).toEqual({});
  expect(() => shape([{slug: 'enth0101'}])).toThrow();
});
