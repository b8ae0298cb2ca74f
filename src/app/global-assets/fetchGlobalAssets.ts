import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchFirebaseNode} from '@/backend/firebase/nodes';
import {fetchChatbotLabels} from '@/content/dialogue-trainer/fetchChatbot';
import {fetchFirebaseContent} from '@/content/files/fetchFirebaseContent';
import {downloadStorageFile, readLocalFile} from '@/content/files/storageFiles';
import {fetchGlobalLabels, TEXT_FILES} from '@/content/globalLabels';
import {updateNativeLanguage} from '@/progress/languages';
import type {AppThunk} from '@/store/rootReducer';
import {
  fetchedDialogueHeaders,
  fetchedLanguageCourses,
  type LanguageCourses,
} from '@/store/slices/global';
import {uiActions} from '@/store/slices/ui';

type LanguageCoursesAction = ReturnType<typeof fetchedLanguageCourses>;

/** Offline it waits until the database answers. */
export async function fetchCourseLanguages(
  onResult: (
    type: LanguageCoursesAction['type'],
    payload: LanguageCoursesAction['payload'],
  ) => void,
): Promise<LanguageCourses> {
  const courses = (await fetchFirebaseNode('data/languageFeatures/byId')) as LanguageCourses;
  onResult(fetchedLanguageCourses.type, courses);
  return courses;
}

export const fetchDialogueHeaders = (): AppThunk<Promise<void>> => async dispatch => {
  try {
    const {url} = await fetchFirebaseContent(`${TEXT_FILES}/dialog-headers.json`);
    const text = await readLocalFile(await downloadStorageFile(url ?? ''));
    dispatch(fetchedDialogueHeaders(JSON.parse(text ?? '').byId ?? {}));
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
  async dispatch => {
    const deliver = (type: string, payload: unknown) => void dispatch({type, payload});
    try {
      await Promise.all([
        fetchGlobalLabels(languageCode, deliver),
        fetchCourseLanguages(deliver),
        dispatch(fetchChatbotLabels()),
        dispatch(fetchDialogueHeaders()),
      ]);
      if (setsNativeLanguage) await dispatch(updateNativeLanguage(languageCode));
      dispatch(uiActions.globalDownloadsSuccess());
    } catch (error) {
      if (error instanceof Error) {
        dispatch(uiActions.setTriggerError({code: error.name, message: error.message}));
        BugTracker.notify(error);
      }
      dispatch(uiActions.globalDownloadsFailure());
    }
  };
