import {createAction, createReducer} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';

export const SAVE_TO_FAVORITE_ACTION = {
  ADD_FAVORITE_WORD: 'ADD_FAVORITE_WORD',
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

export type SaveToFavoriteState = {favoriteWords: FavoriteWords};

export const SAVE_TO_FAVORITE_INITIAL_STATE: SaveToFavoriteState = {favoriteWords: {}};

export const favoriteWordAdded = createAction<FavoriteWord & {wordId: string}>(
  SAVE_TO_FAVORITE_ACTION.ADD_FAVORITE_WORD,
);
export const favoriteWordsFetched = createAction<FavoriteWords>(
  SAVE_TO_FAVORITE_ACTION.FETCH_FAVORITE_WORDS,
);
export const favoriteWordRemoved = createAction<{wordId: string}>(
  SAVE_TO_FAVORITE_ACTION.REMOVE_FAVORITE_WORD,
);
export const clearFavoriteWords = createAction(SAVE_TO_FAVORITE_ACTION.CLEAR_FAVORITE_WORDS);

export const saveToFavoriteReducer = createReducer(SAVE_TO_FAVORITE_INITIAL_STATE, on => {
  on.addCase(favoriteWordAdded, (state, {payload: {wordId, assets, soundFiles}}) => {
    state.favoriteWords[wordId] = {assets, soundFiles};
  });
  on.addCase(favoriteWordsFetched, (state, {payload}) => {
    state.favoriteWords = payload;
  });
  on.addCase(favoriteWordRemoved, (state, {payload}) => {
    delete state.favoriteWords[payload.wordId];
  });
  on.addCase(clearFavoriteWords, state => {
    state.favoriteWords = {};
  });
});

const NO_WORDS: FavoriteWords = {};

export const selectFavoriteWords = (state: RootState): FavoriteWords =>
  state.saveToFavorite.favoriteWords ?? NO_WORDS;
