import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import {Modal as BrowserModal, type ModalProps} from 'react-native';

/** What can present a window on an iPhone: the page, or another window. */
type Presenter = {presented?: Presenter; isMoving?: boolean};

const PresenterContext = createContext<Presenter>({});

/** How long an iPhone moves a window out whose component has gone. */
const LEAVING_MS = 400;

export const doWindowsTakeTurns = true;

/**
 * Keeps the rules of iPhones, so that a browser shows what would go wrong there: the page and each
 * window present one other at a time, only the top one can go, and none while it still comes. What
 * is asked for against the rules never happens.
 */
export function Modal({
  visible = true,
  animationType = 'none',
  onShow,
  onDismiss,
  children,
  ...rest
}: ModalProps & {children?: ReactNode}) {
  const presenter = use(PresenterContext);
  const [self] = useState<Presenter>(() => ({}));
  // A motion belongs to one step: the browser would start it anew when it changes later.
  const [shown, setShown] = useState<Pick<ModalProps, 'visible' | 'animationType'>>({
    visible: false,
  });

  const refuse = (what: string) =>
    console.error(`An iPhone would not ${what} this window: ${rest.testID ?? 'without a name'}`);
  const present = useEffectEvent(() => {
    if (presenter.presented) {
      refuse('show');
      return;
    }
    presenter.presented = self;
    self.isMoving = true;
    setShown({visible, animationType});
  });
  const dismiss = useEffectEvent(() => {
    if (presenter.presented !== self) return;
    if (self.presented || self.isMoving) refuse('close');
    else setShown({visible, animationType});
  });
  useLayoutEffect(() => {
    if (visible) present();
    else dismiss();
  }, [visible]);

  const leave = () => {
    if (presenter.presented === self) presenter.presented = undefined;
  };
  const leaveWithComponent = useEffectEvent(() => {
    // It would stay, and lie over the app for ever.
    if (self.presented || self.isMoving) refuse('close');
    if (animationType === 'none') leave();
    else setTimeout(leave, LEAVING_MS);
  });
  useEffect(() => () => leaveWithComponent(), []);

  return (
    <BrowserModal
      {...rest}
      {...shown}
      onShow={event => {
        self.isMoving = false;
        onShow?.(event);
      }}
      onDismiss={() => {
        leave();
        onDismiss?.();
      }}
    >
      <PresenterContext value={self}>{children}</PresenterContext>
    </BrowserModal>
  );
}
