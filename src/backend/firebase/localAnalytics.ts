import {sendToSink} from './eventSink';

let isEnabled = true;
let userId: string | null = null;

const send = async (kind: string, record: Record<string, unknown>) => {
  if (isEnabled) await sendToSink({service: 'firebase', kind, userId, ...record});
};

/** Firebase Analytics as far as the app uses it, with the local cloud as its end. */
export const analytics = {
  get: () => analytics,
  logEvent: (
    name: string,
    properties: Record<string, unknown> = {},
    _options?: {global: boolean},
  ) => send('event', {name, properties}),
  async setCollectionEnabled(enabled: boolean) {
    isEnabled = enabled;
  },
  async setUserId(id: string | null) {
    userId = id;
  },
  setUserProperties: (properties: Record<string, string | null>, _options?: {global: boolean}) =>
    send('userProperties', {properties}),
};

export type AnalyticsService = Omit<typeof analytics, 'get'> & {get(): unknown};
