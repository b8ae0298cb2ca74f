import {
  AndroidAudioTypePresets,
  type AppleAudioConfiguration,
  AudioDeviceModule,
  AudioEngineMuteMode,
  AudioSession,
  type AudioTrackState,
  getDefaultAppleAudioConfigurationForMode,
  setupIOSAudioManagement,
} from '@livekit/react-native';
import {Platform} from 'react-native';
import {claimAudio, holdAudio} from '../media/audioTurn';

/** On headphones the room sounds like media, else like a call. */
export const getAITutorAndroidAudioConfiguration = (isOnHeadphones: boolean) => ({
  android: {
    audioTypeOptions: isOnHeadphones
      ? AndroidAudioTypePresets.media
      : AndroidAudioTypePresets.communication,
  },
});

/** The same with and without the microphone, or the tutor's voice would change at each turn. */
export function getAITutorAppleAudioConfiguration(
  _tracks: AudioTrackState,
  prefersSpeaker: boolean,
  isOnHeadphones = false,
): AppleAudioConfiguration {
  if (!isOnHeadphones) {
    return getDefaultAppleAudioConfigurationForMode('localAndRemote', prefersSpeaker);
  }
  // Without the profile for calls, in which Bluetooth headphones sound like a telephone.
  return {
    audioCategory: 'playAndRecord',
    audioCategoryOptions: ['allowBluetoothA2DP', 'mixWithOthers'],
    audioMode: 'default',
  };
}

let letGo: (() => void) | undefined;

export async function startAudioSession(isOnHeadphones: boolean): Promise<void> {
  // A muted iPhone would go on listening, with its light on, to notice who speaks while muted.
  if (Platform.OS === 'ios') {
    await AudioDeviceModule.setMuteMode(AudioEngineMuteMode.RestartEngine).catch(() => {});
  }
  await AudioSession.configureAudio(getAITutorAndroidAudioConfiguration(isOnHeadphones));
  letGo ??= holdAudio();
  // The library would set an iPhone up just for the tutor's first words, which can silence her.
  await followHeadphones(isOnHeadphones).catch(() => {});
  await AudioSession.startAudioSession();
}

/** Headphones were pulled out, or put in again. Without this an iPhone would go on in its earpiece. */
export async function followHeadphones(isOnHeadphones: boolean): Promise<void> {
  const always = getAITutorAppleAudioConfiguration('localAndRemote', true, isOnHeadphones);
  setupIOSAudioManagement(true, {recording: always, playout: always});
  await AudioSession.setAppleAudioConfiguration(always);
}

export async function stopAudioSession(): Promise<void> {
  letGo?.();
  letGo = undefined;
  await AudioSession.stopAudioSession();
  // Or else an iPhone would go on playing everything as in a call.
  await claimAudio();
}
