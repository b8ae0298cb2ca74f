import {useEffect, useState} from 'react';
import {startSpan} from './performanceSpans';

/** Reports how long a view takes from its first render until it is shown. */
export function useShownSpan(name: string): void {
  const [end] = useState(() => startSpan(name));
  useEffect(end, [end]);
}
