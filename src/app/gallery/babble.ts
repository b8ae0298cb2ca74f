import type {VoiceTrack} from '@/platform/live-room/types';

/** A voice that says nothing: a hum through a filter that wanders, with pauses. */
export function babble(): VoiceTrack {
  const context = new AudioContext();
  const voice = new OscillatorNode(context, {type: 'sawtooth', frequency: 210});
  const mouth = new BiquadFilterNode(context, {type: 'bandpass', Q: 1.5});
  const loudness = new GainNode(context, {gain: 0});
  const speaker = new MediaStreamAudioDestinationNode(context);
  voice.connect(mouth).connect(loudness).connect(speaker);
  voice.start();
  const vowels = [500, 2400, 900, 3600, 700, 1600, 5200];
  let syllable = 0;
  setInterval(() => {
    syllable++;
    const isPause = syllable % 9 === 0;
    mouth.frequency.setTargetAtTime(vowels[syllable % 7] ?? 900, context.currentTime, 0.02);
    loudness.gain.setTargetAtTime(isPause ? 0 : 0.6, context.currentTime, 0.03);
    loudness.gain.setTargetAtTime(0.15, context.currentTime + 0.1, 0.03);
  }, 160);
  return {mediaStreamTrack: speaker.stream.getAudioTracks()[0]} as unknown as VoiceTrack;
}
