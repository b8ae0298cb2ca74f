/** @jest-environment ./jest.browser.js */

import {startBackend} from '@/backend/start';
import {wait} from '@/lib/wait';
import {syncUserProfile} from '@/progress/sync/syncUserProfile';
import {connectModules} from './connectModules';

let mockSdk = {};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return mockSdk;
  },
}));
jest.mock('@/backend/start', () => ({startBackend: jest.fn()}));
jest.mock('@/progress/sync/syncUserProfile', () => ({syncUserProfile: jest.fn()}));
jest.mock('./persister', () => ({persister: {subscribe() {}}}));

test("a learner's news are not taken for the next one when the code for them comes late", async () => {
  connectModules();
  const {documentChanges} = jest.mocked(startBackend).mock.lastCall?.[0] ?? {};
  documentChanges?.syncUserProfile('th', {});
  mockSdk = {};
  await wait(0);
  expect(syncUserProfile).not.toHaveBeenCalled();
});
