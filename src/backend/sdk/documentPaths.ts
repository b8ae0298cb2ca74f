/** Which of the learner's documents a path names, with the ids that the path holds. */
export type DocumentRoute =
  | {kind: 'user'}
  | {kind: 'languageProgress'; targetLanguage: string}
  | {kind: 'favoriteWords'; native: string; target: string};

/** An event's own parameters name the same ids as its path, so the path alone decides. */
export function routeOfDocument(path: string): DocumentRoute | undefined {
  const segments = path.split('/');
  const [root, uid, collection, id] = segments;
  if (root !== 'users') return;
  if (segments.length === 2) return uid ? {kind: 'user'} : undefined;
  if (segments.length !== 4 || !id) return;
  if (collection === 'languageProgress') return {kind: 'languageProgress', targetLanguage: id};
  if (collection !== 'favoriteWords') return;
  const [native, target] = id.split('_');
  return native && target ? {kind: 'favoriteWords', native, target} : undefined;
}
