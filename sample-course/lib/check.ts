import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {unzipSync} from 'fflate';
import {dialoguePaths} from '@/content/dialogue-trainer/parts';
import {getDownloadContentPaths, unitFilePath} from '@/content/download/unitPaths';
import {
  constructCorrectAnswers,
  removeDotAndSplitSentence,
  removeSpecialCharExceptDashAndSplit,
} from '@/content/game-content/sortingTiles';
import {getExpectedAnswer, judgeAnswer} from '@/games/sorting/sortingRules';
import {parseGrammarGymFile} from '@/grammar-gym/file/grammarGymFile';
import {parseContentId} from '@/lib/contentIds';
import {padToTwoDigits} from '@/lib/unitIds';
import {dictionaryPath, TRANSLATED_PAIRS} from './dictionaries';
import {CONTENT, SOURCES} from './folders';
import {GYM_LANGUAGES, grammarGymPath} from './grammarGym';
import {ALL_LANGUAGES, type Language} from './languages';
import {readTable} from './table';
import type {ContentFile, ContentItem, UnitFiles} from './unitFiles';

/** Every language has the same phrases as English, and English those of Thai. */
const nativeOf = (target: Language) => (target === 'en' ? 'th' : 'en');
const WRITTEN: Language[] = ['th'];
const KINDS = ['words', 'sentences', 'dialogues'] as const;
const LESSONS = 4;
const TRAINER_DIALOGUES = 20;
const FEWEST_LINES = 4;
/** The games hide a word only of lines that have more than two. */
const WORDS_OF_FULL_LINE = 3;

/** Looks at the finished files as the app reads them, and says what is wrong with them. */
export function findProblems(): string[] {
  const regular = ALL_LANGUAGES.flatMap(target =>
    unitsOf(target).map(unit => ({
      name: `${target} ${unit}`,
      problems: findRegularProblems(padToTwoDigits(unit), target),
    })),
  );
  const dialogues = trainerNumbers.map(number => ({
    name: `dialogue ${Number(number)}`,
    problems: findTrainerProblems(number),
  }));
  const unique = {name: 'unique course', problems: findUniqueCourseProblems('en', 'th')};
  const words = TRANSLATED_PAIRS.map(({target, native}) => ({
    name: `${target} words`,
    problems: findWordsWithoutMeaning(target, native),
  }));
  const gyms = GYM_LANGUAGES.map(language => ({
    name: `${language} grammar gym`,
    problems: findGymProblems(language),
  }));
  return [...regular, ...dialogues, unique, ...words, ...gyms].flatMap(({name, problems}) =>
    problems.map(problem => `${name}: ${problem}`),
  );
}

const trainerNumbers = Array.from({length: TRAINER_DIALOGUES}, (_, index) =>
  padToTwoDigits(index + 1),
);

const unitsOf = (target: string) =>
  Array.from({length: 99}, (_, index) => index + 1).filter(unit =>
    existsSync(join(CONTENT, `vantu/content/courses/${target}/words/${unit}.json`)),
  );

const findMissing = (paths: string[]) =>
  paths.filter(path => !existsSync(join(CONTENT, path))).map(path => `${path} is missing`);

function findRegularProblems(unit: string, target: Language): string[] {
  const native = nativeOf(target);
  const textsIn = (language: Language) => KINDS.map(kind => unitFilePath(language, kind, unit));
  const {characterSoundPath, unitCharacterPath, ...paths} = getDownloadContentPaths(
    target,
    native,
    unit,
    unit,
  );
  const missing = findMissing([
    ...Object.values(paths),
    ...(WRITTEN.includes(target) ? [unitCharacterPath, characterSoundPath] : []),
  ]);
  if (missing.length > 0) return missing;
  const [words = [], sentences = [], dialogues = []] = textsIn(target).map(path =>
    readJson<ContentFile>(path),
  );
  const files = {words, sentences, dialogues};
  const translations = textsIn(native).flatMap(path => readJson<ContentFile>(path));
  return [
    ...findPictureProblems(files.words, unit),
    ...findUnitProblems(files, translations, unit, paths.unitSoundPath),
  ];
}

function findUniqueCourseProblems(native: string, target: string): string[] {
  const folder = `vantu/content/uniqueCourses/${native}/${target}`;
  const read = (side: string, kind: keyof UnitFiles) =>
    readJson<ContentFile>(`${folder}/${side}/${kind}/1.json`);
  const files = {
    words: read('targetLanguage', 'words'),
    sentences: read('targetLanguage', 'sentences'),
    dialogues: read('targetLanguage', 'dialogues'),
  };
  const translations = KINDS.flatMap(kind => read('nativeLanguage', kind));
  const pictures = readArchive(`${folder}/images/unitImages/unit01@3x.zip`);
  return [
    ...Object.keys(merge(files.words))
      .filter(id => !pictures[`${id}.png`])
      .map(id => `${id} has no picture`),
    ...findRefusedAnswers(read('nativeLanguage', 'sentences')),
    ...findUnitProblems(
      files,
      translations,
      '01',
      `${folder}/targetLanguage/sounds/units/unit01.zip`,
    ),
  ];
}

function findUnitProblems(
  {words, sentences, dialogues}: UnitFiles,
  translations: ContentFile,
  unit: string,
  sounds: string,
): string[] {
  const items = [...words, ...sentences, ...dialogues];
  return [
    ...findSentenceProblems(words, sentences, translations),
    ...findRefusedAnswers(sentences),
    ...findDialogueProblems(dialogues),
    ...findItemProblems(items, translations, unit),
    ...findSoundProblems(Object.keys(merge(items)), sounds),
  ];
}

function findTrainerProblems(number: string): string[] {
  return ALL_LANGUAGES.flatMap(target => {
    const mapping = dialoguePaths.mapping(number, target, []);
    const texts = [target, nativeOf(target)].map(language =>
      dialoguePaths.content(number, language),
    );
    const sounds = dialoguePaths.sounds(number, target);
    const missing = findMissing([mapping, ...texts, sounds]);
    if (missing.length > 0) return missing;
    const ids = readJson<{id: string}[]>(mapping).map(({id}) => id);
    return [
      ...texts.flatMap(path => {
        const lines = readJson<Record<string, ContentItem>>(path);
        return ids.filter(id => isBlank(lines[id]?.original)).map(id => `${path} lacks ${id}`);
      }),
      ...findSoundProblems(ids, sounds),
    ];
  });
}

function findGymProblems(language: (typeof GYM_LANGUAGES)[number]): string[] {
  try {
    return parseGrammarGymFile(readJson(grammarGymPath(language))).flatMap(({sections}) =>
      sections.flatMap(({exercises}) =>
        exercises
          .filter(({correct, wrong}) => wrong.includes(correct))
          .map(({fullAnswer}) => `"${fullAnswer}" has its right answer among the wrong ones`),
      ),
    );
  } catch (error) {
    return [String(error)];
  }
}

/** Learners can tap every word of a sentence. */
function findWordsWithoutMeaning(target: Language, native: Language): string[] {
  const meanings = readJson<Record<string, string>>(dictionaryPath(target, native));
  const files = [
    ...unitsOf(target).flatMap(unit =>
      KINDS.map(kind => unitFilePath(target, kind, padToTwoDigits(unit))),
    ),
    ...trainerNumbers.map(number => dialoguePaths.content(number, target)),
  ];
  const items = files
    .flatMap(path => readJson<ContentFile | ContentFile[number]>(path))
    .flatMap(lesson => Object.values(lesson));
  const words = new Set(items.flatMap(({original}) => removeDotAndSplitSentence(original)));
  return [...words, ...Object.keys(meanings)]
    .filter(word => isBlank(meanings[word]))
    .map(word => `"${word}" has no meaning`);
}

const readJson = <Value>(path: string): Value =>
  JSON.parse(readFileSync(join(CONTENT, path), 'utf8'));

const readArchive = (path: string) => unzipSync(readFileSync(join(CONTENT, path)));

const splitWords = (text = '') => text.split(' ');
const isBlank = (text: string | undefined) => !text?.trim();

/** Every word has a picture of its own, made for its meaning. */
function findPictureProblems(words: ContentFile, unit: string) {
  const english = merge(readJson<ContentFile>(unitFilePath('en', 'words', unit)));
  const pictures = readTable<'id' | 'word'>(join(SOURCES, '../pictures/words.tsv'));
  const expected = pictures.filter(({id}) => parseContentId(id)?.unit === unit);
  const found = Object.keys(merge(words));
  const missing = expected.filter(({id}) => !found.includes(id));
  const unknown = found.filter(id => !expected.some(picture => picture.id === id));
  const different = expected.filter(({id, word}) => {
    const item = english[id];
    return item && ![item.original, ...item.alternatives].includes(word);
  });
  return [
    ...missing.map(({id, word}) => `no word for the picture ${id} (${word})`),
    ...unknown.map(id => `no picture for the word ${id}`),
    ...different.map(({id, word}) => `${id} is "${english[id]?.original}", its picture "${word}"`),
  ];
}

function findSentenceProblems(
  words: ContentFile,
  sentences: ContentFile,
  translations: ContentFile,
): string[] {
  const english = merge(translations);
  return words.flatMap((lesson, index) => {
    const items = Object.entries(sentences[index] ?? {});
    const shown = items.map(([, {word}]) => word);
    const meanings = items.map(([id]) => english[id]?.original);
    return [
      // The app looks a sentence up by its word's position.
      ...(String(shown) === String(Object.keys(lesson))
        ? []
        : [`lesson ${index + 1} needs one sentence for each word, in the same order`]),
      ...meanings
        .filter((meaning, position) => meanings.indexOf(meaning) !== position)
        .map(meaning => `lesson ${index + 1} has "${meaning}" twice`),
    ];
  });
}

/** Learners put the words of a sentence in order, and with transcripts on they see how these sound. */
function findRefusedAnswers(sentences: ContentFile): string[] {
  return Object.values(merge(sentences)).flatMap(item => {
    const {original, alternatives, transcript = '', transcriptionAlternatives = []} = item;
    const sentence = {original, alternatives, transcript, transcriptionAlternatives};
    const isAccepted = (answer: string, isTranscriptMode: boolean) => {
      const tiles = constructCorrectAnswers(original, transcript, {}, isTranscriptMode);
      const placed = removeSpecialCharExceptDashAndSplit(answer).flatMap(word => {
        const place = tiles.findIndex(({translation}) => translation === word);
        return place < 0 ? [] : tiles.splice(place, 1);
      });
      const expected = getExpectedAnswer(sentence, {numbers: {}, isTranscriptMode});
      const judged = judgeAnswer(placed, expected, {
        isChecked: true,
        isTranscriptMode,
        isRightToLeft: false,
      });
      return judged.isCorrect && tiles.length === 0;
    };
    const refused = [
      ...[original, ...alternatives].filter(answer => !isAccepted(answer, false)),
      ...transcriptionAlternatives.filter(answer => !isAccepted(answer, true)),
    ];
    return refused.map(answer => `"${answer}" is refused for "${original}"`);
  });
}

function findDialogueProblems(dialogues: ContentFile): string[] {
  return dialogues.flatMap((lines, index) => {
    const full = Object.values(lines).filter(
      ({original}) => splitWords(original).length >= WORDS_OF_FULL_LINE,
    );
    return full.length >= FEWEST_LINES
      ? []
      : [`the dialogue of lesson ${index + 1} has only ${full.length} lines with enough words`];
  });
}

function findItemProblems(items: ContentFile, translations: ContentFile, unit: string): string[] {
  const ids = Object.keys(merge(items));
  const translated = Object.keys(merge(translations));
  const lessons = items.length / 3;
  return [
    ...(lessons === LESSONS ? [] : [`has ${lessons} lessons`]),
    ...(String(ids) === String(translated) ? [] : ['the translations have other ids']),
    ...ids.filter(id => parseContentId(id)?.unit !== unit).map(id => `${id} is of another unit`),
    ...Object.entries(merge(items)).flatMap(([id, item]) =>
      findTextProblems(item).map(problem => `${id} ${problem}: "${item.original}"`),
    ),
  ];
}

function findTextProblems({original, transcript}: ContentItem): string[] {
  const problems: string[] = [];
  if (splitWords(original).some(isBlank)) problems.push('has an empty word');
  if (transcript === undefined) return problems;
  const reading = splitWords(transcript);
  if (reading.length !== splitWords(original).length) {
    problems.push('has more or fewer words than its transcript');
  }
  // A hyphen counts as punctuation, and the games hide only words without any.
  if (reading.length >= WORDS_OF_FULL_LINE && reading.every(word => word.includes('-'))) {
    problems.push('has no word that a game can hide');
  }
  return problems;
}

function findSoundProblems(ids: string[], archive: string): string[] {
  const sounds = readArchive(archive);
  return ids.filter(id => !sounds[`${id}.mp3`]?.length).map(id => `${id} has no sound`);
}

const merge = (file: ContentFile): Record<string, ContentItem> => Object.assign({}, ...file);
