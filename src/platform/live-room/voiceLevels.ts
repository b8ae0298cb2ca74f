import {useMultibandTrackVolume, useTrackVolume} from '@livekit/react-native';
import {useEffect, useEffectEvent} from 'react';
import type {BandOptions, VoiceLevels, VoiceTrack} from './types';

/** Measures a voice as it is played. */
export function useVoiceLevels(
  track: VoiceTrack | undefined,
  options: BandOptions,
  received: (levels: VoiceLevels) => void,
): void {
  const bands = useMultibandTrackVolume(track, options);
  const volume = useTrackVolume(track);
  const hear = useEffectEvent(() => {
    if (track) received({bands, volume});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each measurement of the bands
  useEffect(() => hear(), [bands]);
}
