import {isDeepEqual} from '@/lib/isDeepEqual';

/** Stores computed values, but keeps an old one that says the same, so that nothing is drawn or saved again for it. */
export function assignChanged<State extends object>(state: State, values: Partial<State>): void {
  for (const field of Object.keys(values) as (keyof State)[]) {
    if (!isDeepEqual(state[field], values[field])) {
      Object.assign(state, {[field]: values[field]});
    }
  }
}
