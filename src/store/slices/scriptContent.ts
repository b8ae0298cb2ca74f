import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';

export type StoredScript = {hash: string; script: unknown};
/** The alphabet of each target language. */
type ScriptContentState = {scripts: Record<string, StoredScript>};

export const SCRIPT_CONTENT_INITIAL_STATE: ScriptContentState = {scripts: {}};

const slice = createSlice({
  name: 'scriptContent',
  initialState: SCRIPT_CONTENT_INITIAL_STATE,
  reducers: {
    setScript(
      state,
      {payload: {language, ...stored}}: PayloadAction<StoredScript & {language: string}>,
    ) {
      state.scripts[language] = stored;
    },
  },
});

export const scriptContentReducer = slice.reducer;
export const scriptContentActions = slice.actions;
export const scriptContentSelectors = {
  selectScript: (state: RootState, language: string): StoredScript | undefined =>
    state.scriptContent.scripts[language],
};
