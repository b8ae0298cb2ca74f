import {
  AndroidAudioTypePresets,
  type AppleAudioConfiguration,
  AudioDeviceModule,
  AudioEngineMuteMode,
  AudioSession,
  setupIOSAudioManagement,
} from '@livekit/react-native';
import {Platform} from 'react-native';
import {claimAudio, holdAudio} from '../media/audioTurn';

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

let letGo: (() => void) | undefined;

/** On headphones the room sounds like media, else like a call. */
export async function startAudioSession(isOnHeadphones: boolean): Promise<void> {
  // The same with and without the microphone, or the tutor's voice would change at each turn.
  const configuration = isOnHeadphones ? APPLE_HEADPHONES : APPLE_LOUDSPEAKER;
  setupIOSAudioManagement(true, {recording: configuration, playout: configuration});
  // A muted iPhone would go on listening, with its light on, to notice who speaks while muted.
  if (Platform.OS === 'ios') {
    await AudioDeviceModule.setMuteMode(AudioEngineMuteMode.RestartEngine).catch(() => {});
  }
  const {communication, media} = AndroidAudioTypePresets;
  await AudioSession.configureAudio({
    android: {audioTypeOptions: isOnHeadphones ? media : communication},
  });
  letGo ??= holdAudio();
  await AudioSession.startAudioSession();
}

export async function stopAudioSession(): Promise<void> {
  letGo?.();
  letGo = undefined;
  await AudioSession.stopAudioSession();
  // Or else an iPhone would go on playing everything as in a call.
  await claimAudio();
}
