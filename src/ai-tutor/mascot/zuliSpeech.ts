import {z} from 'zod';

/** Zuli is not speaking. */
export const ZULI_VISEME_OFF = 0;
/** The beak rests between words. */
export const ZULI_VISEME_REST = 12;

const zuliVisemePacket = z.object({
  type: z.literal('visemes'),
  speech_id: z.string().min(1),
  track: z.array(z.tuple([z.number().min(0), z.int().min(1).max(ZULI_VISEME_REST)])).min(1),
});

/** What the tutor sends with her voice. */
export type ZuliVisemePacket = z.infer<typeof zuliVisemePacket>;

/** Which shape the beak takes when, in ms from the start of the sound. */
type VisemeTrack = readonly (readonly [time: number, viseme: number])[];
/** One utterance of the tutor. It arrives in one packet or several. */
export type ZuliSpeech = {speechId: string; track: VisemeTrack};

export function parseZuliVisemes(payload: Uint8Array): ZuliSpeech | undefined {
  try {
    const {speech_id, track} = zuliVisemePacket.parse(
      JSON.parse(new TextDecoder().decode(payload)),
    );
    return {speechId: speech_id, track};
  } catch {
    // The sound itself moves the beak then.
  }
}

export function mergeZuliSpeech(previous: ZuliSpeech | undefined, chunk: ZuliSpeech): ZuliSpeech {
  if (previous?.speechId !== chunk.speechId) return chunk;
  const track = [...previous.track, ...chunk.track].sort(([a], [b]) => a - b);
  return {speechId: chunk.speechId, track};
}

export const visemeAt = (track: VisemeTrack, time: number): number =>
  track.findLast(([start]) => start <= time)?.[1] ?? ZULI_VISEME_REST;
