import type {BandOptions, VoiceLevels, VoiceTrack} from './types';

export function useVoiceLevels(
  _track: VoiceTrack | undefined,
  _options: BandOptions,
  _received: (levels: VoiceLevels) => void,
): void {}
