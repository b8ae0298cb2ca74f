import {createLearnerStore, signedIn} from '@/progress/testing';
import {targetLanguageUpdated} from '@/store/learnerActions';
import {fetchLeaderBoardData} from './leaderBoards';

let mockAnswer: () => unknown;
jest.mock('@/backend/firebase/callables', () => ({
  getHttpsCallableFunctionName: () => async () => mockAnswer(),
}));
const mockNotify = jest.fn();
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (error: unknown) => mockNotify(error)},
}));

const row = {bananas: 9, photoURL: '', rank: 1, userName: 'Ann'};
const known = [{...row, uid: 'known'}];

async function fetchInto(answer: () => unknown) {
  mockAnswer = answer;
  const store = createLearnerStore({auth: signedIn(), leaderBoard: {monthly: known}});
  await store.dispatch(fetchLeaderBoardData('th', 'u1'));
  return store.getState().leaderBoard;
}

test('rows name their learner in one way, and a missing list is empty', async () => {
  const daily = [{...row, userID: 'u1', level: 3}, row];
  expect(await fetchInto(() => ({data: {daily}}))).toEqual({
    daily: [
      {...row, uid: 'u1'},
      {...row, uid: ''},
    ],
    monthly: [],
    allTime: [],
    isFetchingLeaderBoard: false,
  });
});

test.each([
  ['an answer without data', () => ({}), 0],
  ['a failure', () => Promise.reject(new Error('down')), 1],
])('%s keeps the lists', async (_, answer, reports) => {
  expect(await fetchInto(answer)).toMatchObject({monthly: known, isFetchingLeaderBoard: false});
  expect(mockNotify).toHaveBeenCalledTimes(reports);
});

test('a late answer does not replace the lists of the course that was chosen meanwhile', async () => {
  const store = createLearnerStore({auth: signedIn(), leaderBoard: {monthly: known}});
  mockAnswer = () => {
    store.dispatch(targetLanguageUpdated('es'));
    return {data: {monthly: []}};
  };
  await store.dispatch(fetchLeaderBoardData('th', 'u1'));
  expect(store.getState().leaderBoard.monthly).toEqual(known);
});
