import {BugTracker} from '@/backend/errors/bugTracker';
import {targetLanguageUpdated} from '@/store/learnerActions';
import {updateChatbotMapping, updateChatbotSounds} from '@/store/slices/chatbot';
import {contentDataActions} from '@/store/slices/contentData';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {store} from '@/store/store';
import {DownloadError} from '../files/downloadErrors';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {unzipFile} from '../files/unzipFile';
import {updateChatbotContentIfNeeded} from './updateChatbotContentIfNeeded';
import {updateUnitContentIfNeeded} from './updateUnitContentIfNeeded';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('../files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('../files/storageFiles', () => ({downloadStorageFile: async () => '/archive'}));
jest.mock('../files/unzipFile', () => ({unzipFile: jest.fn()}));

const lookUp = fetchFirebaseContent as jest.Mock;
/** Null stands for a file that can't be found. */
const answer = (hashOf: (path: string) => string | null) =>
  lookUp.mockImplementation(async path => {
    const hashKey = hashOf(path);
    if (hashKey === null) throw new DownloadError(path);
    return {url: '/archive', hashKey, fileSize: 1};
  });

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

const oneChanged = (path: string) => (path.includes('/th/sentences') ? 'b' : 'a');

test.each([
  ['the same files', () => 'a', ['01', '02'], 0],
  ['one changed file', oneChanged, ['02'], 0],
  [
    'one changed and one missing file',
    (path: string) => (path.includes('/words/') ? null : oneChanged(path)),
    ['01', '02'],
    1,
  ],
])('%s', async (_, hashOf, downloaded, reports) => {
  answer(hashOf);
  const onStale = jest.fn();
  await store.dispatch(updateUnitContentIfNeeded('01', onStale));
  expect(store.getState().offlineContent.downloadedUnits).toEqual(downloaded);
  expect(onStale).toHaveBeenCalledTimes(2 - downloaded.length);
  expect(BugTracker.notify).toHaveBeenCalledTimes(reports);
});

describe('a dialogue', () => {
  const sounds = {dialogueNumber: '05', content: [{name: 'old.mp3'}], hash: 'old'};
  const soundsNow = () => store.getState().chatbot.chatbotSounds;

  beforeEach(() => {
    store.dispatch(updateChatbotSounds(sounds));
    store.dispatch(updateChatbotMapping({dialogueNumber: '05', content: [], hash: 'new'}));
  });

  test('only the stale part is fetched again, and the old one serves until then', async () => {
    answer(() => 'new');
    let unpack: (files: object[]) => void = () => {};
    (unzipFile as jest.Mock).mockReturnValue(new Promise(resolve => (unpack = resolve)));

    store.dispatch(updateChatbotContentIfNeeded('05'));
    await new Promise(setImmediate);
    expect(soundsNow()).toEqual([sounds]);

    unpack([{name: 'new.mp3'}]);
    await new Promise(setImmediate);
    expect(soundsNow()).toMatchObject([{content: [{name: 'new.mp3'}], hash: 'new'}]);
    expect(unzipFile).toHaveBeenCalledTimes(1);
  });

  test('a part whose file is not found stays, without another try', async () => {
    answer(() => null);
    store.dispatch(updateChatbotContentIfNeeded('05'));
    await new Promise(setImmediate);
    expect(soundsNow()).toEqual([sounds]);
    expect(lookUp).toHaveBeenCalledTimes(2);
  });
});
