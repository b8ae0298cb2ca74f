/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {defineRuleSet} from '@/store/defaults/remoteConfigDefaults';
import * as sounds from '../sounds/playFile';
import {ANSWER_REPLAY_DELAY_MS, useAnswerAudioReplay} from './useAnswerAudioReplay';

jest.mock('../sounds/playFile', () => ({
  cancelPlayingSound: jest.fn(),
  checkUnitSoundFileExists: jest.fn(async () => true),
  playGameAnswerSound: jest.fn(),
  stopPlayingSound: jest.fn(),
}));

const setFlag = (enabled: boolean) =>
  FeatureFlagService.setLocalOverride(
    'answerAudioReplayEnabled',
    defineRuleSet({schema_version: 1, default_value: {enabled}, rules: []}),
  );

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function start(options = {}) {
  const play = jest.fn((..._args: unknown[]) => new Promise<boolean>(() => {}));
  const {result} = renderHook(() =>
    useAnswerAudioReplay({
      gameType: 'lesson',
      isEffectEnabled: true,
      isSoundAutoPlayOn: true,
      play,
      voiceSpeed: 1,
      ...options,
    }),
  );
  return {play, replay: result.current, heard: () => play.mock.calls.map(([id]) => id)};
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  setFlag(true);
});
afterEach(() => jest.useRealTimers());

test('the right answer is heard after the effect, or at once without effects', async () => {
  const withEffects = start();
  withEffects.replay.playAnswerFeedback(false, 'a');
  await wait(ANSWER_REPLAY_DELAY_MS - 1);
  expect(withEffects.heard()).toEqual([]);
  await wait(1);
  expect(withEffects.heard()).toEqual(['a']);

  const silent = start({isEffectEnabled: false});
  silent.replay.playAnswerFeedback(false, 'a');
  await wait(0);
  expect(silent.heard()).toEqual(['a']);
});

test.each([
  ['the flag is off', {}, false],
  ['sounds do not play by themselves', {isSoundAutoPlayOn: false}, true],
  ['the session has no words to learn', {gameType: 'tutorial'}, true],
  ['the game leaves right answers out', {shouldReplayCorrectAnswers: false}, true],
])('only the effect is heard when %s', async (_, options, isFlagOn) => {
  setFlag(isFlagOn);
  const {replay, heard} = start(options);
  replay.playAnswerFeedback(true, 'a');
  await wait(ANSWER_REPLAY_DELAY_MS);
  expect(heard()).toEqual([]);
  expect(sounds.playGameAnswerSound).toHaveBeenCalledWith(true, true);
});

test('going on ends the replay, but not the effect before it', async () => {
  const early = start();
  early.replay.playAnswerFeedback(false, 'a');
  early.replay.cancelAnswerReplay();
  await wait(ANSWER_REPLAY_DELAY_MS);
  expect(early.heard()).toEqual([]);
  expect(sounds.stopPlayingSound).not.toHaveBeenCalled();

  const late = start();
  late.replay.playAnswerFeedback(false, 'a');
  await wait(ANSWER_REPLAY_DELAY_MS);
  late.replay.cancelAnswerReplay();
  expect(sounds.stopPlayingSound).toHaveBeenCalled();
});

test('a sound of the game takes the place of a waiting replay', async () => {
  const {replay, heard} = start();
  replay.playAnswerFeedback(false, 'a');
  void replay.play('question', {isUnitSound: true});
  await wait(ANSWER_REPLAY_DELAY_MS);
  expect(heard()).toEqual(['question']);
});
