import {sendToSink} from '@/backend/firebase/eventSink';
import {settings} from '@/platform/settings';
import type {AmplitudeSdk, UserPropertyChanges} from './amplitudeInterface';
import {loadAmplitude} from './amplitudeSdk';

/** What the app asks of the product-analytics service. */
interface ProductAnalytics {
  /** Called at every return of the internet. */
  start(): Promise<void>;
  track(eventName: string, properties: Readonly<Record<string, unknown>>): void;
  identify(changes: UserPropertyChanges): void;
  setUserId(userId: string): void;
  /** Forgets the user and goes on as a new, anonymous one. */
  reset(): void;
}

/** The library is loaded at the first start, that is, with internet; calls before wait for it. */
function createAmplitude(apiKey: string): ProductAnalytics {
  let sdk: AmplitudeSdk | undefined;
  let starting: Promise<void> | undefined;
  const waiting: ((sdk: AmplitudeSdk) => void)[] = [];
  const call = (use: (sdk: AmplitudeSdk) => void) => {
    if (sdk) use(sdk);
    else waiting.push(use);
  };
  const startOnce = async () => {
    if (!sdk) {
      const loaded = await loadAmplitude();
      await loaded.init(apiKey);
      sdk = loaded;
      for (const use of waiting.splice(0)) use(loaded);
    }
    await sdk.startSessionReplay();
  };
  return {
    start() {
      // A second start of the library would send its unsent events twice.
      starting ??= startOnce().catch(error => {
        starting = undefined;
        throw error;
      });
      return starting;
    },
    track: (eventName, properties) => call(sdk => sdk.track(eventName, {...properties})),
    identify: changes => call(sdk => sdk.identify(changes)),
    setUserId: userId => call(sdk => sdk.setUserId(userId)),
    reset: () => call(sdk => sdk.reset()),
  };
}

/** Without a key, what the service would get can be looked at in the local sink. */
function createSink(): ProductAnalytics {
  const send = (name: string, params?: Record<string, unknown>) =>
    void sendToSink({service: 'amplitude', name, params});
  return {
    start: async () => {},
    track: (eventName, properties) => send(eventName, properties),
    identify: changes => send('$identify', {...changes}),
    setUserId: userId => send('$user', {userId}),
    reset: () => send('$reset'),
  };
}

export const productAnalytics: ProductAnalytics = settings.amplitudeApiKey
  ? createAmplitude(settings.amplitudeApiKey)
  : createSink();
