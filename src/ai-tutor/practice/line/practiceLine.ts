/** The same words three times: in Thai, in Latin letters and in the learner's language. */
export type PracticeLine = {th: string; ro: string; en: string};

export type ShownParts = {isTargetOn: boolean; isRomanisationOn: boolean; isSourceOn: boolean};

// The tutor writes สวัสดี (sawatdee){hello}, with words of its own around it.
const THAI = '[\\u0E00-\\u0E7F]';
const GAP = '[ \\t]*';
const LINE = new RegExp(`(${THAI}[^\\r\\n(){}]*)\\(([^)\\r\\n]*)\\)${GAP}\\{([^}\\r\\n]*)\\}`, 'g');

/** The last practice line of a text. */
export function parsePracticeLine(text: string): PracticeLine | undefined {
  const [th = '', ro = '', en = ''] =
    [...text.matchAll(LINE)]
      .at(-1)
      ?.slice(1)
      .map(part => part.trim()) ?? [];
  return th && ro && en ? {th, ro, en} : undefined;
}

const ROMANISED = new RegExp(`(\\([^)]*\\))${GAP}\\{([^}]*)\\}`, 'g');
const ROMANISED_UNFINISHED = new RegExp(`(\\([^)]*\\))${GAP}\\{[^}]*$`);
const PLAIN = new RegExp(`(${THAI}[^\\r\\n{}]*)\\{([^}\\r\\n]*)\\}`, 'g');
const PLAIN_UNFINISHED = new RegExp(`(${THAI}[^\\r\\n{}]*)\\{[^}\\r\\n]*$`);

const withoutGap = (run: string) => run.replace(/[ \t]+$/, '');

/** With commas for braces; a translation that is still being said is left out. */
export function formatPracticeLine(text: string): string {
  return text
    .replace(ROMANISED, '$1, $2')
    .replace(ROMANISED_UNFINISHED, '$1')
    .replace(PLAIN, (_, run, en) => `${withoutGap(run)}, ${en}`)
    .replace(PLAIN_UNFINISHED, (_, run) => withoutGap(run));
}

/** What the learner has hidden becomes empty. */
export function applyLineSettings(
  line: PracticeLine | null | undefined,
  {isTargetOn, isRomanisationOn, isSourceOn}: ShownParts,
): PracticeLine | undefined {
  if (!line) return;
  return {
    th: isTargetOn ? line.th : '',
    ro: isRomanisationOn ? line.ro : '',
    en: isSourceOn ? line.en : '',
  };
}
