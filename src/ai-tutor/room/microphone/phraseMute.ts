import type {MicrophoneTrack} from '@/platform/live-room/types';

/** How long the tutor may take to begin. */
export const PHRASE_SPEAK_WAIT_MS = 2000;

/** `latestTap` is when the learner last asked, or 0. */
type Input = {isSpeaking: boolean; isRecording: boolean; latestTap: number};

/**
 * Mutes the learner while the tutor says a phrase at their wish: the tutor would hear it from the
 * loudspeaker and take it for the learner's answer.
 */
export function createPhraseMute(
  getMicrophone: () => MicrophoneTrack | undefined,
  onError: (error: unknown) => void,
) {
  let handledTap = 0;
  let muted: MicrophoneTrack | undefined;
  let isPhraseSpoken = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isSpeaking = false;
  let isRecording = false;

  function release(isUnmuting: boolean) {
    const track = muted;
    clearTimeout(timer);
    muted = undefined;
    isPhraseSpoken = false;
    if (isUnmuting && isRecording) track?.unmute().catch(onError);
  }

  function waitForPhrase() {
    isPhraseSpoken = false;
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (isSpeaking) isPhraseSpoken = true;
      else release(true);
    }, PHRASE_SPEAK_WAIT_MS);
  }

  return {
    update(now: Input) {
      const hasBegunToSpeak = now.isSpeaking && !isSpeaking;
      isSpeaking = now.isSpeaking;
      isRecording = now.isRecording;

      if (now.latestTap > handledTap) {
        handledTap = now.latestTap;
        if (!muted) {
          const microphone = isRecording ? getMicrophone() : undefined;
          if (!microphone || microphone.isMuted) return;
          muted = microphone;
          microphone.mute().catch(onError);
        }
        waitForPhrase();
      }
      if (!muted) return;
      if (!isRecording) {
        release(false);
      } else if (hasBegunToSpeak && !isPhraseSpoken) {
        isPhraseSpoken = true;
        clearTimeout(timer);
      } else if (!isSpeaking && isPhraseSpoken) {
        release(true);
      }
    },
    release: () => release(true),
  };
}
