import {VantuDatabaseError} from './errors';
import {
  classifyQueueError,
  type Executor,
  OfflineQueue,
  type QueueCallbacks,
  type QueueStorage,
} from './offlineQueue';
import {QUEUE_KEY} from './queueOwner';
import {createMemoryStorage, createNetwork} from './testing';
import {ErrorCodes} from './wire';

const offlineError = new TypeError('Network request failed');
const failure = (code: string) => new VantuDatabaseError(code, code);

function setUp({
  storage = createMemoryStorage(),
  ...callbacks
}: QueueCallbacks & {storage?: QueueStorage} = {}) {
  const network = createNetwork(false);
  const send = jest.fn<ReturnType<Executor>, Parameters<Executor>>().mockResolvedValue({});
  const queue = new OfflineQueue(send, {networkDetector: network.detector, storage, ...callbacks});
  const stored = () =>
    (JSON.parse(storage.getString(QUEUE_KEY) || '[]') as {method: string}[]).map(
      ({method}) => method,
    );
  const addOffline = async (...methods: string[]) => {
    for (const method of methods) await queue.add('service', method, {});
  };
  return {addOffline, network, queue, send, storage, stored};
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  [failure(ErrorCodes.DUPLICATE_ATTEMPT), 'done'],
  [failure(ErrorCodes.VALIDATION_ERROR), 'drop'],
  [failure(ErrorCodes.FORBIDDEN), 'drop'],
  [failure(ErrorCodes.RESOURCE_NOT_FOUND), 'drop'],
  [failure(ErrorCodes.UNAUTHORIZED), 'retry'],
  [failure(ErrorCodes.SERVICE_UNAVAILABLE), 'retry'],
  [offlineError, 'retry'],
])('%s means "%s"', (error, verdict) => {
  expect(classifyQueueError(error)).toBe(verdict);
});

test('an online write is sent at once and queued only when it may succeed later', async () => {
  const onNonRetryableFailure = jest.fn();
  const {network, queue, send, stored} = setUp({onNonRetryableFailure});
  network.set(true);
  await queue.add('service', 'sent', {});
  send.mockRejectedValueOnce(failure(ErrorCodes.DUPLICATE_ATTEMPT));
  await queue.add('service', 'known', {});
  send.mockRejectedValueOnce(failure(ErrorCodes.VALIDATION_ERROR));
  await queue.add('service', 'refused', {a: 1});
  expect(onNonRetryableFailure.mock.calls).toEqual([
    ['service', 'refused', expect.any(VantuDatabaseError), {a: 1}],
  ]);
  expect(stored()).toEqual([]);

  send.mockRejectedValueOnce(offlineError);
  await queue.add('service', 'later', {});
  expect(stored()).toEqual(['later']);
});

test('an app killed before the answer sends the write again', async () => {
  const {addOffline, queue, storage, stored} = setUp();
  await addOffline('older');
  let answer = () => {};
  const sent = queue.sendKept(
    'service',
    'lesson',
    {a: 1},
    () => new Promise<void>(resolve => (answer = resolve)),
  );
  await jest.advanceTimersByTimeAsync(0);
  expect(queue.getStatus().queuedOperations).toBe(1);

  const next = setUp({storage});
  expect(next.queue.getStatus().operations.map(({method}) => method)).toEqual(['older', 'lesson']);
  next.queue.destroy();

  answer();
  await sent;
  expect(stored()).toEqual(['older']);
});

test('a full queue refuses the new write and keeps the old ones', async () => {
  const {addOffline, queue, stored} = setUp();
  const writes = Array.from({length: 500}, (_, index) => `write ${index}`);
  await addOffline(...writes);
  await expect(queue.add('service', 'one more', {})).rejects.toThrow('Queue is full');
  expect(stored()).toEqual(writes);
});

test('one pass sends in order, judges each failure and is shared by its callers', async () => {
  const {addOffline, network, queue, send, stored} = setUp();
  await addOffline('a', 'b', 'c', 'd');
  send.mockImplementation(async (_service, method) => {
    if (method === 'b') throw offlineError;
    if (method === 'c') throw failure(ErrorCodes.DUPLICATE_ATTEMPT);
    if (method === 'd') throw failure(ErrorCodes.VALIDATION_ERROR);
  });
  network.set(true); // starts a pass by itself
  const results = Promise.all([queue.sync(), queue.sync()]);
  await jest.advanceTimersByTimeAsync(249);
  expect(send).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await results).toEqual([
    {success: 2, failed: 1},
    {success: 2, failed: 1},
  ]);
  expect(send.mock.calls.map(([, method]) => method)).toEqual(['a', 'b', 'c', 'd']);
  expect(stored()).toEqual(['b']);
  expect(queue.getStatus().operations).toEqual([
    {
      id: expect.stringMatching(/^op_\d+_\w+$/),
      service: 'service',
      method: 'b',
      retries: 1,
      timestamp: expect.any(Number),
    },
  ]);
});

test('what a pass has sent is never stored again, also by a write made meanwhile', async () => {
  const {addOffline, network, queue, send, stored} = setUp();
  await addOffline('a', 'b');
  network.set(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(stored()).toEqual(['b']);
  expect(queue.getStatus().queuedOperations).toBe(2); // until the pass has ended

  network.set(false);
  await addOffline('c');
  expect(stored()).toEqual(['b', 'c']);
  await jest.advanceTimersByTimeAsync(1000);
  expect(send.mock.calls.map(([, method]) => method)).toEqual(['a', 'b', 'c']);
  expect(queue.getStatus().queuedOperations).toBe(0);
});

test('what fails in a tunnel is sent after it, also when the pass outlasts the tunnel', async () => {
  const {addOffline, network, send, stored} = setUp();
  await addOffline('a', 'b', 'c');
  network.set(true);
  await jest.advanceTimersByTimeAsync(0);
  network.set(false);
  send.mockRejectedValueOnce(offlineError);
  await jest.advanceTimersByTimeAsync(250);
  network.set(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(send.mock.calls.map(([, method]) => method)).toEqual(['a', 'b', 'c', 'b']);
  expect(stored()).toEqual([]);
});

test('an operation is given up in its fifth failed pass', async () => {
  const onPermanentFailure = jest.fn();
  const {addOffline, network, queue, send} = setUp({onPermanentFailure});
  await addOffline('a');
  send.mockRejectedValue(offlineError);
  network.set(true);
  await jest.advanceTimersByTimeAsync(0);
  for (let pass = 2; pass < 5; pass++) await queue.sync();
  expect(onPermanentFailure).not.toHaveBeenCalled();
  expect(await queue.sync()).toEqual({success: 0, failed: 1});
  expect(onPermanentFailure).toHaveBeenCalledWith('service', 'a', offlineError, {});
  expect(queue.getStatus().queuedOperations).toBe(0);
});

test('readings send what waits, but use up no attempts of what failed', async () => {
  const {addOffline, network, queue, send} = setUp();
  await addOffline('a');
  send.mockRejectedValue(offlineError);
  network.set(true);
  for (let reading = 0; reading < 5; reading++) await queue.sendUntried();
  expect(send).toHaveBeenCalledTimes(1);

  await queue.add('service', 'b', {}); // tried once by `add` itself
  await queue.sendUntried();
  expect(send.mock.calls.map(([, method]) => method)).toEqual(['a', 'b', 'a', 'b']);
});

test('a destroyed queue sends and stores nothing more', async () => {
  const {addOffline, network, queue, send, stored} = setUp();
  await addOffline('a', 'b', 'c');
  network.set(true);
  await jest.advanceTimersByTimeAsync(0);
  queue.destroy();
  await jest.advanceTimersByTimeAsync(1000);
  expect(send).toHaveBeenCalledTimes(1);
  expect(stored()).toEqual(['b', 'c']);
  await expect(queue.add('service', 'd', {})).rejects.toThrow('Queue is closed');
  expect(stored()).toEqual(['b', 'c']);
});

test("two browser tabs keep each other's writes", async () => {
  const first = setUp();
  const second = setUp({storage: first.storage});
  await first.addOffline('a');
  await second.addOffline('b');
  await first.addOffline('c');
  expect(first.stored().sort()).toEqual(['a', 'b', 'c']);
  first.network.set(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(first.stored()).toEqual(['b']);
});

test('offline there is no pass', async () => {
  await expect(setUp().queue.sync()).rejects.toThrow('Cannot sync while offline');
});

test.each(['no json', '{"a":1}'])('stored text %s starts an empty queue', text => {
  const storage = createMemoryStorage();
  storage.set(QUEUE_KEY, text);
  expect(setUp({storage}).queue.getStatus().queuedOperations).toBe(0);
});
