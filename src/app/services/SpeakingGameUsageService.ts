import {useEffect, useEffectEvent, useRef} from 'react';
import {selectSpeakingGameUsageResetEnabled} from '@/config/remote/selectors';
import {addAppStateListener, currentAppState} from '@/platform/app/appState';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {
  forceResetSpeakingGameUsage,
  getCurrentUsingTimeComparedToNow,
  resetSpeakingGameUsage,
  selectSpeakingGameUsage,
} from '@/store/slices/storage';
import {isAway} from './AppStateListener';

/** Starts a new day of speaking exercises; the remote switch forgives a reached limit once a day. */
const checkSpeakingGameUsage = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (getIsAppInChina(state)) return;
  const usage = selectSpeakingGameUsage(state);
  const isForcedToday =
    usage.lastUsageForceResetDate !== 0 &&
    !getCurrentUsingTimeComparedToNow(usage.lastUsageForceResetDate);
  const isLimitHit =
    usage.isRateLimitReached && usage.currentSpeakingGameUsage >= usage.maxSpeakingGamePerDayUsage;
  const isForgiven = selectSpeakingGameUsageResetEnabled(state) && isLimitHit && !isForcedToday;
  dispatch(isForgiven ? forceResetSpeakingGameUsage() : resetSpeakingGameUsage());
};

export function SpeakingGameUsageService() {
  const dispatch = useAppDispatch();
  const isAppInChina = useAppSelector(getIsAppInChina);
  const isResetEnabled = useAppSelector(selectSpeakingGameUsageResetEnabled);
  const usage = useAppSelector(selectSpeakingGameUsage);
  const previous = useRef(currentAppState());

  // biome-ignore lint/correctness/useExhaustiveDependencies: the thunk reads what has changed
  useEffect(() => {
    dispatch(checkSpeakingGameUsage());
  }, [isAppInChina, isResetEnabled, usage, dispatch]);

  const onAppState = useEffectEvent((state: typeof previous.current) => {
    if (state === 'active' && isAway(previous.current)) dispatch(checkSpeakingGameUsage());
    previous.current = state;
  });
  useEffect(() => addAppStateListener(state => onAppState(state)), []);

  return null;
}
