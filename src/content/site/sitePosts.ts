import {decodeHTML} from 'entities/decode';
import {z} from 'zod';
import {getFormattedUnitAndLessonID, parseLessonKey} from '@/lib/contentIds';
import type {WordpressNote, WordpressNotes} from '@/store/slices/grammarAndCulture';

/** The site files the posts of all courses together, so it names the unique ones apart. */
const UNIQUE_COURSE = 'uniquecourse_';

const slugPrefix = (native: string, target: string, isUniqueCourse: boolean) =>
  (isUniqueCourse ? UNIQUE_COURSE : '') + native + target;

/** Where the site keeps a page of a unit's grammar: "enth0102" is the second one of unit 1. */
export const getFormattedGrammarSlug = (
  unit: string,
  page: number,
  native: string,
  target: string,
  isUniqueCourse: boolean,
): string => `${slugPrefix(native, target, isUniqueCourse)}${unit}0${page}`;

/** The same as the first grammar page's: the two are posts of different types. */
export const getFormattedCultureNoteSlug = (
  unit: string,
  native: string,
  target: string,
  isUniqueCourse: boolean,
): string => getFormattedGrammarSlug(unit, 1, native, target, isUniqueCourse);

const rendered = z.object({rendered: z.string()});
const sitePost = z.object({slug: z.string(), title: rendered, content: rendered});

export const wrapHtmlForMobile = (html: string): string =>
  `<meta name="viewport" content="width=device-width, initial-scale=1"><body style="margin:20px">${html}</body>`;

type Shaping = [
  posts: unknown,
  target: string,
  native: string,
  isUniqueCourse: boolean,
  titlesOnly?: boolean,
];

/** The notes of the site's answer, in its order. Throws at a broken post. */
function shape(
  markerOf: (note: Pick<WordpressNote, 'unit' | 'lesson' | 'slug'>) => string,
  [posts, target, native, isUniqueCourse, titlesOnly = false]: Shaping,
): WordpressNote[] {
  const prefixLength = slugPrefix(native, target, isUniqueCourse).length;
  return (Array.isArray(posts) ? posts : []).filter(Boolean).map(post => {
    const {slug, title, content} = sitePost.parse(post);
    const digits = /^\d*/.exec(slug.slice(prefixLength))?.[0] ?? '';
    const {unit, lesson} = parseLessonKey(digits) ?? {unit: '', lesson: ''};
    const place = {unit, lesson, slug};
    return {
      ...place,
      // For the site's editors the title begins with the place of the post.
      title: decodeHTML(title.rendered).replace(markerOf(place), ''),
      ...(!titlesOnly && {html: wrapHtmlForMobile(content.rendered)}),
    };
  });
}

/**
 * The notes by the keys under which the app keeps them. A post of the other kind of course has no unit
 * here and comes under a key that no unit asks for.
 */
export function constructSiteWordpress(...shaping: Shaping): WordpressNotes {
  const [, target, native, isUniqueCourse] = shaping;
  const keyOf = ({unit, lesson}: Pick<WordpressNote, 'unit' | 'lesson'>) =>
    getFormattedUnitAndLessonID(unit, lesson, native, target, isUniqueCourse);
  const notes = shape(
    note => (isUniqueCourse ? `uniqueCourse_${keyOf(note)}-` : `${note.slug}-`),
    shaping,
  );
  return Object.fromEntries(notes.map(note => [keyOf(note), note]));
}

/** The notes as a list. Titles lose the marker of the general course only. */
export function shapeSiteWordpress(...shaping: Shaping): WordpressNote[] {
  const [, target, native] = shaping;
  return shape(({unit, lesson}) => `${native}${target}${unit}${lesson}-`, shaping);
}
