import {
  AndroidAudioTypePresets,
  type AppleAudioConfiguration,
  AudioSession,
  setupIOSAudioManagement,
} from '@livekit/react-native';

/** Without the profile for calls, in which Bluetooth headphones sound like a telephone. */
const APPLE_HEADPHONES: AppleAudioConfiguration = {
  audioCategory: 'playAndRecord',
  audioCategoryOptions: ['allowBluetoothA2DP', 'mixWithOthers'],
  audioMode: 'default',
};

/** On headphones the room sounds like media, else like a call. */
export async function startAudioSession(isOnHeadphones: boolean): Promise<void> {
  if (isOnHeadphones) {
    setupIOSAudioManagement(true, {recording: APPLE_HEADPHONES, playout: APPLE_HEADPHONES});
  } else {
    setupIOSAudioManagement(true);
  }
  const {communication, media} = AndroidAudioTypePresets;
  await AudioSession.configureAudio({
    android: {audioTypeOptions: isOnHeadphones ? media : communication},
  });
  await AudioSession.startAudioSession();
}

export const stopAudioSession = (): Promise<void> => AudioSession.stopAudioSession();
