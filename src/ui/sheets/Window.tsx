import {NavigationContext, NavigationRouteContext} from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  use,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import type {ModalProps} from 'react-native';
import {doWindowsTakeTurns, Modal} from '@/platform/app/modal';
import {useIsInFront} from '../navigation/useIsInFront';
import {createPlace, type Place, PlaceContent} from '../place';
import {drop, endMove, getPhase, takeTurn, unwant, type WindowQueue, want} from './windowQueue';

type AppWindow = {
  parent?: AppWindow;
  /** Shows the window above, where that is not part of its content. */
  guest: Place;
};

const ParentContext = createContext<AppWindow | undefined>(undefined);

/** The system tells when a window has come or gone, but not always when it has gone. */
const MOVE_LIMIT_MS = 3000;
/** It never tells when the component has gone, too. A resting window is then away at once. */
const DROP_MS = {resting: 50, moving: 600};

let queue: WindowQueue<AppWindow> = {wanted: [], pile: []};
const listeners = new Set<() => void>();
let moveTimer: ReturnType<typeof setTimeout> | undefined;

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
  if (queue.move === 'coming') update({...queue, move: 'refused'}, DROP_MS.moving);
  else finishMove();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * For components that open a window by being there. They have to stay until it has come: an iPhone can't
 * close one that still slides in, and without its component it would lie over the app for ever.
 */
export function useIsWindowComing(): boolean {
  return useSyncExternalStore(subscribe, () => queue.move === 'coming');
}

/**
 * React Native's `Modal`, which all windows of the app go through. It shows once it is its turn, and
 * while its screen is in front; behind another screen it is hidden, and its owner hears nothing of it.
 */
export function Window({
  visible = false,
  animationType,
  onShow,
  onDismiss,
  children,
  ...rest
}: ModalProps & {children?: ReactNode}) {
  const parent = use(ParentContext);
  const [self] = useState<AppWindow>(() => ({parent, guest: createPlace()}));
  const isWanted = useIsInFront() && visible;

  // First, while the window still rests.
  useLayoutEffect(
    () => () => update(drop(queue, self), DROP_MS[queue.move ? 'moving' : 'resting']),
    [self],
  );
  useLayoutEffect(() => {
    if (!isWanted || !doWindowsTakeTurns) return;
    update(takeTurn(want(queue, self)));
    return () => update(takeTurn(unwant(queue, self)));
  }, [isWanted, self]);

  const phase = useSyncExternalStore(subscribe, () => getPhase(queue, self));
  const host = useSyncExternalStore(subscribe, () => queue.pile[queue.pile.indexOf(self) - 1]);
  const isShown = doWindowsTakeTurns ? phase === 'coming' || phase === 'resting' : isWanted;

  if (phase === 'refused') return null;
  const modal = (
    <Modal
      {...rest}
      visible={isShown}
      // Only a window without a motion goes at once with its component.
      animationType={phase === 'resting' ? 'none' : animationType}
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
        <PlaceContent place={self.guest} />
      </ParentContext>
    </Modal>
  );
  return host && host !== parent ? <Guest place={host.guest}>{modal}</Guest> : modal;
}

/** Shows a window within another one that it is not part of, as if it still stood on its own screen. */
function Guest({place, children}: {place: Place; children: ReactNode}) {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  useLayoutEffect(
    () =>
      place.show(
        <NavigationContext value={navigation}>
          <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
        </NavigationContext>,
      ),
    [place, navigation, route, children],
  );
  useLayoutEffect(() => () => place.show(null), [place]);
  return null;
}
