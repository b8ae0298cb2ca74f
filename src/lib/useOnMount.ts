import {type EffectCallback, useEffect, useEffectEvent} from 'react';

/** An effect that runs once, when the component is first shown, whatever it reads. */
export function useOnMount(effect: EffectCallback): void {
  const run = useEffectEvent(effect);
  useEffect(() => run(), []);
}
