/**
 * The attribution client is started once in the life of the process, however often its component is
 * mounted, and never before somebody listens for deep links: a link of the first start would be lost.
 */
let hasSucceeded = false;
let isInFlight = false;
let isListenerAttached = false;
let heldInit: Init | null = null;

type Init = (outcome: {markSuccess: () => void; markFailure: () => void}) => void;

const markSuccess = () => {
  isInFlight = false;
  hasSucceeded = true;
};
const markFailure = () => {
  isInFlight = false;
};

function run(init: Init): void {
  try {
    init({markSuccess, markFailure});
  } catch (error) {
    markFailure();
    throw error;
  }
}

/** Starts the client unless that was done, or keeps the start until the listener is attached. */
export function invokeAppsFlyerInitSdkOnce(init: Init): void {
  if (hasSucceeded || isInFlight) return;
  isInFlight = true;
  if (isListenerAttached) run(init);
  else heldInit = init;
}

export function markUdlListenerAttached(): void {
  if (isListenerAttached) return;
  isListenerAttached = true;
  const init = heldInit;
  heldInit = null;
  if (init) run(init);
}

export function isAppsFlyerNativeInitInFlight(): boolean {
  return isInFlight && !hasSucceeded;
}

/** Lets a later mount try again after a start that never answered. */
export function releaseAppsFlyerNativeInitInFlight(): void {
  if (hasSucceeded) return;
  isInFlight = false;
  heldInit = null;
}
