import type {RootState} from '@/store/rootReducer';

/** On a new device only the backend knows what a learner learns. Choosing anew would replace it. */
export function selectIsCourseUnknown({auth, ui}: RootState): boolean {
  const {uid, isAnonymous} = auth.currentUser;
  return !auth.targetLanguage && uid !== '' && !isAnonymous && ui.knownLearnerID !== uid;
}
