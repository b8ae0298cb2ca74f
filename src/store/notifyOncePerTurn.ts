import type {StoreEnhancer} from '@reduxjs/toolkit';

/**
 * Calls subscribers once after a burst of dispatches instead of once for each. A text field bound to the store would
 * lose its caret through this, so such fields keep their text in the component.
 */
export const notifyOncePerTurn: StoreEnhancer = createStore => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  // Wrapped, so that a function that subscribes twice is called twice.
  const subscriptions = new Set<{listener: () => void}>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const notify = () => {
    for (const subscription of [...subscriptions]) {
      if (subscriptions.has(subscription)) {
        subscription.listener();
      }
    }
  };
  store.subscribe(() => {
    clearTimeout(timer);
    timer = setTimeout(notify, 0);
  });
  return {
    ...store,
    subscribe(listener) {
      const subscription = {listener};
      subscriptions.add(subscription);
      return () => {
        subscriptions.delete(subscription);
      };
    },
  };
};
