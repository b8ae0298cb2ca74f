import {sendToSink} from './eventSink';

/** Crash reports, with the local cloud as their end. */
export const crashlytics = {
  get: () => crashlytics,
  recordError(error: Error, jsErrorName?: string) {
    const {name, message, stack} = error;
    void sendToSink({
      service: 'crashlytics',
      name: jsErrorName ?? name,
      params: {message, stack},
    });
  },
};

export type CrashlyticsService = Omit<typeof crashlytics, 'get'> & {get(): unknown};
