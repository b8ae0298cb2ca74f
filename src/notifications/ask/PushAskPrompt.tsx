import {useEffect, useRef} from 'react';
import {useAppDispatch} from '@/store/hooks';
import {logViewPushAsk} from '../permission/pushAskEvents';
import type {PushPromptKind} from '../permission/pushAskMarks';
import {NotificationPermissionPrompt} from './NotificationPermissionPrompt';
import {acceptPushAsk, dismissPushAsk} from './pushAskAnswers';

type PushAskPromptProps = {
  isOpen: boolean;
  kind: PushPromptKind;
  streakDay: number;
  /** After the answer, once all that follows from it is done. */
  onDone: () => void;
  testID?: string;
};

/** One question and its one answer. */
export function usePushAskPrompt({kind, onDone}: Pick<PushAskPromptProps, 'kind' | 'onDone'>) {
  const dispatch = useAppDispatch();
  const isAnswered = useRef(false);
  useEffect(() => logViewPushAsk('re_ask', kind), [kind]);

  const answer = async (yes: boolean) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    if (yes) await dispatch(acceptPushAsk(kind));
    else dispatch(dismissPushAsk(kind));
    onDone();
  };
  return {kind, onAccept: () => void answer(true), onDismiss: () => void answer(false)};
}

/** Asks once for reminders. Mount it when the question is due. */
export function PushAskPrompt({kind, onDone, ...prompt}: PushAskPromptProps) {
  return <NotificationPermissionPrompt {...prompt} {...usePushAskPrompt({kind, onDone})} />;
}
