import {type AmplitudeSdk, fillIdentify} from './amplitudeInterface';

/** Loaded only when a key is set: most builds never need the library. */
export async function loadAmplitude(): Promise<AmplitudeSdk> {
  const [{add, Identify, identify, init, reset, setUserId, track}, {SessionReplayPlugin}] =
    await Promise.all([
      import('@amplitude/analytics-react-native'),
      import('@amplitude/plugin-session-replay-react-native'),
    ]);
  return {
    init: apiKey =>
      init(apiKey, undefined, {disableCookies: true, trackingSessionEvents: true}).promise,
    startSessionReplay: () =>
      add(new SessionReplayPlugin({enableRemoteConfig: true, sampleRate: 1})).promise,
    track,
    identify: changes => identify(fillIdentify(new Identify(), changes)),
    setUserId,
    reset,
  };
}
