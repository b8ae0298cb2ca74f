import {BugTracker} from '@/backend/errors/bugTracker';
import {
  followHeadphones,
  startAudioSession,
  stopAudioSession,
} from '@/platform/live-room/audioSession';
import {
  type AudioOutputKind,
  addAudioRouteListener,
  getAudioOutputs,
} from '@/platform/media/audioRoute';
import {PLATFORM} from '@/platform/platformConstant';
import {isHeadphoneRoute} from './headphoneRoute';
import {createKeepAwakeHiss} from './keepAwakeHiss';
import {toError} from './toError';

// The phone has one session: who comes next waits until those before have let go of it.
let lastStop: Promise<unknown> = Promise.resolve();

/**
 * Readies the phone's sound for a talk. Calls back with whether the learner is on headphones, first
 * when the session has started (or has failed to), then whenever that changes. Gives its end.
 */
export function openAudioSession(publish: (isOnHeadphones: boolean) => void): () => void {
  let isOpen = true;
  let hasStarted = false;
  let isOnHeadphones = false;
  let isSetUpForHeadphones = false;
  /** For which the phone's sound is set up now. */
  let routedTo = false;
  let hasReadOutputs = false;
  let routeChanges = 0;
  let hiss: ReturnType<typeof createKeepAwakeHiss> | undefined;

  function stopHiss() {
    hiss?.stop();
    hiss = undefined;
  }

  function publishRoute() {
    if (!isOpen || !hasStarted) return;
    // A session that began on the loudspeaker stays one for calls.
    const value = isSetUpForHeadphones && isOnHeadphones;
    publish(value);
    if (value !== routedTo) {
      routedTo = value;
      followHeadphones(value).catch(error =>
        BugTracker.notify(toError(error, 'Audio session failed to follow the headphones')),
      );
    }
    if (!value) {
      stopHiss();
    } else if (!hiss) {
      hiss = createKeepAwakeHiss();
      void hiss.start();
    }
  }

  const unsubscribe = addAudioRouteListener((outputs, reason) => {
    routeChanges++;
    isOnHeadphones = hasReadOutputs
      ? isHeadphoneRoute(PLATFORM, outputs, reason, isOnHeadphones)
      : isHeadphoneRoute(PLATFORM, outputs, 'start', false);
    publishRoute();
  });

  async function start() {
    const changesBefore = routeChanges;
    const outputs = await getAudioOutputs().catch((): AudioOutputKind[] => []);
    hasReadOutputs = true;
    if (!isOpen) return;
    if (routeChanges === changesBefore) {
      isOnHeadphones = isHeadphoneRoute(PLATFORM, outputs, 'start', false);
    }
    await lastStop;
    if (!isOpen) return;
    isSetUpForHeadphones = isOnHeadphones;
    routedTo = isSetUpForHeadphones;
    await startAudioSession(isSetUpForHeadphones);
    hasStarted = true;
    publishRoute();
  }

  const started = start().catch(error => {
    BugTracker.notify(toError(error, 'Audio session failed to start'));
    if (isOpen) publish(false);
  });

  return () => {
    isOpen = false;
    unsubscribe();
    stopHiss();
    // Stopped before it has started, the session would stay.
    lastStop = Promise.all([lastStop, started])
      .then(stopAudioSession)
      .catch(error => BugTracker.notify(toError(error, 'Audio session failed to stop')));
  };
}
