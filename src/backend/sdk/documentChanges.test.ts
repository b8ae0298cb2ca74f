import {
  configureDocumentChanges,
  handleFavoriteWordsChange,
  handleLanguageProgressChange,
  handleUserDocumentChange,
} from './documentChanges';

const after = (document: Record<string, unknown>) => ({
  payload: {event: {document: ''}, change: {after: document}},
});

function setUp(uid = 'ann') {
  const done: unknown[] = [];
  configureDocumentChanges({
    readLearner: () => ({uid, uuid: 'u1', nativeLanguage: 'en', targetLanguage: 'th'}),
    syncUserProfile: (language, document) => done.push(['profile', language, document]),
    syncUserLanguageProgress: (language, document) => done.push(['progress', language, document]),
    fetchFavoriteWords: () => done.push(['favorites']),
    updateUUID: uuid => done.push(['uuid', uuid]),
  });
  return done;
}

test('only documents of the course in use are applied', () => {
  const done = setUp();
  const mine = {profile: {targetLanguage: 'th', uuid: 'u2'}};
  handleUserDocumentChange(after(mine));
  handleUserDocumentChange(after({profile: {targetLanguage: 'es', uuid: 'u2'}}));
  handleUserDocumentChange(after({profile: {targetLanguage: 'es', uuid: 'u1'}}));
  handleUserDocumentChange(after({}));
  handleLanguageProgressChange('th', after({bananas: 1}));
  handleLanguageProgressChange('es', after({bananas: 2}));
  handleFavoriteWordsChange('en', 'th');
  handleFavoriteWordsChange('th', 'en');
  expect(done).toEqual([
    ['profile', 'th', mine],
    ['uuid', 'u2'],
    ['progress', 'th', {bananas: 1}],
    ['favorites'],
  ]);
});

test('nothing is applied while nobody is signed in', () => {
  const done = setUp('');
  handleUserDocumentChange(after({profile: {targetLanguage: 'th', uuid: 'u2'}}));
  handleLanguageProgressChange('th', after({}));
  handleFavoriteWordsChange('en', 'th');
  expect(done).toEqual([]);
});
