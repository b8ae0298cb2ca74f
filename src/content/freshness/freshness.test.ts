import {targetLanguageUpdated} from '@/store/learnerActions';
import {updateChatbotMapping, updateChatbotSounds} from '@/store/slices/chatbot';
import {contentDataActions} from '@/store/slices/contentData';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {store} from '@/store/store';
import {updateChatbotContentIfNeeded} from '../dialogue-trainer/fetchChatbot';
import {readPublishedHash} from '../files/fetchFirebaseContent';
import {unzipFile} from '../files/unzipFile';
import {updateUnitContentIfNeeded} from './updateUnitContentIfNeeded';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('../files/fetchFirebaseContent', () => ({
  readPublishedHash: jest.fn(),
  fetchFirebaseContent: async () => ({url: '/archive', hashKey: 'new', fileSize: 1}),
}));
jest.mock('../files/storageFiles', () => ({downloadStorageFile: async () => '/archive'}));
jest.mock('../files/unzipFile', () => ({unzipFile: jest.fn()}));

const answer = (hashOf: (path: string) => string | null | undefined) =>
  (readPublishedHash as jest.Mock).mockImplementation(async path => hashOf(path));

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(targetLanguageUpdated('th'));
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
  ['no answer', () => undefined, ['01', '02']],
])('%s', async (_, hashOf, downloaded) => {
  answer(hashOf);
  await store.dispatch(updateUnitContentIfNeeded('01'));
  expect(store.getState().offlineContent.downloadedUnits).toEqual(downloaded);
});

test('only the stale part of a dialogue is fetched again, and the old one serves until then', async () => {
  const sounds = {dialogueNumber: '05', content: [{name: 'old.mp3'}], hash: 'old'};
  store.dispatch(updateChatbotSounds(sounds));
  store.dispatch(updateChatbotMapping({dialogueNumber: '05', content: [], hash: 'new'}));
  answer(() => 'new');
  let unpack: (files: object[]) => void = () => {};
  (unzipFile as jest.Mock).mockReturnValue(new Promise(resolve => (unpack = resolve)));
  const soundsNow = () => store.getState().chatbot.chatbotSounds;

  store.dispatch(updateChatbotContentIfNeeded('05'));
  await new Promise(setImmediate);
  expect(soundsNow()).toEqual([sounds]);

  unpack([{name: 'new.mp3'}]);
  await new Promise(setImmediate);
  expect(soundsNow()).toMatchObject([{content: [{name: 'new.mp3'}], hash: 'new'}]);
  expect(unzipFile).toHaveBeenCalledTimes(1);
});
