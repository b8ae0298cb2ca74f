import {
  configureDocumentChanges,
  createWebsocketEventHandlers,
  handleFavoriteWordsChange,
  handleLanguageProgressChange,
  handleUserDocumentChange,
} from './documentChanges';
import {configureMissedNews} from './missedNews';

const after = (document: Record<string, unknown>) => ({
  payload: {event: {document: ''}, change: {after: document}},
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function setUp(uid = 'ann') {
  const done: unknown[] = [];
  configureDocumentChanges({
    readLearner: () => ({uid, uuid: 'u1', nativeLanguage: 'en', targetLanguage: 'th'}),
    syncUserProfile: (language, document) => done.push(['profile', language, document]),
    syncUserLanguageProgress: (language, document) => done.push(['progress', language, document]),
    fetchFavoriteWords: () => done.push(['favorites']),
    updateUUID: uuid => done.push(['uuid', uuid]),
  });
  configureMissedNews(async () => void done.push(['all']));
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

test('what other devices did while the channel was closed is read when it opens again', async () => {
  const done = setUp();
  jest.spyOn(console, 'log').mockImplementation();
  const {onConnection, onDisconnect} = createWebsocketEventHandlers();
  onConnection?.({message: ''});
  await jest.runAllTimersAsync();
  expect(done).toEqual([]);
  onDisconnect?.();
  onConnection?.({message: ''});
  await jest.runAllTimersAsync();
  expect(done).toEqual([['all']]);
});

test('nothing is applied while nobody is signed in', () => {
  const done = setUp('');
  handleUserDocumentChange(after({profile: {targetLanguage: 'th', uuid: 'u2'}}));
  handleLanguageProgressChange('th', after({}));
  handleFavoriteWordsChange('en', 'th');
  expect(done).toEqual([]);
});
