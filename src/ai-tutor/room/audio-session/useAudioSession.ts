import {useEffect, useState} from 'react';
import {openAudioSession} from './openAudioSession';

/** Whether the learner is on headphones; null until the phone's sound is ready for the room. */
export function useAudioSession(): boolean | null {
  const [isOnHeadphones, setIsOnHeadphones] = useState<boolean | null>(null);
  useEffect(() => openAudioSession(setIsOnHeadphones), []);
  return isOnHeadphones;
}
