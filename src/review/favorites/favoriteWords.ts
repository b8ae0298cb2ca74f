import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {selectUnitPhrases} from '@/content/selectors/unitContent';
import {completeChecklistTask} from '@/motivation/completeChecklistTask';
import {backendFor} from '@/progress/backendWrite';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID, selectLanguageState} from '@/store/slices/auth';
import {
  type FavoriteAssets,
  type FavoriteSoundFiles,
  type FavoriteWords,
  favoriteWordAdded,
  favoriteWordRemoved,
  favoriteWordsFetched,
  selectFavoriteWords,
} from '@/store/slices/saveToFavorite';
import {updatedFavoriteWords} from './rebuildFavoriteWords';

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
    dispatch(favoriteWordAdded({wordId, assets, soundFiles}));
    const client = backendFor(state);
    if (!client) return;
    client.favorites
      .addToFavoriteWords(nativeLanguage, targetLanguage, wordId)
      .catch(reportAs('Error adding favorite word to Firestore:'));
    dispatch(completeChecklistTask('saveFavorite'));
  };

export const removeFavoriteWord =
  (wordId: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    dispatch(favoriteWordRemoved({wordId}));
    backendFor(state)
      ?.favorites.removeFromFavoriteWords(nativeLanguage, targetLanguage, wordId)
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
    try {
      const answer = await sdk?.favorites.getFavoriteWords(
        languages.nativeLanguage,
        languages.targetLanguage,
      );
      // Another learner or course may be open by now; these words are not theirs.
      const [uidNow, languagesNow] = owner();
      if (!answer || uidNow !== uid || languagesNow !== languages) return;
      dispatch(
        favoriteWordsFetched(keepTexts(answer.favoriteWords, selectFavoriteWords(getState()))),
      );
    } catch (error) {
      reportAs('Error fetching favorite words from Firestore:')(error);
    }
  };

/** The backend knows only ids. A word whose texts are on the device must not lose them for that. */
const keepTexts = (fetched: Record<string, unknown> = {}, known: FavoriteWords): FavoriteWords =>
  Object.fromEntries(Object.keys(fetched).map(wordId => [wordId, known[wordId] ?? true]));

/** The content of a unit has come: its saved words get their texts. */
export const updateFavoriteWord =
  (unit: string, isUniqueCourse: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const {nativeLanguage, targetLanguage} = selectLanguageState(state);
    dispatch(
      favoriteWordsFetched(
        updatedFavoriteWords(
          selectFavoriteWords(state),
          unit,
          isUniqueCourse,
          targetLanguage,
          nativeLanguage,
          selectUnitPhrases(state, unit, isUniqueCourse),
        ),
      ),
    );
  };
