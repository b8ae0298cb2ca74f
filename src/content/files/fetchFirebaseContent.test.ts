import {BugTracker} from '@/backend/errors/bugTracker';
import {getDatabaseService} from '@/backend/firebase/facade';
import {fetchFirebaseContent} from './fetchFirebaseContent';
import {waitForAuthSession} from './waitForAuthSession';

jest.mock('@/backend/firebase/facade', () => ({
  getDatabaseService: {
    auth: {get: jest.fn()},
    storage: {lookUpFile: jest.fn()},
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));
jest.mock('./waitForAuthSession', () => ({waitForAuthSession: jest.fn()}));

const {auth, storage} = getDatabaseService;
const lookUpFile = storage.lookUpFile as jest.Mock;
const getIdToken = jest.fn();
const signIn = (user: object | null) =>
  (auth.get as jest.Mock).mockReturnValue({currentUser: user});
const refuse = (code: string) => () => Promise.reject(Object.assign(new Error(code), {code}));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  lookUpFile
    .mockReset()
    .mockResolvedValue({url: 'https://files/words', md5Hash: ' abc ', size: 12});
  getIdToken.mockReset().mockResolvedValue('token');
  signIn({uid: 'ann', getIdToken});
});

/** The outcome, and how long the learner waited for it. */
async function lookUp(attempts?: number) {
  const from = Date.now();
  const outcome = fetchFirebaseContent('words/1.json', undefined, attempts).then(
    ({hashKey}) => hashKey,
    (error: Error) => error.message,
  );
  await jest.runAllTimersAsync();
  return {
    outcome: await outcome,
    waited: Date.now() - from,
    requests: lookUpFile.mock.calls.length,
  };
}

const NETWORK = 'storage/retry-limit-exceeded';

test.each([
  ['a second try succeeds', [NETWORK], undefined, {outcome: 'abc', waited: 1000, requests: 2}],
  [
    'the pauses grow up to four seconds',
    [NETWORK, NETWORK, NETWORK, NETWORK, NETWORK],
    5,
    {
      outcome: 'Failed to fetch storage content after 5 attempts: words/1.json',
      waited: 1000 + 2000 + 4000 + 4000,
      requests: 5,
    },
  ],
  [
    'a missing file is not asked for again',
    ['storage/object-not-found'],
    undefined,
    {
      outcome: 'Storage error: storage/object-not-found for path: words/1.json',
      waited: 0,
      requests: 1,
    },
  ],
  [
    'a new token is used at once',
    ['storage/unauthorized'],
    undefined,
    {outcome: 'abc', waited: 0, requests: 2},
  ],
  [
    'a new token is no help after the last attempt',
    ['storage/unauthorized'],
    1,
    {
      outcome: 'Failed to fetch storage content after 1 attempts: words/1.json',
      waited: 0,
      requests: 1,
    },
  ],
])('%s', async (_, failures, attempts, expected) => {
  for (const code of failures) lookUpFile.mockImplementationOnce(refuse(code));
  expect(await lookUp(attempts)).toEqual(expected);
});

test('an account that is gone ends the lookup', async () => {
  lookUpFile.mockImplementation(refuse('storage/unauthorized'));
  getIdToken.mockImplementation(refuse('auth/user-disabled'));
  expect(await lookUp()).toEqual({
    outcome: 'Storage error: storage/unauthorized for path: words/1.json',
    waited: 0,
    requests: 1,
  });
  expect(BugTracker.notify).toHaveBeenCalledTimes(1);
});

test('a lookup waits for the stored sign-in only once', async () => {
  signIn(null);
  (waitForAuthSession as jest.Mock).mockResolvedValue(true);
  lookUpFile
    .mockImplementationOnce(refuse('storage/unauthorized'))
    .mockImplementationOnce(refuse('storage/unauthorized'));
  expect(await lookUp()).toEqual({outcome: 'abc', waited: 2000, requests: 3});
  expect(waitForAuthSession).toHaveBeenCalledTimes(1);
});

test('a storage that does not answer is left after 15 seconds', async () => {
  lookUpFile.mockReturnValue(new Promise(() => {}));
  expect(await lookUp()).toEqual({
    outcome: 'The server does not answer',
    waited: 15_000,
    requests: 1,
  });
});
