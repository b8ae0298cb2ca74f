import type {JsonObject} from '../data/documents';
import type {Learners} from './learners';

/** Of a content id: its kind digit, behind unit and lesson, is 0 for words. */
const WORD_ID = /^[a-z-]+\d{4,}0\d{2}$/i;

interface WeakWord {
  mistakeCount: number;
  lastMistakeAt: number;
}

type WeakWords = {[wordId: string]: WeakWord};

interface GameResult {
  gameType: string;
  mistakeItemIds: string[];
  answeredItemIds: string[];
}

export function readWeakWords(learners: Learners, uid: string, language: string): WeakWords {
  return learners.read(uid, 'private', `weakWords_${language}`) as unknown as WeakWords;
}

/** Each game in which a word went wrong counts once. */
export function addMistakes(
  learners: Learners,
  uid: string,
  language: string,
  {results, eventAtUtc}: {results: GameResult[]; eventAtUtc: number},
): void {
  const words = {...readWeakWords(learners, uid, language)};
  const mistakes = results.flatMap(({mistakeItemIds}) => [...new Set(mistakeItemIds)]);
  for (const wordId of mistakes.filter(id => WORD_ID.test(id))) {
    const known = words[wordId];
    words[wordId] = {
      mistakeCount: (known?.mistakeCount ?? 0) + 1,
      lastMistakeAt: Math.max(known?.lastMistakeAt ?? 0, eventAtUtc),
    };
  }
  if (mistakes.length > 0) save(learners, uid, language, words);
}

export function clearWeakWords(
  learners: Learners,
  uid: string,
  language: string,
  wordIds: string[],
): void {
  const words = Object.entries(readWeakWords(learners, uid, language));
  save(learners, uid, language, Object.fromEntries(words.filter(([id]) => !wordIds.includes(id))));
}

function save(learners: Learners, uid: string, language: string, words: WeakWords): void {
  learners.write(uid, words as unknown as JsonObject, 'private', `weakWords_${language}`);
}
