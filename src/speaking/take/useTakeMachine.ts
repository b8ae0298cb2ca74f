import {type RefObject, useEffect, useState, useSyncExternalStore} from 'react';
import {addAppStateListener} from '@/platform/app/appState';
import type {AzureMode} from '../comparison/speakingPresets';
import {azureSessions, type TakeAdapter} from '../recognition/azureSessions';
import {paTake} from '../recognition/paTake';
import {sttTake} from '../recognition/sttTake';
import {type TakeState, viewOf} from './take';
import {createTakeController} from './takeController';

export const TAKE_ADAPTERS: Readonly<Record<AzureMode, TakeAdapter>> = {pa: paTake, stt: sttTake};

function createTake(adapter: TakeAdapter) {
  const onTransitionRef: RefObject<(previous: TakeState, next: TakeState) => void> = {
    current() {},
  };
  const controller = createTakeController(
    adapter.maxRetries,
    azureSessions(adapter),
    (previous, next) => onTransitionRef.current(previous, next),
  );
  return {...controller, onTransitionRef};
}

/** A take that lives as long as its screen, which is drawn again at each change. */
export function useTakeMachine(adapter: TakeAdapter) {
  const [{onTransitionRef, send, read, subscribe, dispose}] = useState(() => createTake(adapter));
  const state = useSyncExternalStore(subscribe, read, read);
  useEffect(() => dispose, [dispose]);
  // Android would go on listening in the background, where no timer ends the take.
  useEffect(
    () =>
      addAppStateListener(app => {
        if (app === 'background' && viewOf(read()).isSpeaking) send({type: 'reset'});
      }),
    [read, send],
  );
  return {onTransitionRef, read, send, view: viewOf(state)};
}

export type TakeMachine = ReturnType<typeof useTakeMachine>;
