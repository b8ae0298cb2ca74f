import type {RefCallback} from 'react';
import type {View} from 'react-native';

/**
 * Even where nothing may scroll, the browser takes a quick line for a fling, and spends the next tap
 * on stopping it.
 */
export const claimTouches: RefCallback<View> = view => {
  const element = view as unknown as HTMLElement | null;
  element?.addEventListener('touchmove', preventScroll, {passive: false});
};

const preventScroll = (event: Event) => event.preventDefault();
