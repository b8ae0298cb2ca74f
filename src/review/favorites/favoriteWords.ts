import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {getDownloadedUnits, selectUnitPhrases} from '@/content/selectors/unitContent';
import {parseContentId} from '@/lib/contentIds';
import {completeChecklistTask} from '@/motivation/completeChecklistTask';
import {backendFor} from '@/progress/backendWrite';
import {readAfterWrites} from '@/progress/sync/readAfterWrites';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectCurrentUserID, selectLanguageState} from '@/store/slices/auth';
import {selectLatestRemovedWordId} from '@/store/slices/localSettings';
import {
  type FavoriteAssets,
  type FavoriteSoundFiles,
  type FavoriteWord,
  type FavoriteWords,
  favoriteWordAdded,
  favoriteWordRemoved,
  favoriteWordsFetched,
  selectFavoriteWords,
} from '@/store/slices/saveToFavorite';
import {updatedFavoriteWords} from './rebuildFavoriteWords';
import {getDownloadStatusForCoursesAndUnits, isUniqueCourseId} from './savedWordLists';

const reportAs = (message: string) => (error: unknown) => {
  console.warn(message, error);
  BugTracker.notify(error);
};

/** Saves a word with the texts and sounds that its row shows. The device does not wait for the backend. */
export const addFavoriteWord =
  (wordId: string, assets: FavoriteAssets, soundFiles: FavoriteSoundFiles): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    const client = backendFor(state);
    const word = withSentence(state, wordId, {assets, soundFiles});
    dispatch(favoriteWordAdded({wordId, ...word, isOnlyHere: !client}));
    if (!client) return;
    client.favorites
      .addToFavoriteWords(nativeLanguage, targetLanguage, wordId)
      .catch(reportAs('Error adding favorite word to Firestore:'));
    dispatch(completeChecklistTask('saveFavorite'));
  };

/** A list of single words knows no sentences; their unit does, if it is on the device. */
function withSentence(state: RootState, wordId: string, word: FavoriteWord): FavoriteWord {
  const id = parseContentId(wordId);
  if (word.assets.two.name || !id) return word;
  const entry = describeUnit(state, {[wordId]: word}, id.unit, isUniqueCourseId(id))[wordId];
  return typeof entry === 'object' ? entry : word;
}

/** Takes the last removal back. */
export const saveRemovedWordAgain = (): AppThunk => (dispatch, getState) => {
  const {wordId, assets, soundFiles} = selectLatestRemovedWordId(getState());
  if (wordId && assets && soundFiles) dispatch(addFavoriteWord(wordId, assets, soundFiles));
};

export const removeFavoriteWord =
  (wordId: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    const client = backendFor(state);
    dispatch(favoriteWordRemoved({wordId, isOnlyHere: !client}));
    if (!client) return;
    client.favorites
      .removeFromFavoriteWords(nativeLanguage, targetLanguage, wordId)
      .catch(reportAs('Error removing favorite word from Firestore:'));
  };

/** Loads the ids of the language pair's saved words. A failed read leaves the words as they are. */
export const fetchFavoriteWords =
  (given?: {favoriteWords: FavoriteWords}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (given) {
      dispatch(favoriteWordsFetched(given.favoriteWords));
      return;
    }
    const owner = () => [selectCurrentUserID(getState()), selectLanguageState(getState())] as const;
    const [uid, languages] = owner();
    const client = sdk;
    if (!client) return;
    try {
      const {nativeLanguage, targetLanguage} = languages;
      const answer = await readAfterWrites(
        client,
        () => client.favorites.getFavoriteWords(nativeLanguage, targetLanguage),
        'favoriteWords',
      );
      // Another learner or course may be open by now; these words are not theirs.
      const [uidNow, languagesNow] = owner();
      if (!answer || uidNow !== uid || languagesNow !== languages) return;
      const state = getState();
      const words = keepOwn(answer.favoriteWords, state.saveToFavorite);
      dispatch(favoriteWordsFetched(describeFromDevice(state, words)));
    } catch (error) {
      reportAs('Error fetching favorite words from Firestore:')(error);
    }
  };

/**
 * The backend knows only ids, and not what the star did while there was no client. A word whose texts
 * are on the device must not lose them for that.
 */
function keepOwn(
  fetched: Record<string, unknown> = {},
  {favoriteWords, onlyHere = {}}: RootState['saveToFavorite'],
): FavoriteWords {
  const own = Object.keys(onlyHere).filter(wordId => onlyHere[wordId]);
  const shared = Object.keys(fetched).filter(wordId => onlyHere[wordId] !== false);
  return Object.fromEntries(
    [...shared, ...own].map(wordId => [wordId, favoriteWords[wordId] ?? true]),
  );
}

/** Words that come without texts, though their unit is on the device, need no new download. */
function describeFromDevice(state: RootState, words: FavoriteWords): FavoriteWords {
  const {unitsNeedToDownload, coursesNeedToDownload} = getDownloadStatusForCoursesAndUnits(words);
  const units = unitsNeedToDownload.filter(unit => getDownloadedUnits(state).includes(unit));
  const courseUnits = coursesNeedToDownload.filter(unit =>
    selectDownloadedCourses(state).includes(unit),
  );
  const afterUnits = units.reduce((all, unit) => describeUnit(state, all, unit, false), words);
  return courseUnits.reduce((all, unit) => describeUnit(state, all, unit, true), afterUnits);
}

function describeUnit(
  state: RootState,
  words: FavoriteWords,
  unit: string,
  isUniqueCourse: boolean,
): FavoriteWords {
  const {nativeLanguage, targetLanguage} = selectLanguageState(state);
  return updatedFavoriteWords(
    words,
    unit,
    isUniqueCourse,
    targetLanguage,
    nativeLanguage,
    selectUnitPhrases(state, unit, isUniqueCourse),
  );
}

/** The content of a unit has come: its saved words get their texts. */
export const updateFavoriteWord =
  (unit: string, isUniqueCourse: boolean): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const words = describeUnit(state, selectFavoriteWords(state), unit, isUniqueCourse);
    dispatch(favoriteWordsFetched(words));
  };
