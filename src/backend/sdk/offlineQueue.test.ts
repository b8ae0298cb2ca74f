import {VantuDatabaseError} from './errors';
import {NetworkDetectionManager} from './network';
import {classifyQueueError, type Executor, OfflineQueue, type QueueCallbacks} from './offlineQueue';
import {createMemoryStorage, createNetwork} from './testing';
import {ErrorCodes, SERVICE_NAMES} from './wire';
import {countChanges} from './writesOnTheWay';

const {FAVORITES, PROGRESS, SETTINGS, STREAK} = SERVICE_NAMES;
const reply = {success: true};
const noAnswer = new TypeError('Network request failed');
const failure = (code: string) => new VantuDatabaseError(code, code);
const unavailable = failure(ErrorCodes.SERVICE_UNAVAILABLE);

const opened: OfflineQueue[] = [];

/** A start of the app, or another tab of it, when they have the same storage. */
function setUp({
  storage = createMemoryStorage(),
  network = createNetwork(false),
  uid = 'ann',
  ...callbacks
}: QueueCallbacks & {
  storage?: ReturnType<typeof createMemoryStorage>;
  network?: ReturnType<typeof createNetwork>;
  uid?: string;
} = {}) {
  const send = jest.fn<ReturnType<Executor>, Parameters<Executor>>().mockResolvedValue(reply);
  const queue = new OfflineQueue({
    uid,
    maxQueueSize: 500,
    maxRetries: 5,
    networkManager: new NetworkDetectionManager(network.detector),
    records: storage,
    ...callbacks,
  });
  queue.setExecutor(send);
  opened.push(queue);
  return {
    network,
    queue,
    send,
    storage,
    sent: () => send.mock.calls.map(([, method]) => method),
    stored: async () => (await storage.load()).map(({method}) => method),
    addLessons: async (...methods: string[]) => {
      for (const method of methods) await queue.add(PROGRESS, method, {});
    },
  };
}

/** A request whose answer the test gives. */
function pendingAnswer(send: jest.Mock) {
  let settle = {resolve: (_: unknown) => {}, reject: (_: Error) => {}};
  send.mockReturnValueOnce(
    new Promise((resolve, reject) => {
      settle = {resolve, reject};
    }),
  );
  return {answer: () => settle.resolve(reply), fail: (error: Error) => settle.reject(error)};
}

const soon = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => {
  for (const queue of opened.splice(0)) queue.destroy();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  [ErrorCodes.DUPLICATE_ATTEMPT, 'done'],
  [ErrorCodes.VALIDATION_ERROR, 'drop'],
  [ErrorCodes.FORBIDDEN, 'drop'],
  [ErrorCodes.RESOURCE_NOT_FOUND, 'drop'],
  [ErrorCodes.UNAUTHORIZED, 'retry'],
  [ErrorCodes.SERVICE_UNAVAILABLE, 'retry'],
])('%s means "%s"', (code, verdict) => {
  expect(classifyQueueError(failure(code))).toBe(verdict);
});

test('an online write gives its answer or its refusal, and waits when it may succeed later', async () => {
  const {queue, send, stored} = setUp({network: createNetwork(true)});
  expect(await queue.add(PROGRESS, 'taken', {})).toBe(reply);
  for (const code of [ErrorCodes.DUPLICATE_ATTEMPT, ErrorCodes.VALIDATION_ERROR]) {
    send.mockRejectedValueOnce(failure(code));
    await expect(queue.add(PROGRESS, 'refused', {})).rejects.toThrow(code);
  }
  expect(await stored()).toEqual([]);
  for (const error of [unavailable, noAnswer]) {
    send.mockRejectedValueOnce(error);
    expect(await queue.add(error === noAnswer ? STREAK : PROGRESS, error.name, {})).toBeNull();
  }
  expect(await stored()).toEqual([unavailable.name, noAnswer.name]);
});

test('an app killed before the answer sends the write again', async () => {
  const first = setUp({network: createNetwork(true)});
  const {answer} = pendingAnswer(first.send);
  void first.queue.add(PROGRESS, 'lesson', {a: 1});
  await soon();
  expect(first.queue.queueLength).toBe(0); // it does not wait, it is on its way
  const storage = createMemoryStorage();
  await storage.change(await first.storage.load());
  answer();

  const next = setUp({storage, network: createNetwork(true)});
  void next.queue.sendUntried();
  await soon();
  expect(next.send.mock.calls).toEqual([[PROGRESS, 'lesson', {a: 1}]]);
  expect(await next.stored()).toEqual([]);
});

test('one pass sends in order, judges each failure and is shared by its callers', async () => {
  const onNonRetryableFailure = jest.fn();
  const {addLessons, network, queue, send, sent, stored} = setUp({onNonRetryableFailure});
  await addLessons('a', 'b', 'c', 'd');
  send.mockImplementation(async (_service, method) => {
    if (method === 'b') throw noAnswer;
    if (method === 'c') throw failure(ErrorCodes.DUPLICATE_ATTEMPT);
    if (method === 'd') throw failure(ErrorCodes.VALIDATION_ERROR);
    return reply;
  });
  network.set(true); // starts a pass by itself
  const results = Promise.all([queue.sync(), queue.sync()]);
  await soon();
  await jest.advanceTimersByTimeAsync(249);
  expect(send).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await results).toEqual([
    {success: 2, failed: 1},
    {success: 2, failed: 1},
  ]);
  expect(sent()).toEqual(['a', 'b', 'c', 'd']);
  expect(await stored()).toEqual(['b']);
  expect(onNonRetryableFailure).toHaveBeenCalledTimes(1);
  expect(queue.getStatus().operations).toEqual([
    {
      id: expect.stringMatching(/^op_\d+_\w+$/),
      uid: 'ann',
      service: PROGRESS,
      method: 'b',
      protects: [],
      retries: 1,
      timestamp: expect.any(Number),
    },
  ]);
});

test('what fails in a tunnel is sent after it, also when the pass outlasts the tunnel', async () => {
  const {addLessons, network, send, sent, stored} = setUp();
  await addLessons('a', 'b', 'c');
  network.set(true);
  await soon();
  const {fail} = pendingAnswer(send);
  await jest.advanceTimersByTimeAsync(250);
  network.set(false);
  network.set(true);
  fail(noAnswer);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent()).toEqual(['a', 'b', 'c', 'b']);
  expect(await stored()).toEqual([]);
});

test('while a service is down, it is asked later and later, and nothing overtakes what waits', async () => {
  const {queue, send, sent, stored} = setUp({network: createNetwork(true)});
  send.mockRejectedValue(unavailable);
  await queue.add(PROGRESS, 'a', {});
  await jest.advanceTimersByTimeAsync(10_000 + 20_000 + 39_000);
  expect(sent()).toEqual(['a', 'a', 'a']);
  send.mockResolvedValue(reply);
  expect(await queue.add(PROGRESS, 'b', {})).toBeNull();
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent()).toEqual(['a', 'a', 'a', 'a', 'b']);
  expect(await stored()).toEqual([]);
});

test('a refused write is told as given up where nobody asks for refused ones', async () => {
  const onPermanentFailure = jest.fn();
  const {addLessons, network, send} = setUp({onPermanentFailure});
  await addLessons('a');
  const refusal = failure(ErrorCodes.FORBIDDEN);
  send.mockRejectedValueOnce(refusal);
  network.set(true);
  await soon();
  expect(onPermanentFailure.mock.calls).toEqual([[PROGRESS, 'a', refusal, {}]]);
});

test('a write is given up in the fifth start in vain, but never a lesson', async () => {
  const onPermanentFailure = jest.fn();
  const {queue, storage, stored} = setUp();
  await queue.add(SETTINGS, 'setting', {});
  await queue.add(PROGRESS, 'lesson', {});
  for (let start = 1; start <= 6; start++) {
    const {queue, send} = setUp({storage, network: createNetwork(true), onPermanentFailure});
    send.mockRejectedValue(unavailable);
    for (let pass = 0; pass < 3; pass++) await queue.sync();
    queue.destroy();
    expect(await stored()).toEqual(start < 5 ? ['setting', 'lesson'] : ['lesson']);
  }
  expect(onPermanentFailure.mock.calls).toEqual([[SETTINGS, 'setting', unavailable, {}]]);
});

test('with 500 writes waiting there is room for lessons only', async () => {
  const {queue} = setUp();
  for (let index = 0; index < 500; index++) await queue.add(FAVORITES, 'add', {wordId: index});
  await expect(queue.add(FAVORITES, 'add', {wordId: 'one more'})).rejects.toThrow('Queue is full');
  await queue.add(PROGRESS, 'lesson', {});
  expect(queue.queueLength).toBe(501);
});

test('readings send what waits, but do not wait for what has failed', async () => {
  const {addLessons, network, queue, send} = setUp();
  await addLessons('a');
  send.mockRejectedValue(unavailable);
  network.set(true);
  for (let reading = 0; reading < 5; reading++) await queue.sendUntried();
  expect(send).toHaveBeenCalledTimes(1);
});

describe('a newer write of a setting', () => {
  const speed = (voiceSpeed: number) => [SETTINGS, 'updateVoiceSpeed', {voiceSpeed}] as const;
  const voiceSpeed = {protects: ['settings.voiceSpeed'], isWhole: true} as const;

  test('replaces the one that waits', async () => {
    const {network, queue, send} = setUp();
    await queue.add(...speed(0.5), voiceSpeed);
    await queue.add(SETTINGS, 'updateIsReminderOn', {isReminderOn: true});
    // The next one may come before the device has stored the last.
    await Promise.all([0.6, 0.75].map(value => queue.add(...speed(value), voiceSpeed)));
    network.set(true);
    await jest.advanceTimersByTimeAsync(1000);
    expect(send.mock.calls).toEqual([
      [SETTINGS, 'updateIsReminderOn', {isReminderOn: true}],
      speed(0.75),
    ]);
  });

  test('arrives after the one that was on its way at sign-out, which is not repeated', async () => {
    const before = setUp({network: createNetwork(true)});
    const {fail} = pendingAnswer(before.send);
    void before.queue.add(...speed(0.5), voiceSpeed);
    await soon();
    before.queue.destroy();

    const after = setUp({storage: before.storage, network: createNetwork(true)});
    const written = after.queue.add(...speed(0.75), voiceSpeed);
    await soon();
    expect(after.send).not.toHaveBeenCalled();
    fail(noAnswer);
    await written;
    await after.queue.sync();
    expect(after.send.mock.calls).toEqual([speed(0.75)]);
    expect(await after.stored()).toEqual([]);
  });
});

test('what was on its way at sign-out is not sent twice, and the rest not by another learner', async () => {
  const {addLessons, network, queue, send, storage, stored} = setUp();
  await addLessons('a', 'b');
  const {answer} = pendingAnswer(send);
  network.set(true);
  await soon();
  queue.destroy();
  const ben = setUp({storage, network, uid: 'ben'});
  await ben.queue.sync();
  expect(ben.send).not.toHaveBeenCalled();

  const back = setUp({storage, network});
  const synced = back.queue.sync();
  answer();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await synced).toEqual({success: 1, failed: 0});
  expect(back.sent()).toEqual(['b']);
  expect(await stored()).toEqual([]);
});

test('of two browser tabs only one sends, and each sends what the other has left', async () => {
  const network = createNetwork(false);
  const tabs = [setUp({network})];
  tabs.push(setUp({network, storage: tabs[0]?.storage}));
  for (const [index, {addLessons}] of tabs.entries()) await addLessons(`a${index}`, `b${index}`);
  network.set(true);
  await jest.advanceTimersByTimeAsync(2000);
  expect(tabs.flatMap(({sent}) => sent()).sort()).toEqual(['a0', 'a1', 'b0', 'b1']);
  expect(await tabs[0]?.stored()).toEqual([]);
});

test('what is cleared is never sent, what is added after it is', async () => {
  const {addLessons, network, queue, sent, stored} = setUp();
  await addLessons('a', 'b');
  await queue.clear();
  expect(await stored()).toEqual([]);
  await addLessons('c');
  network.set(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent()).toEqual(['c']);
});

test('a reading that runs while a write arrives has to be done again', async () => {
  const {queue} = setUp({network: createNetwork(true)});
  const known = countChanges();
  await queue.add(SETTINGS, 'updateVoiceSpeed', {});
  expect(countChanges()).toBeGreaterThan(known);
});

test('readings hear when the last lesson has arrived, whatever else waits', async () => {
  const onNothingAwaited = jest.fn();
  const {queue, send, network} = setUp({onNothingAwaited});
  for (const lesson of ['a', 'b']) {
    await queue.add(PROGRESS, lesson, {}, {protects: ['progress']});
  }
  await queue.add(SETTINGS, 'updateVoiceSpeed', {}, {protects: ['settings.voiceSpeed']});
  send.mockImplementation(async service => {
    if (service === SETTINGS) throw unavailable;
    return reply;
  });
  network.set(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(onNothingAwaited).toHaveBeenCalledTimes(1);

  // What is on its way would have them read once more.
  const {answer} = pendingAnswer(send);
  const badges = queue.add(STREAK, 'updateAchievements', {}, {protects: ['profile.achievements']});
  await queue.add(PROGRESS, 'c', {}, {protects: ['progress']});
  expect(onNothingAwaited).toHaveBeenCalledTimes(1);
  answer();
  await badges;
  expect(onNothingAwaited).toHaveBeenCalledTimes(2);
});

test('a pass that breaks off by itself is told', async () => {
  const onAutoSyncFailure = jest.fn();
  const onNonRetryableFailure = () => {
    throw new Error('broken');
  };
  const {addLessons, network, send} = setUp({onAutoSyncFailure, onNonRetryableFailure});
  await addLessons('a', 'b');
  send.mockRejectedValueOnce(failure(ErrorCodes.FORBIDDEN));
  network.set(true);
  await soon();
  expect(onAutoSyncFailure.mock.calls).toEqual([[new Error('broken'), 1]]);
});

test('offline there is no pass', async () => {
  await expect(setUp().queue.sync()).rejects.toThrow('Cannot sync while offline');
});

test('without room on the device the writes are held in memory', async () => {
  const storage = createMemoryStorage();
  storage.change = async () => {
    throw new Error('QuotaExceededError');
  };
  const {addLessons, network, sent} = setUp({storage});
  await addLessons('a', 'b');
  network.set(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent()).toEqual(['a', 'b']);
});

test('a write protects its places from the tap until its answer', async () => {
  const {queue, send} = setUp({network: createNetwork(true)});
  const {answer} = pendingAnswer(send);
  const places = ['settings.isEffectEnabled'] as const;
  const write = queue.add(SETTINGS, 'updateIsEffectEnabled', {}, {protects: places});
  await soon();
  expect(queue.protectedPlaces).toEqual(places);
  answer();
  await write;
  expect(queue.protectedPlaces).toEqual([]);
});
