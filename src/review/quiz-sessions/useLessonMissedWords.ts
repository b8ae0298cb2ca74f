import {useState} from 'react';
import {useAppStore} from '@/store/hooks';
import {selectWeakVocabItems} from '../terms-to-practice/weakVocab';

/** The words that one run of a lesson got wrong, and the weak words from before it. */
export function useLessonMissedWords() {
  const store = useAppStore();
  const readWeakIds = () =>
    selectWeakVocabItems(store.getState())?.map(({wordId}) => wordId) ?? null;
  const [missedWordIds, setMissedWordIds] = useState<string[]>([]);
  const [preLessonTermWordIds, setPreLessonTermWordIds] = useState(readWeakIds);
  const recordMissedWord = (wordId: string | null | undefined) => {
    if (!wordId) return;
    setMissedWordIds(ids => (ids.includes(wordId) ? ids : [...ids, wordId]));
  };
  const resetMissedWords = () => {
    setMissedWordIds([]);
    setPreLessonTermWordIds(readWeakIds());
  };
  return {missedWordIds, preLessonTermWordIds, recordMissedWord, resetMissedWords};
}
