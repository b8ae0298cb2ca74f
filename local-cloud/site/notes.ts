import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Router} from '../http/router';

/** The site's two kinds of notes, under the names that its pages have for them. */
const KINDS = [
  {
    folder: 'grammar',
    posts: 'grammarPost',
    categories: 'grammarCategories',
    check: 'app_grammar',
    /** The pair of languages, native first, that a search for the category means. */
    pairOf: (query: URLSearchParams) => query.get('search')?.replace(/-grammar$/, ''),
  },
  {
    folder: 'culture',
    posts: 'cultureNotePost',
    categories: 'cultureNoteCategories',
    check: 'culture_note',
    // Of a name given twice, the site reads the last value.
    pairOf: (query: URLSearchParams) =>
      query
        .getAll('slug')
        .at(-1)
        ?.replace(/^(.+)-culture-note-target-lang-(.+)$/, '$2$1'),
  },
];

interface Note {
  /** "enth0102" is the second page of unit 1 for English and Thai. */
  slug: string;
  title: string;
  html: string;
}

const API = '/site/wp-json/wp/v2';
const UNIQUE_COURSE = 'uniquecourse_';
const MOST_POSTS = 100;

/**
 * The part of the maker's site that holds grammar and culture notes. `folder` has an HTML file for
 * each, named by its slug, with its title as the first heading.
 */
export function serveNotes(router: Router, folder: string): void {
  for (const kind of KINDS) {
    const read = () => readNotes(join(folder, kind.folder));
    router.on('GET', `${API}/${kind.categories}`, ({query}) => {
      const notes = read();
      const pair = kind.pairOf(query) ?? '';
      const id = pairsOf(notes).indexOf(pair) + 1;
      const count = notes.filter(note => pairOf(note) === pair).length;
      return {json: id > 0 ? [{id, count}] : []};
    });
    router.on('GET', `${API}/${kind.posts}`, ({query}) => {
      const notes = read();
      const pair = pairsOf(notes)[Number(query.get(kind.categories)) - 1];
      const slug = query.get('slug');
      const start = (Number(query.get('page') ?? 1) - 1) * MOST_POSTS;
      const found = notes.filter(
        note => pairOf(note) === pair && (slug === null || note.slug === slug),
      );
      return {json: found.slice(start, start + MOST_POSTS).map(toPost)};
    });
  }
  router.on('GET', '/site/titlesCheck.php', ({query}) => {
    const kind = KINDS.find(({check}) => check === query.get('postType'));
    const notes = kind ? readNotes(join(folder, kind.folder)) : [];
    const pair = `${query.get('nativeLanguage')}${query.get('targetLanguage')}`;
    const units = (query.get('unitIds') ?? '').split(',');
    return {
      json: Object.fromEntries(
        units.map(unit => [
          unit,
          notes
            .filter(({slug}) => slug.replace(/\d\d$/, '') === `${pair}${unit}`)
            .map(({slug, title}) => ({slug, postTitle: title})),
        ]),
      ),
    };
  });
}

function readNotes(folder: string): Note[] {
  if (!existsSync(folder)) return [];
  const files = readdirSync(folder).filter(file => file.endsWith('.html'));
  return files.toSorted().map(file => {
    const html = readFileSync(join(folder, file), 'utf8');
    const title = /<h\d>(.*?)<\/h\d>/.exec(html)?.[1] ?? '';
    return {slug: file.replace('.html', ''), title, html};
  });
}

/** Native and target language together, "enth". */
const pairOf = ({slug}: Note) => slug.replace(UNIQUE_COURSE, '').replace(/\d+$/, '');
/** A category's number is its place in this list. */
const pairsOf = (notes: Note[]) => [...new Set(notes.map(pairOf))].toSorted();

/** The site's editors keep a note's place in its title; the app takes it off again. */
function toPost({slug, title, html}: Note) {
  const marker = slug.replace(UNIQUE_COURSE, 'uniqueCourse_');
  return {slug, title: {rendered: `${marker}-${title}`}, content: {rendered: html}};
}
