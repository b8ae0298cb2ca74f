import type {PermissionStatus} from '@/platform/system/permissions';

export type MicrophoneState = {isRecording: boolean; isMicStarting: boolean};

/**
 * Turns the microphone on and off. A start takes its time, and the microphone can be ended or
 * started anew before it is done: then its late result must not leave the microphone on.
 */
export function createMicrophoneControl({
  checkPermission,
  setEnabled,
  onChange,
  onPermissionMissing,
  onError,
}: {
  checkPermission: () => Promise<PermissionStatus>;
  setEnabled: (isEnabled: boolean) => Promise<void>;
  onChange: (state: MicrophoneState) => void;
  onPermissionMissing: () => void;
  onError: (error: unknown, isEnabling: boolean) => void;
}) {
  let attempts = 0;
  let isStarting = false;
  let isOn = false;
  let isOffAfterFailure = false;

  const turnOff = () => setEnabled(false).catch(error => onError(error, false));

  function finish(attempt: number, isSuccess: boolean) {
    if (attempt !== attempts) return;
    isStarting = false;
    isOn = isSuccess;
    if (!isSuccess && isOffAfterFailure) void turnOff();
    isOffAfterFailure = false;
    onChange({isRecording: isSuccess, isMicStarting: false});
  }

  return {
    async start() {
      if (isStarting) return;
      isStarting = true;
      const attempt = ++attempts;
      onChange({isRecording: isOn, isMicStarting: true});

      const permission = await checkPermission();
      if (attempt !== attempts) return;
      if (permission !== 'granted') {
        finish(attempt, false);
        onPermissionMissing();
        return;
      }
      try {
        await setEnabled(true);
        if (attempt !== attempts) {
          // A newer start wants it on, and turns it off only if it fails itself.
          if (isStarting) isOffAfterFailure = true;
          else if (!isOn) void turnOff();
        }
        finish(attempt, true);
      } catch (error) {
        finish(attempt, false);
        onError(error, true);
      }
    },
    end() {
      attempts++;
      isStarting = isOn = isOffAfterFailure = false;
      onChange({isRecording: false, isMicStarting: false});
      void turnOff();
    },
  };
}
