import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {selectPushAskPending} from '@/config/experiments/pushAsk';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {updatePushAskPending} from '@/store/slices/localSettings';
import {useLoadedWhen} from '@/ui/useLoadedWhen';
import {usePushAskKind} from './pushAskKind';

const loadPrompt = () => import('./PushAskPrompt');

/** Older versions of the app put the question off until the learner was back on the path. */
export function PendingPushAskPrompt({isBlocked = false}: {isBlocked?: boolean}) {
  const pending = useAppSelector(selectPushAskPending);
  return pending && !isBlocked ? <Prompt streakDay={pending.streakDay} /> : null;
}

function Prompt({streakDay}: {streakDay: number}) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const kind = usePushAskKind();
  const code = useLoadedWhen(!!kind, loadPrompt);
  const isPointless = kind === null;
  useEffect(() => {
    if (isPointless) dispatch(updatePushAskPending(null));
  }, [isPointless, dispatch]);

  return kind && code && isFocused ? (
    <code.PushAskPrompt
      isOpen
      kind={kind}
      streakDay={streakDay}
      onDone={() => dispatch(updatePushAskPending(null))}
      testID="PendingPushAskPrompt"
    />
  ) : null;
}
