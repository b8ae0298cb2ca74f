/*
 * Checks when the learner is muted around a phrase, with a fake track and fake timers. The updates
 * stand for changes in the room, and advancing the clock decides whether the tutor began to speak
 * within the wait.
 */
import {createPhraseMute, PHRASE_SPEAK_WAIT_MS} from './phraseMute';

function setUp() {
  const track = {
    isMuted: false,
    mute: jest.fn(async () => {
      // This runs before the promise is returned, so the tests can look at isMuted without
      // awaiting.
      track.isMuted = true;
    }),
    unmute: jest.fn(async () => {
      track.isMuted = false;
    }),
  };
  const {update} = createPhraseMute(
    () => track,
    () => {},
  );
  const quiet = {isSpeaking: false, isRecording: true, latestTap: 0};
  update(quiet);
  return {track, update, quiet};
}

beforeEach(() => jest.useFakeTimers());

test('the learner is muted until the phrase was spoken', () => {
  const {track, update, quiet} = setUp();
  update({...quiet, latestTap: 1});
  expect(track.isMuted).toBe(true);
  update({...quiet, latestTap: 1, isSpeaking: true});
  // The beginning of speech has cleared the timer, so even twice the wait doesn't unmute.
  jest.advanceTimersByTime(PHRASE_SPEAK_WAIT_MS * 2);
  expect(track.isMuted).toBe(true);
  update({...quiet, latestTap: 1});
  expect(track.isMuted).toBe(false);
});

test('two seconds after the last wish the learner is heard again, if nothing is spoken', () => {
  const {track, update, quiet} = setUp();
  update({...quiet, latestTap: 1});
  jest.advanceTimersByTime(1000);
  update({...quiet, latestTap: 2});
  expect(track.mute).toHaveBeenCalledTimes(1);
  // The second tap at 1000 ms starts the wait anew, so the unmute comes at 3000 ms and not at
  // 2000.
  jest.advanceTimersByTime(PHRASE_SPEAK_WAIT_MS - 1);
  expect(track.isMuted).toBe(true);
  jest.advanceTimersByTime(1);
  expect(track.isMuted).toBe(false);
});

test('a microphone that is off is left alone, also when it was turned off meanwhile', () => {
  const {track, update, quiet} = setUp();
  update({...quiet, isRecording: false, latestTap: 1});
  expect(track.mute).not.toHaveBeenCalled();
  update({...quiet, latestTap: 2});
  update({...quiet, isRecording: false, latestTap: 2});
  jest.advanceTimersByTime(PHRASE_SPEAK_WAIT_MS);
  expect(track.unmute).not.toHaveBeenCalled();
});
