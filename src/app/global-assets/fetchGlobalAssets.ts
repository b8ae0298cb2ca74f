import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchFirebaseNode} from '@/backend/firebase/nodes';
import {fetchChatbotLabels} from '@/content/dialogue-trainer/dialogueLabels';
import {type ContentFile, downloadFiles} from '@/content/files/downloadFiles';
import {fetchGlobalLabels, TEXT_FILES} from '@/content/globalLabels';
import {failWhenSilent} from '@/lib/failWhenSilent';
import {updateNativeLanguage} from '@/progress/languages';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguage} from '@/store/slices/auth';
import {
  type DialogueHeader,
  fetchedDialogueHeaders,
  fetchedLanguageCourses,
  type LanguageCourses,
} from '@/store/slices/global';
import {uiActions} from '@/store/slices/ui';

/** Without a connection the database waits for one. A list that comes after this has failed still counts. */
export const fetchCourseLanguages = (): AppThunk<Promise<LanguageCourses>> => dispatch =>
  failWhenSilent(async () => {
    const courses = (await fetchFirebaseNode('data/languageFeatures/byId')) as LanguageCourses;
    dispatch(fetchedLanguageCourses(courses));
    return courses;
  });

const DIALOGUE_HEADERS: ContentFile = {
  path: `${TEXT_FILES}/dialog-headers.json`,
  keep: ({content}) =>
    fetchedDialogueHeaders((content as {byId?: Record<string, DialogueHeader>}).byId ?? {}),
};

export const fetchDialogueHeaders = (): AppThunk<Promise<void>> => async dispatch => {
  try {
    for (const action of await downloadFiles([DIALOGUE_HEADERS])) dispatch(action);
  } catch {
    // Without headers the next change of the app's state asks again.
    dispatch(fetchedDialogueHeaders({}));
  }
};

/**
 * Fetches what every screen needs and no course brings: the interface texts, the list of courses,
 * the texts of the dialogues. Its outcome stands in the UI state; it never fails.
 */
export const fetchAllGlobalAssets =
  (languageCode: string, setsNativeLanguage = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const ownLanguage = selectNativeLanguage(getState());
    try {
      await Promise.all([
        dispatch(fetchGlobalLabels(languageCode)),
        dispatch(fetchCourseLanguages()),
        dispatch(fetchChatbotLabels({isShown: false})),
        dispatch(fetchDialogueHeaders()),
      ]);
      // Meanwhile the learner may have chosen one.
      const isLeftToApp = selectNativeLanguage(getState()) === ownLanguage;
      if (setsNativeLanguage && isLeftToApp) dispatch(updateNativeLanguage(languageCode));
      dispatch(uiActions.globalDownloadsSuccess());
    } catch (error) {
      if (error instanceof Error) {
        dispatch(uiActions.setTriggerError({code: error.name, message: error.message}));
        BugTracker.notify(error);
      }
      dispatch(uiActions.globalDownloadsFailure());
    }
  };
