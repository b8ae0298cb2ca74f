import {sendToSink} from '@/backend/firebase/eventSink';
import {settings} from '@/platform/settings';
import type {AmplitudeSdk, UserPropertyChanges} from './amplitudeInterface';
import {loadAmplitude} from './amplitudeSdk';

/** What the app asks of the product-analytics service. */
export interface ProductAnalytics {
  /** May be called again: every return of the internet does. */
  start(): Promise<void>;
  track(eventName: string, properties: Readonly<Record<string, unknown>>): void;
  identify(changes: UserPropertyChanges): void;
  setUserId(userId: string): void;
  /** Forgets the user and goes on as a new, anonymous one. */
  reset(): void;
}

/** Calls wait until the library has been loaded and keep their order. */
function createAmplitude(apiKey: string): ProductAnalytics {
  const loading = loadAmplitude();
  let replay: Promise<void> | undefined;
  const call = (use: (sdk: AmplitudeSdk) => void) => {
    loading.then(use).catch(error => console.warn('Amplitude:', error));
  };
  return {
    async start() {
      const sdk = await loading;
      await sdk.init(apiKey);
      // A second recorder would send every session twice.
      replay ??= sdk.startSessionReplay();
      await replay;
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
