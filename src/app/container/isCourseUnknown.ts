import type {RootState} from '@/store/rootReducer';
import {selectIsCourseOfAnother} from '@/store/slices/auth';

/** On a new device only the backend knows what a learner learns. Choosing anew would replace it. */
export function selectIsCourseUnknown(state: RootState): boolean {
  const {currentUser, targetLanguage} = state.auth;
  const {uid, isAnonymous} = currentUser;
  const hasNoCourse = !targetLanguage || selectIsCourseOfAnother(state);
  return hasNoCourse && uid !== '' && !isAnonymous && state.ui.knownLearnerID !== uid;
}
