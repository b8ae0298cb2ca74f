import {EventEmitter} from 'node:events';
import {io} from 'socket.io-client';
import {createNetwork} from './testing';
import {WebsocketConnectionState, WebsocketService} from './websocket';

jest.mock('socket.io-client', () => ({io: jest.fn()}));

type HandOver = (payload: {token: string}) => void;

/** A socket that does nothing by itself: the test plays the server. */
class FakeSocket extends EventEmitter {
  io = new EventEmitter();
  connected = false;
  active = true;
  connect = jest.fn();
  disconnect = jest.fn();

  opens() {
    this.connected = true;
    this.emit('connect');
  }

  closes(reason = 'io server disconnect') {
    this.connected = false;
    this.emit('disconnect', reason);
  }
}

let socket: FakeSocket;
let authenticate: (handOver: HandOver) => Promise<void>;

function setUp() {
  const network = createNetwork(true);
  const getAuthToken = jest.fn(async () => 'token');
  const service = new WebsocketService(
    {getAuthToken, getServiceUrl: name => `http://${name}`},
    {networkDetector: network.detector},
  );
  return {getAuthToken, network, service};
}

/** Its code comes with the first connection. */
const untilSocketIsThere = () => jest.advanceTimersByTimeAsync(0);

async function setUpConnected() {
  const parts = setUp();
  const connected = parts.service.connect();
  await untilSocketIsThere();
  socket.opens();
  await connected;
  socket.connect.mockClear();
  return parts;
}

/** After how many milliseconds the socket is asked to connect again. */
async function timeUntilKick() {
  socket.connect.mockClear();
  let waited = 0;
  while (socket.connect.mock.calls.length === 0 && waited < 100_000) {
    await jest.advanceTimersByTimeAsync(500);
    waited += 500;
  }
  return waited;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  (io as jest.Mock).mockReset().mockImplementation((_url, options) => {
    socket = new FakeSocket();
    authenticate = options.auth;
    return socket;
  });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('callers that connect at the same time share one socket', async () => {
  const {service} = setUp();
  const both = Promise.all([service.connect(), service.connect()]);
  await untilSocketIsThere();
  socket.opens();
  await both;
  await service.connect();
  expect(io).toHaveBeenCalledTimes(1);
  expect(service.isConnected()).toBe(true);
});

test('only the welcome makes the waits after closes short again', async () => {
  await setUpConnected();
  socket.emit('connection', {message: 'hello'});
  const waits: number[] = [];
  for (let close = 0; close < 7; close++) {
    socket.closes();
    waits.push(await timeUntilKick());
    socket.opens();
  }
  expect(waits).toEqual([1000, 5000, 10_000, 20_000, 40_000, 60_000, 60_000]);
  socket.emit('connection', {message: 'hello'});
  socket.closes();
  expect(await timeUntilKick()).toBe(1000);
});

test('without a token the socket is closed and asked again later and later', async () => {
  const {getAuthToken, service} = setUp();
  const onError = jest.fn();
  service.addListener(jest.fn(), {onError});
  getAuthToken.mockRejectedValue(new Error('no'));
  const message = 'Unable to get authentication token for WebSocket connection';
  const connected = expect(service.connect()).rejects.toThrow(message);
  await untilSocketIsThere();
  const waits: number[] = [];
  for (let failure = 0; failure < 3; failure++) {
    await authenticate(jest.fn());
    expect(service.getConnectionState()).toBe(WebsocketConnectionState.ERROR);
    waits.push(await timeUntilKick());
  }
  await connected;
  expect(waits).toEqual([5000, 10_000, 20_000]);
  expect(socket.disconnect).toHaveBeenCalledTimes(3);
  expect(onError).toHaveBeenCalledTimes(3);
});

test('only the newest request for a token counts, also when an older one fails', async () => {
  const {getAuthToken, service} = await setUpConnected();
  const answers: {resolve: (token: string) => void; reject: (error: Error) => void}[] = [];
  getAuthToken.mockImplementation(
    () => new Promise((resolve, reject) => answers.push({resolve, reject})),
  );
  const handOver = jest.fn();
  const requests = [1, 2, 3].map(() => authenticate(handOver));
  answers[2]?.resolve('third');
  answers[1]?.reject(new Error('late'));
  answers[0]?.resolve('first');
  await Promise.all(requests);
  expect(handOver.mock.calls).toEqual([[{token: 'third'}]]);
  expect(service.getConnectionState()).toBe(WebsocketConnectionState.CONNECTED);
});

test('after the last automatic attempt it goes on later and later, offline once the network is back', async () => {
  const {network, service} = await setUpConnected();
  const giveUp = () => socket.io.emit('reconnect_failed');
  socket.closes('transport close');
  giveUp();
  expect(await timeUntilKick()).toBe(5000);
  giveUp();
  expect(await timeUntilKick()).toBe(10_000);

  socket.connect.mockClear();
  network.set(false);
  giveUp();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(socket.connect).not.toHaveBeenCalled();
  network.set(true);
  expect(socket.connect).toHaveBeenCalledTimes(1);

  giveUp();
  service.disconnect();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(socket.connect).toHaveBeenCalledTimes(1);
});

test('a learner who signs out while the code loads gets no connection', async () => {
  const {service} = setUp();
  const connected = expect(service.connect()).rejects.toThrow('Disconnected');
  service.disconnect();
  await connected;
  expect(io).not.toHaveBeenCalled();
});

test('after disconnect nobody hears the close and nothing connects again', async () => {
  const {service} = await setUpConnected();
  const onDisconnect = jest.fn();
  service.addListener(jest.fn(), {onDisconnect});
  service.disconnect();
  socket.closes();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(onDisconnect).not.toHaveBeenCalled();
  expect(socket.connect).not.toHaveBeenCalled();
});

test.each([
  ['users/ann', ['userDocument']],
  ['users/', []],
  ['users/ann/languageProgress/th', ['languageProgressAny', 'th']],
  ['users/ann/languageProgress', []],
  ['users/ann/favoriteWords/en_th_x', ['favoriteWordsAny', 'en', 'th']],
  ['users/ann/favoriteWords/en', []],
])('a change of %s takes the route %j', async (document, expected) => {
  const {service} = await setUpConnected();
  const taken: unknown[] = [];
  const onError = jest.fn();
  const any = jest.fn();
  const id = service.addRoutedListener(
    {
      any,
      userDocument: () => taken.push('userDocument'),
      languageProgressAny: language => taken.push('languageProgressAny', language),
      favoriteWordsAny: (native, target) => taken.push('favoriteWordsAny', native, target),
    },
    {onError},
  );
  const event = {payload: {event: {document}, change: {after: {}}}};
  socket.emit('firestore_change', {data: JSON.stringify(event)});
  expect(taken).toEqual(expected);
  socket.emit('firestore_change', {data: 'no json'});
  expect(onError).toHaveBeenCalledWith(new Error('Failed to parse Firestore change event'));
  service.removeListener(id);
  expect(service.getActiveListenersCount()).toBe(0);
  socket.emit('firestore_change', {data: JSON.stringify(event)});
  expect(any.mock.calls).toEqual([[event]]);
});
