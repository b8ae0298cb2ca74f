import type {RootState} from '@/store/rootReducer';

// Features that the app does not have yet, as the shell will use them. Whoever builds one changes
// the import where it is used to the real module, and deletes its lines here.

// The alphabet: a tab of its own, which the download of a whole course takes along.
export const useIsScriptTabVisible = () => false;
export type ScriptContentFile = {
  sections: {cells: {audio: string | null}[]}[];
  audioBundle?: unknown;
};
export const selectIsScriptContentEnabled = (_state: RootState) => false;
export const fetchScriptContentIfChanged = async (
  _language: string,
  _storedHash: string | undefined,
): Promise<{hash: string; script: ScriptContentFile} | null> => null;
export const prefetchScriptAudio = async (_paths: string[], _audioBundle: unknown) => {};
