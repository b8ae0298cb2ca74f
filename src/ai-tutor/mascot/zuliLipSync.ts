import {mergeZuliSpeech, visemeAt, ZULI_VISEME_OFF, type ZuliSpeech} from './zuliSpeech';

/** How far the beak runs ahead of the clock, in ms. */
export const ZULI_VISEME_LEAD_MS = 0;
const TICK_MS = 16;
/** A speech belongs to the turn when it came this long before its start, or this soon after it. */
const EARLY_MS = 1500;
const LATE_MS = 500;
/** The sound is heard a little later than the turn starts. */
const ALIGNMENT_MS = 400;

/**
 * Moves the beak: by the shapes that the tutor sends with its speech, else by those found in the sound.
 * Works beside the screen, which never draws anew for a shape.
 */
export function createZuliLipSync(show: (viseme: number) => void) {
  let latest: ZuliSpeech | undefined;
  let latestArrivedAt = 0;
  // A speech is played once, whatever turns follow.
  let adoptedId: string | undefined;
  let playing: ZuliSpeech | undefined;
  let finishedAt: number | undefined;
  let isSpeaking = false;
  let clockOrigin = 0;
  let alignAfter = 0;
  let isAligned = false;
  let soundViseme = ZULI_VISEME_OFF;
  let shown: number | undefined;
  let ticker: ReturnType<typeof setInterval> | undefined;

  const isPlaying = () => playing !== undefined && finishedAt === undefined;

  const showOnce = (viseme: number) => {
    if (viseme === shown) return;
    shown = viseme;
    show(viseme);
  };
  const stopTicker = () => {
    clearInterval(ticker);
    ticker = undefined;
  };
  const tick = () => {
    if (latest?.speechId === playing?.speechId) playing = latest;
    const track = playing?.track ?? [];
    const now = Date.now();
    const time = now - clockOrigin + ZULI_VISEME_LEAD_MS;
    // The last entry only says when the speech ends.
    if (time < (track.at(-1)?.[0] ?? 0)) {
      showOnce(visemeAt(track, time));
    } else {
      stopTicker();
      finishedAt = now;
      showOnce(soundViseme);
    }
  };
  const startTicker = () => {
    if (ticker !== undefined) return;
    ticker = setInterval(tick, TICK_MS);
    tick();
  };
  const adopt = () => {
    if (!latest || latest.speechId === adoptedId) return;
    if (playing) {
      if (finishedAt === undefined || latestArrivedAt <= finishedAt) return;
      clockOrigin = latestArrivedAt;
      alignAfter = latestArrivedAt;
      isAligned = false;
    } else if (clockOrigin - latestArrivedAt > EARLY_MS || Date.now() - clockOrigin > LATE_MS) {
      return;
    }
    adoptedId = latest.speechId;
    playing = latest;
    finishedAt = undefined;
    startTicker();
  };

  return {
    /** Shapes arrived. */
    receive(chunk: ZuliSpeech) {
      latest = mergeZuliSpeech(latest, chunk);
      latestArrivedAt = Date.now();
      if (!isSpeaking) return;
      if (playing?.speechId === chunk.speechId) {
        finishedAt = undefined;
        startTicker();
      } else adopt();
    },
    setSpeaking(flag: boolean) {
      if (flag === isSpeaking) {
        if (isPlaying()) startTicker();
        return;
      }
      isSpeaking = flag;
      stopTicker();
      playing = undefined;
      finishedAt = undefined;
      if (!flag) {
        showOnce(ZULI_VISEME_OFF);
        return;
      }
      clockOrigin = Date.now();
      alignAfter = 0;
      isAligned = false;
      adopt();
      if (!isPlaying()) showOnce(soundViseme);
    },
    /** The voice is heard since then; the clock follows it once in a turn. */
    alignTo(onset: number) {
      if (!isSpeaking || isAligned || onset < alignAfter) return;
      isAligned = true;
      if (onset - clockOrigin <= ALIGNMENT_MS) clockOrigin = onset;
    },
    /** What the sound alone would show. */
    showSound(viseme: number) {
      soundViseme = viseme;
      if (!isPlaying()) showOnce(viseme);
    },
    dispose: stopTicker,
  };
}
