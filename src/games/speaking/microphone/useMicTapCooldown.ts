import {useState} from 'react';
import {useTimers} from '../../useTimers';

const MIC_TAP_COOLDOWN_MS = 1000;

/** Drops taps that follow too soon: a double tap would start a take and end it at once. */
export function useMicTapCooldown(cooldown = MIC_TAP_COOLDOWN_MS) {
  const later = useTimers();
  const [isCoolingDown, setIsCoolingDown] = useState(false);
  return {
    isCoolingDown,
    runIfNotCoolingDown(action: () => void) {
      if (isCoolingDown) return;
      setIsCoolingDown(true);
      later(() => setIsCoolingDown(false), cooldown);
      action();
    },
  };
}
