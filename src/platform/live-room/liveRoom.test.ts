/** @jest-environment ./jest.browser.js */
import {createLiveRoom} from './liveRoom';

let mockFail = (_error: Error) => {};

jest.mock('livekit-client', () => {
  const client = jest.requireActual('livekit-client');
  class Room extends client.Room {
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
