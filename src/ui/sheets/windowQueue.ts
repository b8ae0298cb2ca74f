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
type Nested<Window> = {parent?: Window};

export function want<Window>(queue: WindowQueue<Window>, window: Window): WindowQueue<Window> {
  return {...queue, wanted: [...queue.wanted, window]};
}

export function unwant<Window>(queue: WindowQueue<Window>, window: Window): WindowQueue<Window> {
  return {...queue, wanted: queue.wanted.filter(other => other !== window)};
}

/** Starts the next move, unless one is under way. */
export function takeTurn<Window extends Nested<Window>>(
  queue: WindowQueue<Window>,
): WindowQueue<Window> {
  const {wanted, pile, move} = queue;
  if (move) return queue;
  const isWanted = (window: Window): boolean =>
    wanted.includes(window) && (!window.parent || isWanted(window.parent));
  // A window above one that has to go leaves as well, and then comes again.
  if (!pile.every(isWanted)) return {...queue, move: 'going'};
  const next = wanted.find(
    window => !pile.includes(window) && (!window.parent || pile.includes(window.parent)),
  );
  return next ? {...queue, pile: [...pile, next], move: 'coming'} : queue;
}

export function endMove<Window>({wanted, pile, move}: WindowQueue<Window>): WindowQueue<Window> {
  const hasGone = move === 'going' || move === 'refused';
  return {wanted, pile: hasGone ? pile.slice(0, -1) : pile};
}

/** For a window whose component has gone: with it go those above it. */
export function drop<Window>(queue: WindowQueue<Window>, window: Window): WindowQueue<Window> {
  const place = queue.pile.indexOf(window);
  if (place < 0) return queue;
  return {...queue, pile: queue.pile.slice(0, place + 1), move: 'going'};
}

export function getPhase<Window>({pile, move}: WindowQueue<Window>, window: Window) {
  if (!pile.includes(window)) return undefined;
  return window === pile.at(-1) ? (move ?? 'resting') : 'resting';
}
