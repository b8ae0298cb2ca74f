/**
 * The windows of an iPhone stand in a pile: each is shown from within the one below it, and only the
 * top one can go. The system makes one move at a time and forgets what else is asked of it. So the
 * queue remembers which windows are wanted, and each waits for its turn.
 */
export type WindowQueue<Window> = {
  /** In the order in which they were asked for. */
  wanted: readonly Window[];
  /** What is on the screen, from the bottom. */
  pile: readonly Window[];
  /** What its top is doing. One that the system refused never came, and goes without a motion. */
  move?: 'coming' | 'going' | 'refused';
};

/** Its parent is the window whose content holds it. */
type Nested<Window> = {parent?: Window | null};

export function want<Window>(queue: WindowQueue<Window>, window: Window): WindowQueue<Window> {
  return {...queue, wanted: [...queue.wanted, window]};
}

export function unwant<Window>(queue: WindowQueue<Window>, window: Window): WindowQueue<Window> {
  return {...queue, wanted: queue.wanted.filter(other => other !== window)};
}

function isWanted<Window extends Nested<Window>>(
  queue: WindowQueue<Window>,
  window: Window,
): boolean {
  return queue.wanted.includes(window) && (!window.parent || isWanted(queue, window.parent));
}

/** Starts the next move, unless one is under way. */
export function takeTurn<Window extends Nested<Window>>(
  queue: WindowQueue<Window>,
): WindowQueue<Window> {
  const {wanted, pile, move} = queue;
  if (move) return queue;
  const top = pile.at(-1);
  if (top && !isWanted(queue, top)) return {...queue, move: 'going'};
  const next = wanted.find(
    window => !pile.includes(window) && (!window.parent || pile.includes(window.parent)),
  );
  return next ? {...queue, pile: [...pile, next], move: 'coming'} : queue;
}

export function endMove<Window>({wanted, pile, move}: WindowQueue<Window>): WindowQueue<Window> {
  const hasGone = move === 'going' || move === 'refused';
  return {wanted, pile: hasGone ? pile.slice(0, -1) : pile};
}

/** Whether it was closed below a window that stays, and so has to wait for that one. */
export function isCovered<Window extends Nested<Window>>(
  queue: WindowQueue<Window>,
  window: Window,
): boolean {
  const {wanted, pile} = queue;
  const isClosing = pile.includes(window) && !wanted.includes(window);
  return isClosing && pile.slice(pile.indexOf(window)).some(other => isWanted(queue, other));
}

export function getPhase<Window>({pile, move}: WindowQueue<Window>, window: Window) {
  if (!pile.includes(window)) return undefined;
  return window === pile.at(-1) ? (move ?? 'resting') : 'resting';
}
