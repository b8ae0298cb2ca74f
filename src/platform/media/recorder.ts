import {AudioModule, RecordingPresets} from 'expo-audio';
import {move} from '../storage/files';

/** Records the microphone until the returned function is called, which writes the file. */
export async function startRecording(path: string): Promise<() => Promise<void>> {
  const recorder = new AudioModule.AudioRecorder(RecordingPresets.HIGH_QUALITY);
  // Only this call picks the platform's own format and encoder out of the preset.
  await recorder.prepareToRecordAsync(RecordingPresets.HIGH_QUALITY);
  recorder.record();
  return async () => {
    await recorder.stop();
    const recorded = recorder.uri;
    recorder.release();
    if (!recorded) throw new Error('Nothing was recorded');
    await move(decodeURIComponent(recorded.replace(/^file:\/\//, '')), path);
  };
}
