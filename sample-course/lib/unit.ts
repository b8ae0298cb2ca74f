import {LANGUAGES, type Language, type LanguageColumn} from './languages';
import {type Row, readTable} from './table';

/** A text in every language that the unit is taught in: first the text itself, then other good answers. */
export type Phrase = Partial<Record<Language, string[]>>;

export interface Lesson {
  /** The end of the key of the interface text that names the dialogue's situation. */
  place: string;
  isFormal: boolean;
  words: Phrase[];
  /** One for each word, in the same order. */
  sentences: Phrase[];
  dialogue: (Phrase & {speaker: Speaker})[];
}

export type Speaker = typeof MAN | typeof WOMAN;
/** The app shows its elephant for speaker 1 and another face for everyone else. */
export const MAN = 1;
export const WOMAN = 0;

type UnitRow = Row<'kind' | LanguageColumn>;

export function readUnit(file: string): Lesson[] {
  const lessons: Lesson[] = [];
  for (const row of readTable<keyof UnitRow>(file)) {
    if (row.kind === 'dialogue') {
      const [place, formality] = [row.english, row.thai];
      lessons.push({
        place,
        isFormal: formality === 'formal',
        words: [],
        sentences: [],
        dialogue: [],
      });
    } else {
      addPhrase(lessons.at(-1), row, file);
    }
  }
  return lessons;
}

function addPhrase(lesson: Lesson | undefined, row: UnitRow, file: string) {
  const phrase = readPhrase(row);
  if (row.kind === 'word') lesson?.words.push(phrase);
  else if (row.kind === 'sentence') lesson?.sentences.push(phrase);
  else if (row.kind === 'man') lesson?.dialogue.push({...phrase, speaker: MAN});
  else if (row.kind === 'woman') lesson?.dialogue.push({...phrase, speaker: WOMAN});
  else throw new Error(`${file}: "${row.kind}" is no kind of row`);
}

export function readPhrase(row: Partial<Row<LanguageColumn>>): Phrase {
  const phrase: Phrase = {};
  for (const [language, column] of Object.entries(LANGUAGES)) {
    const text = row[column];
    if (text) phrase[language as Language] = text.split(' / ');
  }
  return phrase;
}
