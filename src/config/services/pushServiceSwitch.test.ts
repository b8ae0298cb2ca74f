/** @jest-environment ./jest.browser.js */
import {createLearnerStore} from '@/progress/testing';
import {switchPushService} from './pushServiceSwitch';

const mockCalls: string[] = [];
jest.mock('./pushService', () => ({
  pushService: {
    initialize: () => mockCalls.push('initialize'),
    login: (uid: string) => mockCalls.push(`login ${uid}`),
    logout: () => mockCalls.push('logout'),
    addTag: (key: string) => mockCalls.push(`tag ${key}`),
  },
}));
jest.mock('@/store/edition', () => ({
  ...jest.requireActual('@/store/edition'),
  isAppUniversal: () => false,
}));
jest.mock('@/backend/firebase/currentUser', () => ({getAuthUserID: () => 'u1'}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: () => {}}));

test('a single-language edition starts the push service once, and tells it anew who is there', () => {
  const {dispatch} = createLearnerStore({});
  const callsOf = (isAllowed: boolean) => {
    mockCalls.length = 0;
    expect(dispatch(switchPushService(isAllowed))).toBe(isAllowed);
    return [...mockCalls];
  };
  expect(callsOf(false)).toEqual([]);
  expect(callsOf(true)).toEqual(['initialize', 'login u1', 'tag app_id']);
  expect(callsOf(false)).toEqual(['logout', 'tag app_id']);
  expect(callsOf(true)).toEqual(['login u1', 'tag app_id']);
});
