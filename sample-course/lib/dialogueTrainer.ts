import {join} from 'node:path';
import {dialoguePaths} from '@/content/dialogue-trainer/parts';
import {padToTwoDigits} from '@/lib/unitIds';
import {SOURCES} from './folders';
import {ALL_LANGUAGES, type LanguageColumn} from './languages';
import {saidByWoman} from './saidByWoman';
import type {Sounds} from './soundArchive';
import {type Row, readTable} from './table';
import {MAN, type Phrase, readPhrase, type Speaker, WOMAN} from './unit';
import {contentItem} from './unitFiles';

/** One line of a dialogue's mapping. Lines of the same order are the learner's choices. */
interface TrainerLine {
  id: string;
  order: number;
  isBot: boolean;
  speaker: Speaker;
  formality: boolean;
  phrase: Phrase;
}

interface TrainerDialogue {
  number: string;
  title: string;
  lines: TrainerLine[];
}

export function trainerTexts(): Record<string, unknown> {
  const dialogues = readDialogues();
  const texts: Record<string, unknown> = {
    [dialoguePaths.labels]: Object.fromEntries(dialogues.map(({number, title}) => [number, title])),
  };
  for (const {number, lines} of dialogues) {
    texts[dialoguePaths.mapping(number, '', [])] = lines.map(({phrase, ...line}) => line);
    for (const language of ALL_LANGUAGES) {
      texts[dialoguePaths.content(number, language)] = Object.fromEntries(
        lines.map(({id, phrase}) => [id, contentItem(phrase, language)]),
      );
    }
  }
  return texts;
}

export function trainerSounds(): Record<string, Sounds> {
  const archives: Record<string, Sounds> = {};
  for (const {number, lines} of readDialogues()) {
    for (const language of ALL_LANGUAGES) {
      archives[dialoguePaths.sounds(number, language)] = Object.fromEntries(
        lines.map(({id, phrase, speaker}) => {
          const {original, transcript} = contentItem(phrase, language);
          return [id, {language, text: original, transcript, speaker}];
        }),
      );
    }
  }
  return archives;
}

function readDialogues(): TrainerDialogue[] {
  const dialogues: TrainerDialogue[] = [];
  let isFormal = false;
  for (const row of readTable<'kind' | LanguageColumn>(join(SOURCES, 'dialogue-trainer.tsv'))) {
    const dialogue = dialogues.at(-1);
    if (row.kind === 'dialogue') {
      isFormal = row.thai === 'formal';
      dialogues.push({number: padToTwoDigits(dialogues.length + 1), title: row.english, lines: []});
    } else if (dialogue) {
      addLines(dialogue, row, isFormal);
    }
  }
  return dialogues;
}

function addLines(
  {number, lines}: TrainerDialogue,
  row: Row<'kind' | LanguageColumn>,
  isFormal: boolean,
) {
  const isBot = row.kind !== 'you';
  const last = lines.at(-1);
  const isNextStep = isBot || last?.isBot !== false;
  const order = (last?.order ?? 0) + (isNextStep ? 1 : 0);
  const add = (speaker: Speaker, phrase: Phrase) => {
    const id = `chat${number}${padToTwoDigits(lines.length + 1)}`;
    lines.push({id, order, isBot, speaker, formality: isFormal, phrase});
  };
  const phrase = readPhrase(row);
  if (isBot) return add(row.kind === 'man' ? MAN : WOMAN, phrase);
  add(MAN, phraseOfMan(phrase));
  add(WOMAN, phraseOfWoman(phrase));
}

const phraseOfMan = ({es = [], ...phrase}: Phrase): Phrase => ({...phrase, es: es.slice(0, 1)});

/** The table has the learner's answers as a man says them, and in Spanish a woman's words if they differ. */
const phraseOfWoman = ({en = [], th: [thai = ''] = [], es = []}: Phrase): Phrase => ({
  en,
  th: [saidByWoman(thai, en[0]?.endsWith('?') ?? false)],
  es: es.slice(-1),
});
