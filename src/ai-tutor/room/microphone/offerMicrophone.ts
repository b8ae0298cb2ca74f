export type OfferMicrophoneInput = {
  isOfferSheetOpen: boolean;
  isAISpeaking: boolean;
  isRecording: boolean;
  isMicStarting: boolean;
  isPracticeStarted: boolean;
  isPracticeCompleted: boolean;
  isPracticeSkipped: boolean;
  /** Tells one offer from the next. */
  offeredAt: number | null;
};

/**
 * Opens the microphone once the tutor has spoken an offer, so that the learner can just answer, and
 * closes it where a practice begins or ends. Call it whenever something changes; it gives true when
 * the microphone has to be toggled.
 */
export function createOfferMicrophone() {
  let handledOfferAt: number | null = null;
  let isOfferSpoken = false;
  let isAutomatic = false;
  let isStopWaiting = false;
  let last = {isRecording: false, isMicStarting: false, isPracticeStarted: false};

  /** True right after the tutor has spoken a new offer. */
  function hasHeardOffer({isOfferSheetOpen, isAISpeaking, offeredAt}: OfferMicrophoneInput) {
    if (!isOfferSheetOpen) {
      handledOfferAt = offeredAt ?? handledOfferAt;
      isOfferSpoken = false;
    } else if (offeredAt !== handledOfferAt) {
      if (!isAISpeaking && isOfferSpoken) {
        isOfferSpoken = false;
        handledOfferAt = offeredAt;
        return true;
      }
      isOfferSpoken = isAISpeaking;
    }
    return false;
  }

  return (now: OfferMicrophoneInput): boolean => {
    const {isRecording, isMicStarting, isPracticeStarted} = now;
    const before = last;
    last = {isRecording, isMicStarting, isPracticeStarted};

    if (hasHeardOffer(now) && !isRecording && !isMicStarting) {
      isAutomatic = true;
      return true;
    }

    const hasStopped = before.isRecording || (before.isMicStarting && !isMicStarting);
    if (hasStopped && !isRecording) isAutomatic = false;

    const hasPracticeBegun = isPracticeStarted && !before.isPracticeStarted;
    if (!isRecording) {
      isStopWaiting = isMicStarting && (hasPracticeBegun || isStopWaiting);
      return false;
    }
    const isUnwanted = hasPracticeBegun || isStopWaiting || (now.isPracticeSkipped && isAutomatic);
    if (isUnwanted) isAutomatic = isStopWaiting = false;
    return isUnwanted || now.isPracticeCompleted;
  };
}
