import {
  AndroidAudioTypePresets,
  type AppleAudioConfiguration,
  AudioSession,
  setupIOSAudioManagement,
} from '@livekit/react-native';
import {claimAudio} from '../media/sound';

/** Without the profile for calls, in which Bluetooth headphones sound like a telephone. */
const APPLE_HEADPHONES: AppleAudioConfiguration = {
  audioCategory: 'playAndRecord',
  audioCategoryOptions: ['allowBluetoothA2DP', 'mixWithOthers'],
  audioMode: 'default',
};

const APPLE_LOUDSPEAKER: AppleAudioConfiguration = {
  audioCategory: 'playAndRecord',
  audioCategoryOptions: [
    'mixWithOthers',
    'allowBluetooth',
    'allowBluetoothA2DP',
    'allowAirPlay',
    'defaultToSpeaker',
  ],
  audioMode: 'videoChat',
};

/** On headphones the room sounds like media, else like a call. */
export async function startAudioSession(isOnHeadphones: boolean): Promise<void> {
  // The same with and without the microphone, or the tutor's voice would change at each turn.
  const configuration = isOnHeadphones ? APPLE_HEADPHONES : APPLE_LOUDSPEAKER;
  setupIOSAudioManagement(true, {recording: configuration, playout: configuration});
  const {communication, media} = AndroidAudioTypePresets;
  await AudioSession.configureAudio({
    android: {audioTypeOptions: isOnHeadphones ? media : communication},
  });
  await AudioSession.startAudioSession();
}

export async function stopAudioSession(): Promise<void> {
  await AudioSession.stopAudioSession();
  // Or else an iPhone would go on playing everything as in a call.
  await claimAudio();
}
