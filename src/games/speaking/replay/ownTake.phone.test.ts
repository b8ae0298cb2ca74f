import {createAudioPlayer} from 'expo-audio';
import {readBytes} from '@/platform/storage/files';
import {
  playAudioRecording,
  recordSound,
  startAudioRecording,
  stopAudioRecording,
  stopAudioRecordingPlayback,
} from './ownTake';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/speaking/recognition/azureSessions', () => ({
  AZURE_LIVE_AUDIO: {sampleRate: 16_000},
}));

const recordings = () =>
  jest.mocked(createAudioPlayer).mock.calls.map(([source]) => String(source));

test('a take is what was heard between its start and its end, as a file to play', async () => {
  recordSound(new Uint8Array([9, 9]));
  startAudioRecording();
  recordSound(new Uint8Array([1, 2]));
  recordSound(new Uint8Array([3, 4]));
  stopAudioRecording();
  recordSound(new Uint8Array([9, 9]));
  expect(await playAudioRecording()).toBe(true);
  await stopAudioRecordingPlayback();

  const [address = ''] = recordings();
  expect(address).toMatch(/^file:.+\.wav$/);
  const file = Buffer.from(await readBytes(address.replace('file://', '')));
  expect(file.subarray(0, 16).toString()).toBe(`RIFF${'\x28\0\0\0'}WAVEfmt `);
  expect(file.readUInt32LE(24)).toBe(16_000);
  expect([...file.subarray(40)]).toEqual([4, 0, 0, 0, 1, 2, 3, 4]);
});

test('a take in which nothing was heard is not played, nor the one before it', async () => {
  startAudioRecording();
  stopAudioRecording();
  expect(await playAudioRecording()).toBe(false);
});

test('a take that was stopped while it loaded is not heard', async () => {
  const createPlayer = jest.mocked(createAudioPlayer);
  const player = Object.assign(createPlayer(), {play: jest.fn()});
  createPlayer.mockReturnValueOnce(player);
  startAudioRecording();
  recordSound(new Uint8Array([1, 2]));
  stopAudioRecording();
  const started = playAudioRecording();
  await stopAudioRecordingPlayback();
  await started;
  expect(player.play).not.toHaveBeenCalled();
});
