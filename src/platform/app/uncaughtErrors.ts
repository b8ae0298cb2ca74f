type GlobalHandler = (error: unknown, isFatal?: boolean) => void;

declare const ErrorUtils: {
  getGlobalHandler(): GlobalHandler;
  setGlobalHandler(handler: GlobalHandler): void;
};

type RejectionTracker = {
  allRejections: boolean;
  onUnhandled(id: number, reason: unknown): void;
};

/** The phones' JavaScript engine has it; a test has not. */
declare const HermesInternal:
  | {enablePromiseRejectionTracker?(options: RejectionTracker): void}
  | undefined;

/** Tells of errors that nobody caught, before the platform deals with them. */
export function onUncaughtError(listener: (error: unknown) => void) {
  const platformHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    platformHandler(error, isFatal);
  });
  if (typeof HermesInternal === 'undefined') return;
  // React Native only follows promises while developing, and only to show their errors.
  HermesInternal.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled(_id, reason) {
      listener(reason);
      if (__DEV__) console.error('A promise failed and nobody noticed:', reason);
    },
  });
}
