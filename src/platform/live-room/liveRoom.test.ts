/** @jest-environment ./jest.browser.js */
import {ConnectionState, type Room, RoomEvent} from 'livekit-client';
import {createLiveRoom} from './liveRoom';

let mockFail = (_error: Error) => {};
let mockRoom: Room;

jest.mock('livekit-client', () => {
  const client = jest.requireActual('livekit-client');
  class Room extends client.Room {
    constructor(options: object) {
      super(options);
      mockRoom = this as unknown as typeof mockRoom;
    }
    connect = () =>
      new Promise((_, reject) => {
        mockFail = reject;
      });
  }
  return {...client, Room};
});

test('without a connection nothing counts as sent', async () => {
  const {localParticipant} = createLiveRoom();
  await expect(localParticipant.sendText('hello', 'lk.chat')).rejects.toThrow('not connected');
  const packet = localParticipant.publishData(new Uint8Array(1), 'practice_control');
  await expect(packet).rejects.toThrow('not connected');
});

test('a text that gets lost with the connection is sent again, an answered one is not', async () => {
  const {localParticipant} = createLiveRoom();
  const send = jest.spyOn(mockRoom.localParticipant, 'sendText').mockImplementation();
  const settle = () => new Promise(resolve => setTimeout(resolve));
  const agent = mockRoom.localParticipant as never;
  mockRoom.state = ConnectionState.Connected;

  await localParticipant.sendText('answered', 'lk.chat');
  mockRoom.emit(RoomEvent.DataReceived, new Uint8Array());
  mockRoom.emit(RoomEvent.ParticipantDisconnected, agent);
  await settle();
  expect(send).toHaveBeenCalledTimes(1);

  await localParticipant.sendText('lost', 'lk.chat');
  mockRoom.state = ConnectionState.Reconnecting;
  mockRoom.emit(RoomEvent.ParticipantDisconnected, agent);
  await settle();
  expect(send).toHaveBeenCalledTimes(2);
  mockRoom.state = ConnectionState.Connected;
  mockRoom.emit(RoomEvent.ConnectionStateChanged, ConnectionState.Connected);
  await settle();
  expect(send.mock.calls.map(([text]) => text)).toEqual(['answered', 'lost', 'lost']);
});

test('each track of the microphone is freed, but none that is still sent', async () => {
  const taken: {release: jest.Mock}[] = [];
  const getUserMedia = async () => {
    const track = Object.assign(new EventTarget(), {
      kind: 'audio',
      readyState: 'live',
      release: jest.fn(),
      stop: () => Object.assign(track, {readyState: 'ended'}),
      getConstraints: () => ({}),
      getSettings: () => ({}),
    });
    taken.push(track);
    return {getTracks: () => [track], getAudioTracks: () => [track]};
  };
  Object.assign(navigator, {mediaDevices: {getUserMedia, enumerateDevices: async () => []}});
  Object.assign(globalThis, {MediaStream: class {}});
  const {disconnect, localParticipant} = createLiveRoom();
  jest.spyOn(mockRoom.localParticipant, 'publishTrack').mockImplementation();
  const freed = () => taken.map(({release}) => release.mock.calls.length);

  for (const isOn of [true, false, true, false, true]) {
    await localParticipant.setMicrophoneEnabled(isOn);
  }
  expect(freed()).toEqual([1, 1, 0]);
  await disconnect();
  expect(freed()).toEqual([1, 1, 1]);
});

test('a lost connection is tried again for as long as the learner stays', () => {
  createLiveRoom();
  const {reconnectPolicy} = mockRoom.options;
  const delay = reconnectPolicy.nextRetryDelayInMs({retryCount: 500, elapsedMs: 3_600_000});
  expect(delay).toBeGreaterThan(1000);
  expect(delay).toBeLessThan(5000);
});

test('only who still waits for the room hears that it can’t be joined', async () => {
  const awaited = createLiveRoom().connect('ws://localhost', 'token');
  mockFail(new Error('refused'));
  await expect(awaited).rejects.toThrow('refused');

  const room = createLiveRoom();
  const left = room.connect('ws://localhost', 'token');
  await room.disconnect();
  mockFail(new Error('cancelled'));
  await expect(left).resolves.toBeUndefined();
});
