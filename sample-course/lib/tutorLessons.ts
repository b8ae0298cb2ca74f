import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import type {Course} from './course';
import {SOURCES} from './folders';
import {readThai} from './readings';
import {saidByWoman} from './saidByWoman';
import type {Sounds} from './soundArchive';
import type {Speech} from './speech';
import {type Row, readTable} from './table';
import {
  type LearnerPhrase,
  type SceneStep,
  type TaughtLine,
  TUTOR_SCRIPT,
  TUTOR_VOICE,
  type TutorLesson,
  type TutorLine,
  type TutorPhrase,
  type TutorRemarks,
  type TutorScript,
  tutorSoundName,
  waysToSay,
} from './tutorScript';
import {MAN, WOMAN} from './unit';

/** Three answers, each as a woman says it, as a man does, and plainly. More would take the tutor too long to compare. */
const MOST_HEARD = 3 * 3;

/** With any of these somebody asks for a thing, or just names it. */
const REQUESTS = ['ขอ', 'เอา', 'รับ', 'อยาก ได้'];
const REQUEST = /^(.*, )?เอา (.+)$/;

type TutorRow = Row<'kind' | 'english' | 'thai' | 'meaning'>;

export function tutorCourse(): Course {
  const script: TutorScript = {lessons: readLessons(), remarks: readRemarks()};
  const folder = 'vantu/content/aiTutor/content/th';
  const lessons = Object.entries(script.lessons);
  const files = lessons.map(([id, {title}], index) => [
    `${folder}/${id}.json`,
    {title, order: index + 1},
  ]);
  return {
    texts: {
      [`${folder}/index.json`]: lessons.map(([id]) => ({id, unit: id.slice(-2)})),
      ...Object.fromEntries(files),
      [TUTOR_SCRIPT]: script,
    },
    sounds: {[TUTOR_VOICE]: soundsOf(script)},
  };
}

const readRows = (file: string) =>
  readTable<keyof TutorRow>(join(SOURCES, 'ai-tutor', file)) as TutorRow[];

function readLessons(): Record<string, TutorLesson> {
  const files = readdirSync(join(SOURCES, 'ai-tutor')).filter(file => file.startsWith('unit'));
  return Object.fromEntries(
    files.sort().map(file => [`th-u${/\d+/.exec(file)?.[0]}`, readLesson(readRows(file))]),
  );
}

function readLesson(rows: TutorRow[]): TutorLesson {
  const {all, one} = byKind(rows);
  const readStep = (place: number): SceneStep => {
    const answer = one('learner', place);
    return {
      task: answer.english,
      cue: phraseOf(one('tutor', place)),
      answer: learnerPhraseOf(answer),
    };
  };
  return {
    title: one('title').english,
    greeting: lineOf(one('greeting')),
    taught: all('repeat').map(taughtLineOf),
    scene: {
      title: one('scene').english,
      place: one('place').english,
      goal: one('goal').english,
      steps: [readStep(0), readStep(1), readStep(2)],
    },
    farewell: lineOf(one('farewell')),
  };
}

function readRemarks(): TutorRemarks {
  const {all, one} = byKind(readRows('remarks.tsv'));
  return {
    right: all('right').map(lineOf),
    wrong: all('wrong').map(lineOf),
    enough: lineOf(one('enough')),
    welcomeBack: lineOf(one('back')),
    offer: taughtLineOf(one('offer')),
    decline: learnerPhraseOf(one('decline')),
    hint: lineOf(one('hint')),
    finished: lineOf(one('finished')),
    unfinished: lineOf(one('unfinished')),
  };
}

function byKind(rows: TutorRow[]) {
  const all = (kind: string) => rows.filter(row => row.kind === kind);
  const one = (kind: string, place = 0) => {
    const row = all(kind)[place];
    if (!row) throw new Error(`"${rows[0]?.english}" of the tutor lacks a row "${kind}"`);
    return row;
  };
  return {all, one};
}

/** A comma stands for a pause, which Thai writes as a blank; between words it has none. */
const phraseOf = ({thai, meaning}: Pick<TutorRow, 'thai' | 'meaning'>): TutorPhrase => ({
  th: thai
    .split(', ')
    .map(part => part.replace(/(?<!ๆ) /g, ''))
    .join(' '),
  ro: thai.split(', ').map(readThai).join(', '),
  en: meaning,
});

/** "เอา" stands in the tables for every way to ask. */
function waysToAsk(answer: string): string[] {
  const [, before, thing] = REQUEST.exec(answer) ?? [];
  if (!thing) return [];
  const asked = REQUESTS.map(request => `${before ?? ''}${request} ${thing}`);
  return before ? asked : [...asked, thing];
}

/** The table has the learner's answers as a man says them, without the polite word at the end. */
function learnerPhraseOf({thai, meaning}: TutorRow): LearnerPhrase {
  const isQuestion = meaning.endsWith('?');
  const answers = thai.split(' / ');
  // Those of the table come first, for the tutor hears only these.
  const spoken = [...new Set([...answers, ...answers.flatMap(waysToAsk)])].flatMap(plain => {
    const man = `${plain} ครับ`;
    const woman = saidByWoman(man, isQuestion || plain.endsWith(' ไหม'));
    return [woman, man, plain].map(text => phraseOf({thai: text, meaning}));
  });
  const [woman, man, ...others] = spoken as [TutorPhrase, TutorPhrase, TutorPhrase];
  const ending = saidByWoman('ครับ', isQuestion);
  return {
    th: `${man.th} / ${ending}`,
    ro: `${man.ro} / ${readThai(ending)}`,
    en: meaning,
    spoken: [woman, man, ...others],
  };
}

const taughtLineOf = (row: TutorRow): TaughtLine => ({
  text: row.english,
  phrase: learnerPhraseOf(row),
});

const lineOf = (row: TutorRow): TutorLine => ({
  text: row.english,
  ...(row.thai && {phrase: phraseOf(row)}),
});

function soundsOf({lessons, remarks}: TutorScript): Sounds {
  const lines = Object.values(lessons).flatMap(({greeting, taught, scene, farewell}) => [
    greeting,
    ...taught,
    ...scene.steps.flatMap(({cue, answer}) => [{phrase: cue}, {phrase: answer}]),
    farewell,
  ]);
  const {decline, right, wrong, ...others} = remarks;
  const all = [...lines, ...right, ...wrong, ...Object.values(others), {phrase: decline}];
  return Object.fromEntries(all.flatMap(line => speechesOf(line)));
}

/** Answers of the learner are recorded, too: by these the tutor knows them when she hears them. */
function speechesOf({text, phrase}: TutorLine): [name: string, Speech][] {
  const speeches: Speech[] = [];
  if (text) speeches.push({language: 'en', text, speaker: WOMAN});
  for (const {th, ro} of phrase ? waysToSay(phrase).slice(0, MOST_HEARD) : []) {
    const speaker = th.endsWith('ครับ') ? MAN : WOMAN;
    speeches.push({language: 'th', text: th, transcript: ro, speaker});
  }
  return speeches.map(speech => [tutorSoundName(speech.text), speech]);
}
