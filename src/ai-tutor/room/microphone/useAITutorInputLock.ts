/*
 * Tells whether the learner's input is locked: without a connection, in the agent states listed
 * here, or for a while after lockInput. That timed lock lasts until the agent speaks, or until
 * LOCK_MS has passed.
 */
import {useEffect, useState} from 'react';
import {
  useIsRoomConnected,
  useLiveRoom,
  useVoiceAgent,
} from '@/platform/live-room/LiveRoomProvider';
import type {AgentState} from '@/platform/live-room/types';

const LOCK_MS = 4000;

const DEAF_STATES: readonly AgentState[] = [
  'disconnected',
  'connecting',
  'initializing',
  'thinking',
  'speaking',
];

/** While it is locked, the tutor can't listen, or is about to answer. */
export function useAITutorInputLock() {
  const {getAgent} = useLiveRoom();
  const {state} = useVoiceAgent();
  const isConnected = useIsRoomConnected();
  const [lockedAt, setLockedAt] = useState<number | null>(null);
  // React renders again at once with null, so this condition can't loop.
  if (state === 'speaking' && lockedAt !== null) setLockedAt(null);

  useEffect(() => {
    if (lockedAt === null) return;
    const timer = setTimeout(() => setLockedAt(null), LOCK_MS);
    return () => clearTimeout(timer);
  }, [lockedAt]);

  return {
    isInputLocked: !isConnected || DEAF_STATES.includes(state) || lockedAt !== null,
    lockInput() {
      // A later time reruns the effect, so locking again restarts the full wait.
      if (getAgent().state !== 'speaking') setLockedAt(Date.now());
    },
  };
}
