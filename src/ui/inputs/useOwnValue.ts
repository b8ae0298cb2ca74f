import {useEffect, useState} from 'react';

/**
 * What the learner has just entered, until the owner has answered. On an iPhone a window hears of its owner's
 * answer one drawing later, and the system's fields would be given their old value in between.
 */
export function useOwnValue<Value>(value: Value, onChange?: (value: Value) => unknown) {
  const [entered, setEntered] = useState<{value: Value}>();
  useEffect(() => {
    if (entered) setEntered(undefined);
  }, [entered]);
  const change = (next: Value) => {
    setEntered({value: next});
    onChange?.(next);
  };
  return [entered ? entered.value : value, change] as const;
}
