import {useEffect} from 'react';
import type {SpeakingGameProps} from '@/exercise/contract';
import {playGameAnswerSound} from '@/exercise/sounds/playFile';
import {SPEAKING_PASS_MARK} from '@/speaking/score/speakingScore';
import type {TakeView} from '@/speaking/take/take';
import type {SpeakingBaseState} from './useAzureSpeakingBase';

/** What happens by itself: the text is heard when the step opens, and each result has its sound. */
export function useAzureSpeakingUnifiedEffects(
  {setNumberOfMistakes}: SpeakingGameProps,
  {isEffectEnabled, isSoundAutoPlayOn, isAzurePending, ...base}: SpeakingBaseState,
  {isResultSheetVisible, speakingScore}: TakeView,
): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each result counts once
  useEffect(() => {
    if (!isResultSheetVisible) return;
    const hasPassed = (speakingScore?.score ?? 0) > SPEAKING_PASS_MARK;
    playGameAnswerSound(hasPassed, isEffectEnabled);
    if (!hasPassed) setNumberOfMistakes(1);
  }, [isResultSheetVisible]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: also to try a new speed
  useEffect(() => {
    if (isSoundAutoPlayOn && !isAzurePending) base.playSound();
    return base.stopPlayRecord;
  }, [isSoundAutoPlayOn, isAzurePending, base.mainAssetName, base.voiceSpeed]);
}
