import type {RootState} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';

/**
 * Gives a function that tells whether the course is still the one of this moment. A learner may
 * change it during a download, and the units and sounds of all courses have the same ids.
 */
export function watchCourse(getState: () => RootState): () => boolean {
  const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
  return () => {
    const now = selectLanguageState(getState());
    return now.nativeLanguage === nativeLanguage && now.targetLanguage === targetLanguage;
  };
}
