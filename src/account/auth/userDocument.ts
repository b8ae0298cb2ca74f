import {BugTracker} from '@/backend/errors/bugTracker';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import {sdk} from '@/backend/sdk/lifecycle';
import type {UserDocument} from '@/backend/sdk/wire';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {fetchGlobalLabels} from '@/content/globalLabels';
import {removeCourseFiles} from '@/content/offline/removeCourseFiles';
import {asText} from '@/lib/text';
import {wait} from '@/lib/wait';
import {updateNativeLanguage} from '@/progress/languages';
import {hasLearned, hasUserDocument} from '@/progress/sync/userDocument';
import {nativeLanguageUpdated, targetLanguageUpdated} from '@/store/learnerActions';
import {dropCourseContent, resetCourseData} from '@/store/resetCourseData';
import type {AppThunk} from '@/store/rootReducer';
import {
  selectCurrentUserID,
  selectIsCourseOfAnother,
  selectLanguageState,
  selectNativeLanguage,
} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {updateIsShowWelcomeModal} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';

const ATTEMPTS = 30;
const PAUSE_MS = 1000;

/**
 * Waits until the backend knows the learner, at most half a minute: it creates the document some
 * time after the sign-up. Then device and backend agree on the learner's languages.
 */
export const findUserDocument =
  (): AppThunk<Promise<UserDocument | null>> => async (dispatch, getState) => {
    // The store hears of a sign-in a moment later than the sign-in service.
    const findLearner = () => getAuthUserID() || selectCurrentUserID(getState());
    const uid = findLearner();
    dispatch(uiActions.setFetchingUserData(true));
    try {
      const document = await pollUserDocument();
      // It may be that of somebody who has signed in meanwhile.
      if (findLearner() !== uid) return null;
      if (document) {
        await dispatch(reconcileLanguages(document.profile ?? {}));
        // Home opens next, and knows nothing of earlier lessons yet.
        if (hasLearned(document)) dispatch(updateIsShowWelcomeModal(false));
        dispatch(uiActions.setKnownLearnerID(uid));
      }
      return document;
    } finally {
      dispatch(uiActions.setFetchingUserData(false));
    }
  };

/** For those who only need the backend to be ready for this learner. */
export const waitForUserDocument = (): AppThunk<Promise<boolean>> => async dispatch =>
  (await dispatch(findUserDocument())) !== null;

async function pollUserDocument(): Promise<UserDocument | null> {
  // A request may hang for as long as the network likes.
  const timeIsUp = wait(ATTEMPTS * PAUSE_MS).then(() => null);
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    const isLast = attempt === ATTEMPTS;
    try {
      if (!sdk?.profile) throw new Error('SDK profile module not initialized');
      const answer = await Promise.race([
        sdk.profile.getUserData().then(document => ({document})),
        timeIsUp,
      ]);
      if (!answer) return null;
      if (hasUserDocument(answer.document)) return answer.document;
    } catch (error) {
      if (isLast) {
        console.warn('Failed to waitForUserDocument', error);
        BugTracker.notify(error);
      } else if (sdk?.profile) {
        console.warn('waitForUserDocument: retrying after error', error);
      } else {
        console.warn('waitForUserDocument: sdk.profile not ready yet');
      }
    }
    if (!isLast) await wait(PAUSE_MS);
  }
  return null;
}

const speakAsAccount =
  (language: string): AppThunk =>
  (dispatch, getState) => {
    if (language === selectNativeLanguage(getState())) return;
    dispatch(updateNativeLanguage(language));
    // Reports its failures itself. Texts that don't come are asked for again when the network returns.
    dispatch(fetchGlobalLabels(language)).catch(() => {});
  };

/**
 * Puts the learner's own course, or none, in place of the one that somebody else left here, explained
 * in their own language, if that is known.
 */
const replaceLeftCourse =
  (ownLanguage: string, spokenLanguage: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const left = selectLanguageState(getState());
    const isAnother =
      ownLanguage !== left.targetLanguage ||
      (spokenLanguage !== '' && spokenLanguage !== left.nativeLanguage);
    if (isAnother) {
      dispatch(dropCourseContent());
      dispatch(resetCourseData());
    }
    // Both before anything waits, for progress and saved words are fetched for the pair.
    if (spokenLanguage) dispatch(speakAsAccount(spokenLanguage));
    dispatch(targetLanguageUpdated(ownLanguage));
    if (isAnother) await removeCourseFiles();
  };

/**
 * What one side lacks it takes from the other; where both have a value, each keeps its own, unless the
 * device's is that of somebody else.
 */
const reconcileLanguages =
  (profile: Record<string, unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const there = {
      targetLanguage: asText(profile.targetLanguage),
      nativeLanguage: asText(profile.nativeLanguage),
    };
    // Older versions kept what the first device spoke, which may be the very language that is learned.
    const spoken = there.nativeLanguage === there.targetLanguage ? '' : there.nativeLanguage;
    if (selectIsCourseOfAnother(getState(), getAuthUserID())) {
      await dispatch(replaceLeftCourse(there.targetLanguage, spoken));
    }
    const here = selectLanguageState(getState());
    const writes: (Promise<unknown> | undefined)[] = [];

    if (!here.targetLanguage && there.targetLanguage) {
      dispatch(targetLanguageUpdated(there.targetLanguage));
    }
    const target = here.targetLanguage || there.targetLanguage;
    if (target) {
      updateUserProperties({
        target_language: selectLanguageCourses(getState())[target]?.lang,
        target_language_iso: target,
      });
    }
    if (!here.nativeLanguage && there.nativeLanguage) {
      dispatch(nativeLanguageUpdated(there.nativeLanguage));
    } else if (spoken && here.nativeLanguage === target) {
      // A new device speaks its own language: Thai explained in Thai helps nobody.
      dispatch(speakAsAccount(spoken));
    }
    if (here.targetLanguage && !there.targetLanguage) {
      writes.push(sdk?.profile.updateTargetLanguage(here.targetLanguage));
    }
    if (here.nativeLanguage && !there.nativeLanguage) {
      writes.push(sdk?.profile.updateNativeLanguageDB(here.nativeLanguage));
    }
    for (const result of await Promise.allSettled(writes)) {
      if (result.status === 'rejected') BugTracker.notify(result.reason);
    }
  };
