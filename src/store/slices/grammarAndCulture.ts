import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';
import {fieldSetter} from './fieldSetter';

/** A grammar page or culture note of the content site. */
export type WordpressNote = {
  unit: string;
  lesson: string;
  slug: string;
  title: string;
  /** Absent where titles alone were asked for. */
  html?: string;
};
/** By lesson key, "0101". */
export type WordpressNotes = Record<string, WordpressNote>;
export type SiteCategory = {id: number; [field: string]: unknown};
export type SitePair = {native: string; target: string};

export type WordByWordEntry = {
  /** The target language. */
  id: string;
  text: string;
  translatedText: string;
  /** In the document directory. */
  synthesizedAudioPath: string;
};

type GrammarAndCultureState = {
  /** The language pair of the posts below. */
  siteNative: string;
  siteTarget: string;
  siteGrammar: WordpressNotes | null;
  cultureNote: WordpressNotes | null;
  grammarCategory: SiteCategory[] | null;
  cultureCategory: SiteCategory[] | null;
  grammarTitles: WordpressNotes | null;
  cultureTitles: WordpressNotes | null;
  wordByWords: Record<string, WordByWordEntry[]>;
  cultureNoteTargetLanguage: string;
};

export const GRAMMAR_AND_CULTURE_INITIAL_STATE: GrammarAndCultureState = {
  siteNative: '',
  siteTarget: '',
  siteGrammar: null,
  cultureNote: null,
  grammarCategory: null,
  cultureCategory: null,
  grammarTitles: null,
  cultureTitles: null,
  wordByWords: {},
  cultureNoteTargetLanguage: '',
};

const set = fieldSetter<GrammarAndCultureState>();

/** Posts of another pair must not show up among the new ones, whichever kind is fetched first. */
function startFetch(
  state: GrammarAndCultureState,
  {payload: {native, target}}: PayloadAction<SitePair>,
) {
  if (state.siteNative !== native || state.siteTarget !== target) {
    state.siteGrammar = null;
    state.cultureNote = null;
  }
  state.siteNative = native;
  state.siteTarget = target;
}

/** The site answers with an error record where there are no categories. */
const listOrNull = (value: unknown) => (Array.isArray(value) ? (value as SiteCategory[]) : null);

const slice = createSlice({
  name: 'grammarAndCulture',
  initialState: GRAMMAR_AND_CULTURE_INITIAL_STATE,
  reducers: {
    fetchSiteGrammarStart: startFetch,
    fetchSiteCultureNoteStart: startFetch,
    fetchSiteGrammarSuccess(state, {payload}: PayloadAction<WordpressNotes>) {
      state.siteGrammar = {...state.siteGrammar, ...payload};
    },
    fetchSiteCultureNoteSuccess(state, {payload}: PayloadAction<WordpressNotes>) {
      state.cultureNote = {...state.cultureNote, ...payload};
    },
    fetchGrammarTitles: set('grammarTitles'),
    fetchCultureTitles: set('cultureTitles'),
    updateGrammarCategory(state, {payload}: PayloadAction<unknown>) {
      state.grammarCategory = listOrNull(payload);
    },
    updateCultureNoteCategory(state, {payload}: PayloadAction<unknown>) {
      state.cultureCategory = listOrNull(payload);
    },
    updateWordByWords(state, {payload}: PayloadAction<{id: string; payloads: WordByWordEntry[]}>) {
      const stored = state.wordByWords[payload.id];
      if (!stored?.length) {
        state.wordByWords[payload.id] = payload.payloads;
        return;
      }
      const known = new Set(stored.map(({text}) => text));
      for (const entry of payload.payloads) {
        if (!known.has(entry.text)) {
          known.add(entry.text);
          stored.push(entry);
        }
      }
    },
    clearWordpressData: () => GRAMMAR_AND_CULTURE_INITIAL_STATE,
  },
});

export const grammarAndCultureReducer = slice.reducer;
export const grammarAndCultureActions = slice.actions;

export const grammarAndCultureSelectors = {
  selectSiteNative: (state: RootState) => state.grammarAndCulture.siteNative,
  selectSiteTarget: (state: RootState) => state.grammarAndCulture.siteTarget,
  selectSiteGrammar: (state: RootState) => state.grammarAndCulture.siteGrammar,
  selectCultureNote: (state: RootState) => state.grammarAndCulture.cultureNote,
  selectGrammarCategory: (state: RootState) => state.grammarAndCulture.grammarCategory,
  selectCultureCategory: (state: RootState) => state.grammarAndCulture.cultureCategory,
  selectGrammarTitles: (state: RootState) => state.grammarAndCulture.grammarTitles,
  selectCultureTitles: (state: RootState) => state.grammarAndCulture.cultureTitles,
  selectWordByWords: (state: RootState) => state.grammarAndCulture.wordByWords,
  selectCultureNoteTargetLanguage: (state: RootState) =>
    state.grammarAndCulture.cultureNoteTargetLanguage,
  selectGrammarAndCultureState: (state: RootState) => state.grammarAndCulture,
};
