import {useRef, useState} from 'react';

/**
 * State that can be read and changed several times within one tap, each change building on the one
 * before. What the screen shows is the returned value.
 */
export function useLatestState<State>(initial: () => State) {
  const [shown, setShown] = useState(initial);
  const latest = useRef(shown);
  const read = () => latest.current;
  const update = (change: (state: State) => State) => {
    latest.current = change(latest.current);
    setShown(latest.current);
  };
  return {shown, read, update};
}
