import {useEffect, useRef, useState, useSyncExternalStore} from 'react';
import type {AzureMode} from '../comparison/speakingPresets';
import {azureSessions, type TakeAdapter} from '../recognition/azureSessions';
import {paTake} from '../recognition/paTake';
import {sttTake} from '../recognition/sttTake';
import {type TakeState, viewOf} from './take';
import {createTakeController} from './takeController';

export const TAKE_ADAPTERS: Readonly<Record<AzureMode, TakeAdapter>> = {pa: paTake, stt: sttTake};

/** A take that lives as long as its screen, which is drawn again at each change. */
export function useTakeMachine(adapter: TakeAdapter) {
  const onTransitionRef = useRef<(previous: TakeState, next: TakeState) => void>(() => {});
  const [{send, read, subscribe, dispose}] = useState(() =>
    createTakeController(adapter.maxRetries, azureSessions(adapter), (previous, next) =>
      onTransitionRef.current(previous, next),
    ),
  );
  const state = useSyncExternalStore(subscribe, read, read);
  useEffect(() => dispose, [dispose]);
  return {onTransitionRef, read, send, view: viewOf(state)};
}

export type TakeMachine = ReturnType<typeof useTakeMachine>;
