import type {RootState} from '@/store/rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';

/** Names the learner and the language whose progress has been loaded. */
export const getProgressSyncKey = (uid: string, language: string): string => `${uid}:${language}`;

export const selectIsLanguageProgressSynced = (state: RootState): boolean =>
  uiSelectors.selectSyncedProgressKey(state) ===
  getProgressSyncKey(selectCurrentUserID(state), selectTargetLanguage(state));
