import {useAppStore} from '@/store/hooks';
import {selectIsWeakVocabLoading, selectWeakVocabToAsk} from '../terms-to-practice/weakVocab';

/** "adaptive" exams ask for the unit's weak words, "random" ones for any. */
export type ExamEngine = 'adaptive' | 'random';

export const getExamEngine = (weakItemCount: number): ExamEngine =>
  weakItemCount > 0 ? 'adaptive' : 'random';

/** Tells which exam a unit would get now; nothing while the weak words are still loading. */
export function useExamEngineForLessonStart() {
  const store = useAppStore();
  return (unit: string): ExamEngine | undefined => {
    const state = store.getState();
    if (selectIsWeakVocabLoading(state)) return undefined;
    return getExamEngine(selectWeakVocabToAsk(state, unit).length);
  };
}
