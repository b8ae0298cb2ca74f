import {setAudioModeAsync} from 'expo-audio';
import {claimAudio} from './sound';

let recordings = 0;

/** An iPhone records only while its sound is set up for that; the returned function ends it. */
export async function allowRecording(): Promise<() => void> {
  recordings++;
  const end = () => {
    recordings--;
    // Playing alone sounds better. Setting it would also stop another recording.
    if (recordings === 0) void claimAudio();
  };
  try {
    await setAudioModeAsync({
      allowsRecording: true,
      interruptionMode: 'doNotMix',
      playsInSilentMode: true,
    });
  } catch (error) {
    end();
    throw error;
  }
  return end;
}
