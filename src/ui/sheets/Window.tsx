import {NavigationContext, NavigationRouteContext} from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  use,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import type {ModalProps} from 'react-native';
import {doWindowsTakeTurns, Modal} from '@/platform/app/modal';
import {useIsInFront} from '../navigation/useIsInFront';
import {createPlace, type Place, PlaceContent} from '../place';
import {
  endMove,
  getPhase,
  isCovered,
  takeTurn,
  unwant,
  type WindowQueue,
  want,
} from './windowQueue';

type AppWindow = {
  key: number;
  /** Nothing for a window of the page. */
  parent: AppWindow | null;
  /** What it looks like. It stays in the pile when its component has gone, until it can go as well. */
  look: Place;
};
type WindowProps = ModalProps & {children?: ReactNode};

/** Undefined where windows don't wait for each other. */
const ParentContext = createContext<AppWindow | null | undefined>(undefined);

/** The system tells when a window has come or gone, but not always when it has gone. */
const MOVE_LIMIT_MS = 3000;
const REFUSED_MS = 600;

let queue: WindowQueue<AppWindow> = {wanted: [], pile: []};
const listeners = new Set<() => void>();
let moveTimer: ReturnType<typeof setTimeout> | undefined;

let windowCount = 0;
const createWindow = (parent: AppWindow | null): AppWindow => ({
  key: ++windowCount,
  parent,
  look: createPlace(),
});

function update(next: typeof queue, limit = MOVE_LIMIT_MS) {
  if (next === queue) return;
  if (next.move !== queue.move || next.pile !== queue.pile) {
    clearTimeout(moveTimer);
    if (next.move) moveTimer = setTimeout(giveUpMove, limit);
  }
  queue = next;
  for (const listener of listeners) listener();
}

function finishMove() {
  update(takeTurn(endMove(queue)));
}

/**
 * A window that has not come was refused, for a page lies above that is not the app's, such as the
 * store's. The system forgets it only with its component; then it is asked for again.
 */
function giveUpMove() {
  if (queue.move === 'coming') update({...queue, move: 'refused'}, REFUSED_MS);
  else finishMove();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Holds the windows of its children where the system asks for one at a time. An iPhone can't close a window
 * that still comes or that shows another one, and when its component goes in that moment, it lies over the
 * app for ever. Here each stays until it can go, whatever becomes of who opened it.
 */
export function WindowHost({children}: {children?: ReactNode}) {
  // With the host its windows go, too, and tell nothing any more.
  useLayoutEffect(() => () => update({wanted: [], pile: []}), []);
  if (!doWindowsTakeTurns) return children;
  return (
    <ParentContext value={null}>
      {children}
      <WindowAbove />
    </ParentContext>
  );
}

/** The next one of the pile, for each window is shown from within the one below it. */
function WindowAbove() {
  const below = use(ParentContext);
  const window = useSyncExternalStore(
    subscribe,
    () => queue.pile[below ? queue.pile.indexOf(below) + 1 : 0],
  );
  return window && <PlaceContent key={window.key} place={window.look} />;
}

/**
 * React Native's `Modal`, which all windows of the app go through. It shows once it is its turn, and
 * while its screen is in front; behind another screen it is hidden, and its owner hears nothing of it.
 */
export function Window({visible = false, ...props}: WindowProps) {
  const parent = use(ParentContext);
  const isWanted = useIsInFront() && visible;
  if (parent === undefined) return <Modal {...props} visible={isWanted} />;
  return <QueuedWindow {...props} parent={parent} isWanted={isWanted} />;
}

function QueuedWindow({
  parent,
  isWanted,
  ...props
}: WindowProps & {parent: AppWindow | null; isWanted: boolean}) {
  const [self, setSelf] = useState(() => createWindow(parent));
  // What closes below another window is left there, empty. Opened again, it comes above that one.
  if (useSyncExternalStore(subscribe, () => isCovered(queue, self))) {
    setSelf(createWindow(parent));
  }

  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const draw = useEffectEvent((window: AppWindow, look: WindowProps) =>
    window.look.show(
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <ShownWindow {...look} self={window} />
        </NavigationRouteContext>
      </NavigationContext>,
    ),
  );
  const leave = useEffectEvent((window: AppWindow) =>
    draw(window, {transparent: props.transparent, onDismiss: props.onDismiss}),
  );
  useLayoutEffect(() => draw(self, props));
  useLayoutEffect(() => () => leave(self), [self]);
  useLayoutEffect(() => {
    if (!isWanted) return;
    update(takeTurn(want(queue, self)));
    return () => update(takeTurn(unwant(queue, self)));
  }, [isWanted, self]);
  return null;
}

function ShownWindow({
  self,
  onShow,
  onDismiss,
  children,
  ...props
}: WindowProps & {self: AppWindow}) {
  const phase = useSyncExternalStore(subscribe, () => getPhase(queue, self));
  if (phase === 'refused') return null;
  return (
    <Modal
      {...props}
      visible={phase === 'coming' || phase === 'resting'}
      onShow={event => {
        if (getPhase(queue, self) === 'coming') finishMove();
        onShow?.(event);
      }}
      onDismiss={() => {
        if (getPhase(queue, self) === 'going') finishMove();
        onDismiss?.();
      }}
    >
      <ParentContext value={self}>
        {children}
        <WindowAbove />
      </ParentContext>
    </Modal>
  );
}
