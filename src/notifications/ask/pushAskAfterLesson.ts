import {
  selectIsPushAskSettingsVariantShown,
  selectIsPushReaskEnabled,
  selectPushAskDismissCount,
  selectPushAskLastShownDate,
} from '@/config/experiments/pushAsk';
import {getTodayDateKey} from '@/lib/dateKeys';
import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import type {PushPromptKind} from '../permission/pushAskMarks';
import {type PushAskKind, usePushAskKind} from './pushAskKind';

const MOST_DISMISSALS = 3;

/** Whether a learner whose streak has just grown is asked for reminders: at most once a day. */
export function isPushReaskDue(state: RootState, kind: PushAskKind | undefined): boolean {
  if (!selectIsPushReaskEnabled(state)) return false;
  if (selectPushAskLastShownDate(state) === getTodayDateKey()) return false;
  if (kind === 'ask') return selectPushAskDismissCount(state) < MOST_DISMISSALS;
  return kind === 'settings' && !selectIsPushAskSettingsVariantShown(state);
}

/** The question that follows a lesson which has made the streak grow. */
export function usePushAskAfterLesson(): {isDue: boolean; kind: PushPromptKind} {
  const kind = usePushAskKind();
  const isDue = useAppSelector(state => isPushReaskDue(state, kind));
  return {isDue, kind: kind ?? 'ask'};
}
