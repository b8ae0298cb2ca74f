/** @jest-environment ./jest.browser.js */
import {updateNativeLanguage} from '@/progress/languages';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {setRestrictedContents} from './restrictedContents';

const mockNodes = new Map<string, unknown>();
const mockNotify = jest.fn();
jest.mock('@/backend/firebase/nodes', () => ({
  fetchFirebaseNode: async (path: string) => {
    const value = mockNodes.get(path);
    if (value instanceof Error) throw value;
    return value ?? null;
  },
}));
jest.mock('@/backend/firebase/currentUser', () => ({getAuthUserID: () => 'u1'}));
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (error: unknown) => mockNotify(error)},
}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: () => {}}));

const STORED = {units: [9], dialogues: ['chat09']};

async function read(nodes: Record<string, unknown>) {
  mockNodes.clear();
  for (const [path, value] of Object.entries(nodes)) mockNodes.set(`organizations/${path}`, value);
  const store = createLearnerStore({
    auth: signedIn(),
    offlineContent: {restrictedUnits: STORED.units},
    chatbot: {restrictedChatbotUnits: STORED.dialogues},
  });
  await store.dispatch(setRestrictedContents('u1'));
  return {store, lists: listsOf(store)};
}

function listsOf(store: ReturnType<typeof createLearnerStore>) {
  const {offlineContent, chatbot} = store.getState();
  return {units: offlineContent.restrictedUnits, dialogues: chatbot.restrictedChatbotUnits};
}

test('a learner of an organisation gets its lists, others none', async () => {
  const organisation = {'users/u1': 'school', 'details/school/noAccessUnits': [3, 4]};
  expect((await read(organisation)).lists).toEqual({units: [3, 4], dialogues: null});
  expect((await read({})).lists).toEqual({units: null, dialogues: null});
});

test('what is withheld stays so when it cannot be read, and in another language', async () => {
  const {store, lists} = await read({'users/u1': new Error('offline')});
  expect(lists).toEqual(STORED);
  expect(mockNotify).toHaveBeenCalledTimes(2);

  store.dispatch(updateNativeLanguage('de'));
  expect(listsOf(store)).toEqual(STORED);
});
