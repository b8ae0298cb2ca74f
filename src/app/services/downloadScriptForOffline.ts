import {BugTracker} from '@/backend/errors/bugTracker';
import type {AppThunk} from '@/store/rootReducer';
import {scriptContentActions, scriptContentSelectors} from '@/store/slices/scriptContent';
import {
  fetchScriptContentIfChanged,
  prefetchScriptAudio,
  type ScriptContentFile,
  selectIsScriptContentEnabled,
} from '../notYet';

/** Takes the alphabet of the language along, with its sounds. */
export const downloadScriptForOffline =
  (language: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!language || !selectIsScriptContentEnabled(getState())) return;
    try {
      const storedHash = scriptContentSelectors.selectScript(getState(), language)?.hash;
      const newer = await fetchScriptContentIfChanged(language, storedHash);
      if (newer) dispatch(scriptContentActions.setScript({language, ...newer}));

      const stored = scriptContentSelectors.selectScript(getState(), language);
      if (!stored) return;
      const {audioBundle, sections} = stored.script as ScriptContentFile;
      const sounds = sections.flatMap(({cells}) => cells.flatMap(({audio}) => audio || []));
      await prefetchScriptAudio(sounds, audioBundle);
    } catch (error) {
      BugTracker.notify(error);
    }
  };
