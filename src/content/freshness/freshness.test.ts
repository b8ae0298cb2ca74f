import {BugTracker} from '@/backend/errors/bugTracker';
import {updateChatbotMapping, updateChatbotSounds} from '@/store/slices/chatbot';
import {contentDataActions} from '@/store/slices/contentData';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {store} from '@/store/store';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {unzipFile} from '../files/unzipFile';
import {getChatbotHashes} from './chatbotHashes';
import {updateChatbotContentIfNeeded} from './updateChatbotContentIfNeeded';
import {refreshUnitContentIfStaleWithoutRedirect} from './updateUnitContentIfNeeded';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('../files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('../files/storageFiles', () => ({downloadStorageFile: async () => '/archive'}));
jest.mock('../files/unzipFile', () => ({unzipFile: jest.fn()}));

const lookUp = fetchFirebaseContent as jest.Mock;
const answer = (hashOf: (path: string) => string) =>
  lookUp.mockImplementation(async path => ({hashKey: hashOf(path)}));

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
  const {resetContentData, ...setters} = contentDataActions;
  store.dispatch(resetContentData());
  for (const setter of Object.values(setters)) {
    store.dispatch(setter({unit: '01', content: {}, hash: 'a'}));
  }
  store.dispatch(offlineContentActions.setDownloadedUnits(['01', '02']));
});

test.each([
  ['the same files', () => 'a', ['01', '02']],
  ['one changed file', (path: string) => (path.includes('/th/sentences') ? 'b' : 'a'), ['02']],
  ['one that is gone', (path: string) => (path.includes('/th/sentences') ? ' ' : 'a'), ['02']],
])('%s', async (_, hashOf, downloaded) => {
  answer(hashOf);
  await store.dispatch(refreshUnitContentIfStaleWithoutRedirect('01'));
  expect(store.getState().offlineContent.downloadedUnits).toEqual(downloaded);
});

test('a comparison that fails leaves the unit on the device', async () => {
  lookUp.mockRejectedValue(new Error('no connection'));
  await store.dispatch(refreshUnitContentIfStaleWithoutRedirect('01'));
  expect(store.getState().offlineContent.downloadedUnits).toEqual(['01', '02']);
  expect(BugTracker.notify).toHaveBeenCalledTimes(1);
});

test('only the stale part of a dialogue is fetched again, and the old one serves until then', async () => {
  const sounds = {dialogueNumber: '05', content: [{name: 'old.mp3'}], hash: 'old'};
  store.dispatch(updateChatbotSounds(sounds));
  store.dispatch(updateChatbotMapping({dialogueNumber: '05', content: [], hash: 'new'}));
  answer(() => 'new');
  let unpack: (files: object[]) => void = () => {};
  (unzipFile as jest.Mock).mockReturnValue(new Promise(resolve => (unpack = resolve)));
  const soundsNow = () => store.getState().chatbot.chatbotSounds;

  const hashes = getChatbotHashes('05')(store.getState());
  updateChatbotContentIfNeeded('05', 'th', 'en', store.dispatch, hashes, []);
  await new Promise(setImmediate);
  expect(soundsNow()).toEqual([{...sounds, hash: 1}]);

  unpack([{name: 'new.mp3'}]);
  await new Promise(setImmediate);
  expect(soundsNow()).toMatchObject([{content: [{name: 'new.mp3'}], hash: 'new'}]);
  expect(unzipFile).toHaveBeenCalledTimes(1);
});
