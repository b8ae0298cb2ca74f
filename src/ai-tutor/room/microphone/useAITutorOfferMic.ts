import {useEffect, useEffectEvent, useState} from 'react';
import {createOfferMicrophone, type OfferMicrophoneInput} from './offerMicrophone';

/** Turns the microphone on and off by itself around the offer of a practice. */
export function useAITutorOfferMic({
  onToggleMic,
  ...input
}: OfferMicrophoneInput & {onToggleMic: () => void}): void {
  const [needsToggle] = useState(createOfferMicrophone);
  const evaluate = useEffectEvent(() => {
    if (needsToggle(input)) onToggleMic();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks at each change of what it is told
  useEffect(() => evaluate(), Object.values(input));
}
