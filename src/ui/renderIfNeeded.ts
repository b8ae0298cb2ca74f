import type {ReactNode} from 'react';

/** The element when the condition holds, else nothing. */
export function renderIfNeeded(condition: unknown, element: ReactNode): ReactNode {
  return condition ? element : null;
}
