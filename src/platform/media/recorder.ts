import {AudioModule, RecordingPresets} from 'expo-audio';
import {move} from '../storage/files';
import {allowRecording} from './recordingMode';

/** Records the microphone until the returned function is called, which writes the file. */
export async function startRecording(path: string): Promise<() => Promise<void>> {
  const endRecording = await allowRecording();
  const recorder = new AudioModule.AudioRecorder(RecordingPresets.HIGH_QUALITY);
  // Only this call picks the platform's own format and encoder out of the preset.
  try {
    await recorder.prepareToRecordAsync(RecordingPresets.HIGH_QUALITY);
    recorder.record();
  } catch (error) {
    recorder.release();
    endRecording();
    throw error;
  }
  return async () => {
    await recorder.stop().finally(endRecording);
    const recorded = recorder.uri;
    recorder.release();
    if (!recorded) throw new Error('Nothing was recorded');
    await move(decodeURIComponent(recorded.replace(/^file:\/\//, '')), path);
  };
}
