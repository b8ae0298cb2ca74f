import {useEffect, useEffectEvent, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';

/**
 * Code for a part of a screen that few learners see: fetched when it is first needed, undefined
 * until it is there. After a failed download the next need tries again.
 */
export function useLoadedWhen<Code>(
  isNeeded: boolean,
  load: () => Promise<Code>,
): Code | undefined {
  const [loaded, setLoaded] = useState<{code: Code}>();
  const fetchCode = useEffectEvent(() => {
    if (!loaded) load().then(code => setLoaded({code}), BugTracker.notify);
  });
  useEffect(() => {
    if (isNeeded) fetchCode();
  }, [isNeeded]);
  return loaded?.code;
}
