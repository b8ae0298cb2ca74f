import {useEffect, useState} from 'react';
import {startSpan} from '@/backend/performanceSpans';

/** Reports how long a game takes from its first render until it is shown. */
export function useRenderSpan(view: string): void {
  const [end] = useState(() => startSpan(`Render-${view}`));
  useEffect(end, [end]);
}
