import {useEffect, useRef, useState} from 'react';
import {
  addAudioRecordingPlaybackEndListener,
  playAudioRecording,
  removeAudioRecordingPlaybackEndListener,
  stopAudioRecordingPlayback,
} from './ownTake';

/** Plays what the learner has said. */
export function useAzureSpeakingRecordPlayback(onPlaybackFailed: () => void) {
  const [isAudioRecordPlaying, setIsPlaying] = useState(false);
  const onEnd = useRef(() => {});

  function stopPlayRecord() {
    removeAudioRecordingPlaybackEndListener(onEnd.current);
    setIsPlaying(false);
    void stopAudioRecordingPlayback();
  }
  async function startPlayRecord() {
    onEnd.current = stopPlayRecord;
    addAudioRecordingPlaybackEndListener(stopPlayRecord);
    const hasStarted = await playAudioRecording();
    setIsPlaying(hasStarted);
    if (hasStarted) return;
    removeAudioRecordingPlaybackEndListener(onEnd.current);
    onPlaybackFailed();
  }
  useEffect(
    () => () => {
      removeAudioRecordingPlaybackEndListener(onEnd.current);
      void stopAudioRecordingPlayback();
    },
    [],
  );
  return {isAudioRecordPlaying, startPlayRecord, stopPlayRecord};
}
