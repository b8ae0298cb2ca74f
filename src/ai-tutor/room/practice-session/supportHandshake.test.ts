/*
 * Drives the handshake with tutor ids and transcript counts, and counts how often it sends.
 */
import {createSupportHandshake} from './supportHandshake';

function meet() {
  const send = jest.fn(async () => {});
  return {send, shakeHands: createSupportHandshake(send, () => {})};
}

// Tutor b arrives when two pieces exist already, so those do not count as words in her time; the
// third one triggers the send.
test('each tutor is told once, after the first words in her time', () => {
  const {send, shakeHands} = meet();
  shakeHands({agentId: 'a', transcriptCount: 0});
  expect(send).toHaveBeenCalledTimes(0);
  shakeHands({agentId: 'a', transcriptCount: 1});
  shakeHands({agentId: 'a', transcriptCount: 2});
  expect(send).toHaveBeenCalledTimes(1);
  shakeHands({agentId: 'b', transcriptCount: 2});
  expect(send).toHaveBeenCalledTimes(1);
  shakeHands({agentId: 'b', transcriptCount: 3});
  expect(send).toHaveBeenCalledTimes(2);
});

test('what was told before the tutor was known counts for her', () => {
  const {send, shakeHands} = meet();
  shakeHands({agentId: undefined, transcriptCount: 1});
  shakeHands({agentId: 'a', transcriptCount: 2});
  expect(send).toHaveBeenCalledTimes(1);
});

// The two awaits let the rejection reach its handler, which makes the tutor untold again. The same
// count of 1 still sends nothing; only the change to 2 does.
test('a lost message goes out again with the next words', async () => {
  const {send, shakeHands} = meet();
  send.mockRejectedValueOnce(new Error('no way'));
  shakeHands({agentId: 'a', transcriptCount: 1});
  await Promise.resolve();
  await Promise.resolve();
  shakeHands({agentId: 'a', transcriptCount: 1});
  expect(send).toHaveBeenCalledTimes(1);
  shakeHands({agentId: 'a', transcriptCount: 2});
  expect(send).toHaveBeenCalledTimes(2);
});
