import {useLayoutEffect, useRef} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import type {SpeakingGameProps} from '@/exercise/contract';
import {playGameAnswerSound, silenceSounds} from '@/exercise/sounds/playFile';
import {RESULT_MODE} from '@/lib/constants';
import {currentAppState} from '@/platform/app/appState';
import {isIOS} from '@/platform/platformConstant';
import {ensureAzureMicrophonePermission} from '@/speaking/permissions/microphonePermission';
import type {TakeAdapter} from '@/speaking/recognition/azureSessions';
import {replayRecorderOn, type TakeState, viewOf} from '@/speaking/take/take';
import type {TakeMachine} from '@/speaking/take/useTakeMachine';
import {recordSpeakingGameUsage} from '@/store/slices/storage';
import {recordSound, startAudioRecording, stopAudioRecording} from './replay/ownTake';
import type {SpeakingBaseState} from './useAzureSpeakingBase';

/** Turns what the learner does into a take, and what becomes of the take into an answer. */
export function useSpeakingTake(
  game: SpeakingGameProps,
  adapter: TakeAdapter,
  base: SpeakingBaseState,
  {read, send, view, onTransitionRef}: TakeMachine,
) {
  /** Another try at the same words earns nothing more. */
  const hasCounted = useRef(false);
  /** Tells whether what a tap has begun is still wanted. */
  const taps = useRef(0);

  async function startTake() {
    const tap = ++taps.current;
    if (base.isRateLimited) {
      send({type: 'refuse', cause: 'rateLimit'});
      return;
    }
    const hasKeys = await base.ensureKeysBeforeMic();
    // In the background nobody speaks to the app any more.
    if (tap !== taps.current || currentAppState() === 'background') return;
    if (!hasKeys) {
      send({type: 'refuse', cause: 'keys'});
      return;
    }
    const {granted, needsSettings} = await ensureAzureMicrophonePermission();
    if (tap !== taps.current) return;
    if (needsSettings) base.setIsPermissionGranted(true);
    if (!granted) return;
    const input = {
      game,
      readKeys: base.getUsableAzureKeys,
      language: base.targetLanguageData,
      phraseText: base.mainAsset,
      writtenNumbers: base.writtenNumbers,
      onSound: isIOS ? recordSound : undefined,
    };
    send({type: 'start', input});
  }

  function forfeit() {
    playGameAnswerSound(true, base.isEffectEnabled);
    send({type: 'forfeit'});
  }

  /** Who may not speak any more today leaves the lesson; what they have done of it counts. */
  function exitFlowIfSpeakingRateLimited(): boolean {
    if (!base.isRateLimited) return false;
    if (game.currentGameIndex > 0) {
      forfeit();
      game.setResultMode(RESULT_MODE.LESSON_COMPLETED);
    } else if (base.navigation.canGoBack()) {
      base.navigation.goBack();
    }
    return true;
  }

  function respond(previous: TakeState, next: TakeState) {
    const isRecorded = replayRecorderOn(next);
    if (isIOS && isRecorded !== replayRecorderOn(previous)) {
      if (isRecorded) startAudioRecording();
      else stopAudioRecording();
    }
    // The microphone opens next, and would hear the app say the text.
    if (next.phase === 'starting') silenceSounds();
    if (next.phase === 'starting' && previous.phase === 'idle') {
      base.dispatch(recordSpeakingGameUsage());
    } else if (next.phase === 'scored') {
      const {isCorrect} = next.outcome;
      if (!isCorrect || !hasCounted.current) game.setIsCorrectAnswer(isCorrect);
      if (isCorrect) hasCounted.current = true;
    } else if (next.phase === 'failed' && next.cause === 'voiceCapture') {
      const {nativeLanguageData: native, targetLanguageData: target} = base;
      base.dispatch(
        logEvent(
          AnalyticsEventName.CLOSE_SPEAKING_ERROR,
          {unit_id: game.currentGameData.unit},
          {
            native_language: native?.lang,
            native_language_iso: native?.langCode,
            target_language: target.lang,
            target_language_iso: target.langCode,
            percentage: 0,
          },
        ),
      );
    } else if (next.phase === 'idle') {
      base.stopPlayRecord();
    }
  }
  useLayoutEffect(() => {
    onTransitionRef.current = respond;
  });

  return {
    view,

    pressMic() {
      if (view.isSpeaking) {
        send({type: 'stop', reason: 'tap'});
        return;
      }
      silenceSounds();
      if (read().phase === 'idle') void startTake();
    },

    /** Ends what a tap has begun, without a result: the learner does something else. */
    abandon() {
      taps.current++;
      if (viewOf(read()).isRecognitionActive) send({type: 'reset'});
    },

    forfeit,

    hideResultSheet() {
      send({type: 'reset'});
    },

    retake() {
      send({type: 'reset'});
      game.setIsCorrectAnswer(false);
      silenceSounds();
    },

    acknowledgeError() {
      send({type: 'reset'});
      exitFlowIfSpeakingRateLimited();
    },

    /** The sheet also tells of its end when `acknowledgeError` has closed it. */
    dismissError() {
      if (read().phase !== 'failed') return;
      send({type: 'reset'});
      if (exitFlowIfSpeakingRateLimited() || !adapter.errorDismissForfeits) return;
      game.setIsCorrectAnswer(false);
      send({type: 'forfeit'});
    },
  };
}

export type TakeCommands = ReturnType<typeof useSpeakingTake>;
