import {type AmplitudeSdk, fillIdentify} from './amplitudeInterface';

/** Only sessions are noticed by the library itself; everything else the app reports. */
const AUTOCAPTURE = {
  attribution: false,
  fileDownloads: false,
  formInteractions: false,
  pageViews: false,
  sessions: true,
};

/** Loaded only when a key is set: most builds never need the library. */
export async function loadAmplitude(): Promise<AmplitudeSdk> {
  const [{add, Identify, identify, init, reset, setUserId, track}, {sessionReplayPlugin}] =
    await Promise.all([
      import('@amplitude/analytics-browser'),
      import('@amplitude/plugin-session-replay-browser'),
    ]);
  return {
    init: apiKey =>
      init(apiKey, undefined, {identityStorage: 'localStorage', autocapture: AUTOCAPTURE}).promise,
    startSessionReplay: () => add(sessionReplayPlugin({sampleRate: 1})).promise,
    track,
    identify: changes => identify(fillIdentify(new Identify(), changes)),
    setUserId,
    reset,
  };
}
