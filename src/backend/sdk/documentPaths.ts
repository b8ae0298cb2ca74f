/** Which of the learner's documents a path names, with the ids that the path holds. */
export type DocumentRoute =
  | {kind: 'user'}
  | {kind: 'languageProgress'; targetLanguage: string}
  | {kind: 'favoriteWords'; native: string; target: string};

export function isUserDocumentPath(path: string): boolean {
  const segments = path.split('/');
  return segments.length === 2 && segments[0] === 'users' && segments[1] !== '';
}

/** The target language of `users/<uid>/languageProgress/<language>`. */
export function tryExtractLanguageProgress(path: string): string | undefined {
  return lastSegmentBelow(path, 'languageProgress');
}

/** The `<native>_<target>` of `users/<uid>/favoriteWords/<native>_<target>`. */
export function tryExtractLanguagePair(path: string): string | undefined {
  return lastSegmentBelow(path, 'favoriteWords');
}

export function parseLanguagePair(text: string): {native: string; target: string} | undefined {
  const [native, target] = text.split('_');
  return native && target ? {native, target} : undefined;
}

/** An event's own parameters name the same ids as its path, so the path alone decides. */
export function routeOfDocument(path: string): DocumentRoute | undefined {
  if (isUserDocumentPath(path)) return {kind: 'user'};
  const targetLanguage = tryExtractLanguageProgress(path);
  if (targetLanguage) return {kind: 'languageProgress', targetLanguage};
  const pair = parseLanguagePair(tryExtractLanguagePair(path) ?? '');
  return pair && {kind: 'favoriteWords', ...pair};
}

function lastSegmentBelow(path: string, collection: string): string | undefined {
  const segments = path.split('/');
  if (segments.length !== 4 || segments[0] !== 'users' || segments[2] !== collection) return;
  return segments[3] || undefined;
}
