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
