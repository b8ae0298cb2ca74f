import {fetchIfChanged} from '../files/downloadFiles';
import {checkScriptFile, type ScriptContentFile, scriptContentPath} from './scriptFile';

/** The published alphabet of a language; null when the stored one is still the same, or none is. */
export async function fetchScriptContentIfChanged(
  language: string,
  storedHash: string | undefined,
): Promise<{hash: string; script: ScriptContentFile} | null> {
  const file = await fetchIfChanged({
    path: scriptContentPath(language),
    storedHash,
    keep: ({content, hash}) => ({hash, script: checkScriptFile(content, language)}),
  });
  return file.status === 'changed' && file.kept.hash !== storedHash ? file.kept : null;
}
