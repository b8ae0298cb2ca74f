import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchScriptContentIfChanged} from '@/content/script/fetchScriptContent';
import {prefetchScriptAudio} from '@/content/script/scriptAudio';
import {type ScriptContentFile, soundsOfScript} from '@/content/script/scriptFile';
import {selectIsScriptContentEnabled} from '@/content/script/scriptSwitch';
import type {AppThunk} from '@/store/rootReducer';
import {scriptContentActions, scriptContentSelectors} from '@/store/slices/scriptContent';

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
      const script = stored.script as ScriptContentFile;
      await prefetchScriptAudio(soundsOfScript(script), script.audioBundle);
    } catch (error) {
      BugTracker.notify(error);
    }
  };
