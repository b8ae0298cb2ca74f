import {
  createContext,
  type ReactNode,
  type RefObject,
  use,
  useEffect,
  useRef,
  useState,
} from 'react';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';

export type GrammarGymTimer = {
  secondsLeft: number;
  /** null without a time limit. */
  totalSeconds: number | null;
  /** Holds the countdown until the same reason is resumed. */
  pause: (reason: string) => void;
  resume: (reason: string) => void;
  /** Back to the full limit. What holds the countdown goes on holding it. */
  restart: () => void;
};

const UNTIMED: GrammarGymTimer = {
  secondsLeft: 0,
  totalSeconds: null,
  pause() {},
  resume() {},
  restart() {},
};

type TimeUpSlot = RefObject<(() => void) | undefined>;

const TimerContext = createContext(UNTIMED);
const TimeUpContext = createContext<TimeUpSlot | null>(null);

type GrammarGymTimerProviderProps = {
  seconds: number | null;
  /** Something lies over the game. */
  isCovered: boolean;
  children?: ReactNode;
};

/** The countdown of one game. */
export function GrammarGymTimerProvider({seconds, ...rest}: GrammarGymTimerProviderProps) {
  return seconds === null ? rest.children : <Countdown {...rest} seconds={seconds} />;
}

function Countdown({
  seconds,
  isCovered,
  children,
}: GrammarGymTimerProviderProps & {seconds: number}) {
  const isAppActive = useAppSelector(uiSelectors.selectAppState) === 'active';
  const [secondsLeft, setSecondsLeft] = useState(seconds);
  const [holds, setHolds] = useState<readonly string[]>([]);
  // What a tick counts on: a restart in the same moment must not be lost.
  const left = useRef(seconds);
  const timeUp = useRef<(() => void) | undefined>(undefined);

  const isRunning = isAppActive && !isCovered && holds.length === 0 && secondsLeft > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => {
      if (left.current === 0) return;
      left.current -= 1;
      setSecondsLeft(left.current);
      if (left.current === 0) timeUp.current?.();
    }, 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  const timer: GrammarGymTimer = {
    secondsLeft,
    totalSeconds: seconds,
    pause: reason => setHolds(held => (held.includes(reason) ? held : [...held, reason])),
    resume: reason => setHolds(held => held.filter(other => other !== reason)),
    restart() {
      left.current = seconds;
      setSecondsLeft(seconds);
    },
  };
  return (
    <TimeUpContext value={timeUp}>
      <TimerContext value={timer}>{children}</TimerContext>
    </TimeUpContext>
  );
}

/** The nearest countdown. A game passes what to do when the time is up. */
export function useGrammarGymTimer(onTimeUp?: () => void): GrammarGymTimer {
  const slot = use(TimeUpContext);
  useEffect(() => {
    if (slot && onTimeUp) slot.current = onTimeUp;
  });
  return use(TimerContext);
}
