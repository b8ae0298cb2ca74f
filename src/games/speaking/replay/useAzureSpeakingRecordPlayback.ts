import {useEffect, useRef, useState} from 'react';
import type {LoadedSound} from '@/platform/media/sound';
import {loadAudioRecording} from './ownTake';

/** Some players never tell that a sound has ended. */
const PLAYBACK_TIMEOUT_GRACE_MS = 1000;

/** Plays what the learner has said. */
export function useAzureSpeakingRecordPlayback(onPlaybackFailed: () => void) {
  const [isAudioRecordPlaying, setIsPlaying] = useState(false);
  const playing = useRef<LoadedSound | undefined>(undefined);
  const timeout = useRef<ReturnType<typeof setTimeout>>(undefined);

  function stopPlayRecord() {
    clearTimeout(timeout.current);
    playing.current?.release();
    playing.current = undefined;
    setIsPlaying(false);
  }
  async function startPlayRecord() {
    stopPlayRecord();
    const sound = await loadAudioRecording();
    if (!sound) {
      onPlaybackFailed();
      return;
    }
    playing.current = sound;
    setIsPlaying(true);
    timeout.current = setTimeout(stopPlayRecord, sound.duration * 1000 + PLAYBACK_TIMEOUT_GRACE_MS);
    if (await sound.play()) stopPlayRecord();
  }
  useEffect(
    () => () => {
      clearTimeout(timeout.current);
      playing.current?.release();
    },
    [],
  );
  return {isAudioRecordPlaying, startPlayRecord, stopPlayRecord};
}
