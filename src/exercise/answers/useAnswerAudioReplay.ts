import {useRef} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {type EvaluationContext, evaluateRuleSet} from '@/config/remote/ruleSet';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useOnMount} from '@/lib/useOnMount';
import {
  cancelPlayingSound,
  checkUnitSoundFileExists,
  playGameAnswerSound,
  stopPlayingSound,
} from '../sounds/playFile';
import type {PlaySound} from '../sounds/useSoundPlayer';

/** Lets the effect end before the right answer is heard. */
export const ANSWER_REPLAY_DELAY_MS = 800;

const REPLAYING_GAME_TYPES: ReadonlySet<string> = new Set([
  GAME_TYPES.LESSON,
  GAME_TYPES.EXAM,
  GAME_TYPES.REVIEW_EXAM,
  GAME_TYPES.TERMS_TO_PRACTICE,
]);

export function resolveAnswerAudioReplayEnabled(
  flagValue: unknown,
  context: EvaluationContext,
): boolean {
  const value = evaluateRuleSet(flagValue, context, undefined);
  return (value as {enabled?: unknown} | undefined | null)?.enabled === true;
}

type AnswerAudioReplayOptions = {
  gameType: string;
  isEffectEnabled: boolean;
  isSoundAutoPlayOn: boolean;
  play: PlaySound;
  shouldReplayCorrectAnswers?: boolean;
  voiceSpeed: number;
};

/**
 * The sounds of a check: the effect, then the right answer's recording. Play all sounds of the game
 * through the returned `play`, so that a waiting replay gives way to them.
 */
export function useAnswerAudioReplay({
  gameType,
  isEffectEnabled,
  isSoundAutoPlayOn,
  play,
  shouldReplayCorrectAnswers = true,
  voiceSpeed,
}: AnswerAudioReplayOptions) {
  const isReplayEnabled = resolveAnswerAudioReplayEnabled(
    useFeatureFlag('answerAudioReplayEnabled'),
    evaluationContext(),
  );
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  const active = useRef<number | null>(null);
  const started = useRef(0);

  const dropPending = () => {
    clearTimeout(timer.current);
    active.current = null;
  };
  useOnMount(() => dropPending);

  async function replay(contentId: string) {
    started.current += 1;
    const mine = started.current;
    active.current = mine;
    const isStillWanted = () => active.current === mine;
    // The learner has the written answer; a missing recording is no reason to disturb.
    const isThere = await checkUnitSoundFileExists(contentId).catch(() => false);
    if (isThere && isStillWanted()) {
      await play(contentId, {
        isUnitSound: true,
        voiceSpeed,
        downloadIfMissing: false,
        isStillWanted,
      }).catch(() => {});
    }
    if (isStillWanted()) active.current = null;
  }

  const playAnswerFeedback = (isCorrect: boolean, contentId: string) => {
    dropPending();
    const isReplayed =
      isReplayEnabled &&
      isSoundAutoPlayOn &&
      (shouldReplayCorrectAnswers || !isCorrect) &&
      REPLAYING_GAME_TYPES.has(gameType) &&
      !!contentId;
    if (isReplayed && !isEffectEnabled) {
      void replay(contentId);
      return;
    }
    playGameAnswerSound(isCorrect, isEffectEnabled);
    if (isReplayed) {
      timer.current = setTimeout(() => void replay(contentId), ANSWER_REPLAY_DELAY_MS);
    }
  };
  const cancelAnswerReplay = () => {
    const isReplaying = active.current !== null;
    dropPending();
    if (!isReplaying) return;
    cancelPlayingSound();
    stopPlayingSound();
  };
  const playInstead: PlaySound = (...args) => {
    dropPending();
    return play(...args);
  };
  return {playAnswerFeedback, cancelAnswerReplay, play: playInstead};
}
