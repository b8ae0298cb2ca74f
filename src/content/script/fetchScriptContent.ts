import {downloadFiles} from '../files/downloadFiles';
import {readPublishedHash} from '../files/fetchFirebaseContent';
import {checkScriptFile, type ScriptContentFile, scriptContentPath} from './scriptFile';

/** The published alphabet of a language; null when the stored one is still the same, or none is. */
export async function fetchScriptContentIfChanged(
  language: string,
  storedHash: string | undefined,
): Promise<{hash: string; script: ScriptContentFile} | null> {
  const path = scriptContentPath(language);
  const publishedHash = await readPublishedHash(path);
  // Without an answer the download may still succeed.
  const isUnchanged = publishedHash !== undefined && publishedHash === storedHash;
  if (publishedHash === null || isUnchanged) return null;
  const [file] = await downloadFiles([
    {path, keep: ({content, hash}) => ({hash, script: checkScriptFile(content, language)})},
  ]);
  return file && file.hash !== storedHash ? file : null;
}
