/*
 * Joins two sources of beak shapes into one shared value: the packets that come through the room,
 * and the sound of the track. Both end in the player, which decides what is shown; the sound
 * finder hands it shapes and the moment the voice begins. Packets are taken in outside a turn too,
 * since a speech may arrive shortly before its turn.
 */
import {useEffect, useState} from 'react';
import {type SharedValue, useSharedValue} from 'react-native-reanimated';
import type {ZuliState} from '@/ai-tutor/room/practice-session/practiceTypes';
import {useRoomData} from '@/platform/live-room/LiveRoomProvider';
import type {VoiceTrack} from '@/platform/live-room/types';
import {useVoiceLevels} from '@/platform/live-room/voiceLevels';
import {createSoundVisemes, VOICE_BANDS} from './soundViseme';
import {createZuliLipSync} from './zuliLipSync';
import {parseZuliVisemes, ZULI_VISEME_OFF} from './zuliSpeech';

/** Moves the beak with the tutor's voice. What it returns changes without drawing anything anew. */
export function useZuliLipSync(
  audioTrack: VoiceTrack | undefined,
  state: ZuliState,
): SharedValue<number> {
  const viseme = useSharedValue(ZULI_VISEME_OFF);
  // Made once per mount, as both keep their memory in closures that a new render must not lose.
  const [{player, sound}] = useState(() => {
    const player = createZuliLipSync(shown => viseme.set(shown));
    const sound = createSoundVisemes({onViseme: player.showSound, onSoundOnset: player.alignTo});
    return {player, sound};
  });
  const isSpeaking = state === 'speaking';
  // Without its sound, the last shape would stay.
  const isHeard = isSpeaking && audioTrack !== undefined;

  useRoomData((payload, topic) => {
    const speech = topic === 'Session' ? parseZuliVisemes(payload) : undefined;
    if (speech) player.receive(speech);
  });
  useVoiceLevels(isSpeaking ? audioTrack : undefined, VOICE_BANDS, ({bands, volume}) =>
    sound.hear(bands, volume),
  );
  useEffect(() => {
    player.setSpeaking(isSpeaking);
  }, [isSpeaking, player]);
  useEffect(() => {
    sound.setSpeaking(isHeard);
  }, [isHeard, sound]);
  useEffect(() => player.dispose, [player]);
  return viseme;
}
