import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {padToTwoDigits} from '@/lib/unitIds';
import {SOURCES} from './folders';
import {LANGUAGES, type Language} from './languages';
import {readThai} from './readings';
import {type Row, readTable} from './table';

export const GYM_LANGUAGES = ['th', 'es'] as const satisfies Language[];
export const grammarGymPath = (language: Language) => `grammar-gym/${language}.json`;

const TABLES = join(SOURCES, 'grammar-gym');
const GAMES = {
  choose: {type: 'form_forge', kind: 'new'},
  sort: {type: 'lane_sort', kind: 'new'},
  'sort again': {type: 'lane_sort', kind: 'review'},
} as const;
type Game = keyof typeof GAMES;

const GAP = '…';

type GymRow = {kind: string; text: string; english: string; wrong: string[]};
/** The row that begins a section, and those below it. */
type SectionRows = {game: Game; heading: string; rows: GymRow[]};

/** The workouts of each language, by the id of their unit. */
export function grammarGyms(): Record<string, unknown> {
  return Object.fromEntries(
    GYM_LANGUAGES.map(language => [
      grammarGymPath(language),
      {
        schemaVersion: 4,
        language,
        updatedAt: '',
        gyms: unitsOf(language).map(unit => readGym(language, unit)),
      },
    ]),
  );
}

const unitsOf = (language: Language) =>
  readdirSync(join(TABLES, language))
    .map(file => Number(/\d+/.exec(file)?.[0]))
    .toSorted((a, b) => a - b);

function readGym(language: Language, unit: number) {
  const file = join(TABLES, language, `unit${padToTwoDigits(unit)}.tsv`);
  const sections = splitSections(file, language);
  return {
    unit,
    id: `${language}-${unit}`,
    title: sections[0]?.heading ?? '',
    sections: sections.map((section, index) => {
      const id = `${language}-${unit}-${index + 1}`;
      const exercises = section.game === 'choose' ? sentences : cards;
      return {
        id,
        ...GAMES[section.game],
        topic: section.heading,
        description: '',
        ...exercises(section, language, id),
      };
    }),
  };
}

function splitSections(file: string, language: Language): SectionRows[] {
  const sections: SectionRows[] = [];
  const column = LANGUAGES[language];
  const table: Row<'kind' | 'english' | 'wrong' | typeof column>[] = readTable(file);
  for (const {kind, english, wrong, [column]: text} of table) {
    if (Object.hasOwn(GAMES, kind)) sections.push({game: kind as Game, heading: english, rows: []});
    else sections.at(-1)?.rows.push({kind, text, english, wrong: wrong.split(' / ')});
  }
  return sections;
}

/** Beginners can't read Thai letters yet. A gap in the text stays one. */
const readingOf = (language: Language, text: string) =>
  language === 'th'
    ? text
        .split(' ')
        .map(word => (word === GAP ? GAP : readThai(word)))
        .join(' ')
    : '';

const withReading = (language: Language, text: string, meaning: string) =>
  [readingOf(language, text), meaning].filter(Boolean).join(' – ');

function teach({heading, rows}: SectionRows, words: GymRow[], language: Language) {
  const ofKind = (kind: string) => rows.filter(row => row.kind === kind);
  const [example] = ofKind('example');
  return {
    heading,
    rule: ofKind('rule')[0]?.english ?? '',
    example: example
      ? {
          target: example.text,
          translation: withReading(language, example.text, example.english),
        }
      : null,
    table: words.map(({text, english}) => ({
      word: text,
      meaning: withReading(language, text, english),
    })),
    tips: ofKind('tip').map(({english}) => english),
  };
}

const SENTENCE = /^(.*)\[(.+)\](.*)$/;

function sentences(section: SectionRows, language: Language, id: string) {
  const forms = section.rows.filter(({kind}) => kind === 'form');
  const exercises = section.rows
    .filter(({kind}) => kind === 'sentence')
    .map(({text, english, wrong}, index) => {
      const [, beforeGap = '', answer = '', afterGap = ''] = SENTENCE.exec(text) ?? [];
      const fullAnswer = beforeGap + answer + afterGap;
      const isEnding = /\p{Letter}$/u.test(beforeGap);
      // A capital letter would give away what stands first.
      const correct = beforeGap ? answer : answer.toLowerCase();
      const form = forms.find(row => row.text === (isEnding ? `-${correct}` : correct));
      if (!form) throw new Error(`"${section.heading}" doesn't explain "${correct}" (${text})`);
      const spokenForm = `${form.text} ${readingOf(language, form.text)}`.trim();
      return {
        id: `${id}-${index + 1}`,
        correct,
        wrong,
        beforeGap,
        afterGap,
        mode: isEnding ? 'ending' : 'whole_word',
        fullAnswer,
        translation: `${fullAnswer} = ${withReading(language, fullAnswer, english)}`,
        promptTranslation: withReading(language, beforeGap + GAP + afterGap, english),
        feedback: `${spokenForm} – ${form.english}`,
      };
    });
  // The forms are tiles, and these have no room for how they sound.
  const readings = forms.map(({text}) => `${text} ${readingOf(language, text)}`).join(' · ');
  return {
    description: language === 'th' ? readings : '',
    teach: teach(section, forms, language),
    exercises,
  };
}

function cards(section: SectionRows, language: Language, id: string) {
  const lanes: (GymRow & {cards: GymRow[]})[] = [];
  for (const row of section.rows) {
    if (row.kind === 'lane') lanes.push({...row, cards: []});
    else if (row.kind === 'card') lanes.at(-1)?.cards.push(row);
  }
  // The cards are played in two rounds, and each needs some for every lane.
  const longest = Math.max(...lanes.map(lane => lane.cards.length));
  const inTurns = Array.from({length: longest}, (_, round) =>
    lanes.flatMap(({text: correct, cards: {[round]: card}}) => (card ? {...card, correct} : [])),
  ).flat();
  return {
    teach: teach(section, lanes, language),
    lanes: lanes.map(({text, english}) => ({
      label: text,
      // What Thai counts with a word is for the learner to remember.
      subtitle: readingOf(language, text) || english,
    })),
    exercises: inTurns.map(({text, english, correct}, index) => ({
      id: `${id}-${index + 1}`,
      prompt: text,
      correct,
      wrong: lanes.map(lane => lane.text).filter(label => label !== correct),
      fullAnswer: `${text}: ${correct}`,
      translation: english,
      promptTranslation: withReading(language, text, english),
      feedback: '',
    })),
  };
}
