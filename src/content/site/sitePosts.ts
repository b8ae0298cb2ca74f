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

const wrapHtmlForMobile = (html: string): string =>
  `<meta name="viewport" content="width=device-width, initial-scale=1"><body style="margin:20px">${html}</body>`;

/**
 * The posts of the site's answer by the keys under which the app keeps them. A post of the other kind
 * of course has no unit here and comes under a key that no unit asks for. Throws at a broken post.
 */
export function constructSiteWordpress(
  posts: unknown,
  target: string,
  native: string,
  isUniqueCourse: boolean,
): WordpressNotes {
  const prefixLength = slugPrefix(native, target, isUniqueCourse).length;

  function shape(post: unknown): [key: string, note: WordpressNote] {
    const {slug, title, content} = sitePost.parse(post);
    const digits = /^\d*/.exec(slug.slice(prefixLength))?.[0] ?? '';
    const {unit, lesson} = parseLessonKey(digits) ?? {unit: '', lesson: ''};
    const key = getFormattedUnitAndLessonID(unit, lesson, native, target, isUniqueCourse);
    // For the site's editors the title begins with the place of the post.
    const marker = isUniqueCourse ? `uniqueCourse_${key}-` : `${slug}-`;
    const note = {
      unit,
      lesson,
      slug,
      title: decodeHTML(title.rendered).replace(marker, ''),
      html: wrapHtmlForMobile(content.rendered),
    };
    return [key, note];
  }
  return Object.fromEntries((Array.isArray(posts) ? posts : []).filter(Boolean).map(shape));
}
