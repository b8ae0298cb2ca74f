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
    // At once, so that another press stops it while it still loads.
    setIsPlaying(true);
    if (await playAudioRecording()) return;
    stopPlayRecord();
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
