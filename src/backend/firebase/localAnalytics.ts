import {sendToSink} from './eventSink';

let isEnabled = true;
let userId: string | null = null;

const send = async (name: string, params: Record<string, unknown>) => {
  if (isEnabled) await sendToSink({service: 'firebase', name, params, userId});
};

/** Firebase Analytics as far as the app uses it, with the local cloud as its end. */
export const analytics = {
  get: () => analytics,
  logEvent: (name: string, params: Record<string, unknown> = {}, _options?: {global: boolean}) =>
    send(name, params),
  async setCollectionEnabled(enabled: boolean) {
    isEnabled = enabled;
  },
  async setUserId(id: string | null) {
    userId = id;
  },
  setUserProperties: (properties: Record<string, string | null>, _options?: {global: boolean}) =>
    send('user_properties', properties),
};

export type AnalyticsService = Omit<typeof analytics, 'get'> & {get(): unknown};
