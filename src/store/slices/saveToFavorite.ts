import {createAction, createReducer} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';

export const SAVE_TO_FAVORITE_ACTION = {
  ADD_FAVORITE_WORD: 'ADD_FAVORITE_WORD',
  UPDATE_FAVORITE_WORD: 'UPDATE_FAVORITE_WORD',
  FETCH_FAVORITE_WORDS: 'FETCH_FAVORITE_WORDS',
  REMOVE_FAVORITE_WORD: 'REMOVE_FAVORITE_WORD',
  CLEAR_FAVORITE_WORDS: 'CLEAR_FAVORITE_WORDS',
} as const;

export type FavoriteText = {
  name?: string;
  original: string | string[];
  transcript: string;
  translated: string;
};
export type FavoriteAssets = {one: FavoriteText; two: FavoriteText};
export type FavoriteSoundFiles = {soundFileOne: string; soundFileTwo?: string};
export type FavoriteWord = {assets: FavoriteAssets; soundFiles: FavoriteSoundFiles};
/** True: the word is saved, but its texts wait for the content of its unit. */
export type FavoriteWordEntry = true | FavoriteWord;
export type FavoriteWords = Record<string, FavoriteWordEntry>;

export type SaveToFavoriteState = {
  favoriteWords: FavoriteWords;
  /** What the star did while nobody could be told: true for a saved word, false for one taken away. */
  onlyHere?: Record<string, boolean>;
};

export const SAVE_TO_FAVORITE_INITIAL_STATE: SaveToFavoriteState = {favoriteWords: {}};

/** Words that are saved, but whose units have yet to bring their texts. */
export const withoutTexts = (wordIds: readonly string[]): FavoriteWords =>
  Object.fromEntries(wordIds.map(wordId => [wordId, true]));

type Starred = {wordId: string; isOnlyHere?: boolean};

export const favoriteWordAdded = createAction<FavoriteWord & Starred>(
  SAVE_TO_FAVORITE_ACTION.ADD_FAVORITE_WORD,
);
/** Its texts have changed. */
export const favoriteWordUpdated = createAction<FavoriteWord & Starred>(
  SAVE_TO_FAVORITE_ACTION.UPDATE_FAVORITE_WORD,
);
export const favoriteWordsFetched = createAction<FavoriteWords>(
  SAVE_TO_FAVORITE_ACTION.FETCH_FAVORITE_WORDS,
);
export const favoriteWordRemoved = createAction<Starred>(
  SAVE_TO_FAVORITE_ACTION.REMOVE_FAVORITE_WORD,
);
export const clearFavoriteWords = createAction(SAVE_TO_FAVORITE_ACTION.CLEAR_FAVORITE_WORDS);
/** The backend may know of others. Whoever keeps the saved words reads them anew. */
export const favoriteWordsOutdated = createAction('favorite_words_outdated');

function noteStar(state: SaveToFavoriteState, {wordId, isOnlyHere}: Starred, isSaved: boolean) {
  if (isOnlyHere) state.onlyHere = {...state.onlyHere, [wordId]: isSaved};
  else delete state.onlyHere?.[wordId];
}

export const saveToFavoriteReducer = createReducer(SAVE_TO_FAVORITE_INITIAL_STATE, on => {
  for (const action of [favoriteWordAdded, favoriteWordUpdated]) {
    on.addCase(action, (state, {payload}) => {
      const {wordId, assets, soundFiles} = payload;
      state.favoriteWords[wordId] = {assets, soundFiles};
      noteStar(state, payload, true);
    });
  }
  on.addCase(favoriteWordsFetched, (state, {payload}) => {
    state.favoriteWords = payload;
  });
  on.addCase(favoriteWordRemoved, (state, {payload}) => {
    delete state.favoriteWords[payload.wordId];
    noteStar(state, payload, false);
  });
  on.addCase(clearFavoriteWords, () => SAVE_TO_FAVORITE_INITIAL_STATE);
});

const NO_WORDS: FavoriteWords = {};

export const getSaveToFavoriteState = (state: RootState) => state.saveToFavorite;

export const selectFavoriteWords = (state: RootState): FavoriteWords =>
  getSaveToFavoriteState(state).favoriteWords ?? NO_WORDS;
