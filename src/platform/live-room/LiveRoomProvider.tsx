import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from 'react';
import type {JoinableRoom} from './liveRoom';
import type {LiveRoom, VoiceAgent} from './types';

const LiveRoomContext = createContext<LiveRoom | undefined>(undefined);

/** Fetches the client's library ahead, so that a room opens at once. */
export const prepareLiveRoom = () => import('./liveRoom');

/** Joins the room and leaves it with this component. */
export function LiveRoomProvider({
  serverUrl,
  token,
  onError,
  fallback,
  children,
}: {
  serverUrl: string;
  token: string;
  /** The room could not be joined. */
  onError: (error: unknown) => void;
  /** Stands here for the moment until the client is loaded. */
  fallback: ReactNode;
  children: ReactNode;
}) {
  const [room, setRoom] = useState<JoinableRoom>();
  const fail = useEffectEvent(onError);

  useEffect(() => {
    let hasLeft = false;
    prepareLiveRoom().then(
      ({createLiveRoom}) => {
        if (!hasLeft) setRoom(createLiveRoom());
      },
      error => {
        if (!hasLeft) fail(error);
      },
    );
    return () => {
      hasLeft = true;
    };
  }, []);

  // The children listen first, so they miss nothing that is said right after joining.
  useEffect(() => {
    if (!room) return;
    room.connect(serverUrl, token).catch(error => fail(error));
    return () => {
      room.disconnect().catch(() => {});
    };
  }, [room, serverUrl, token]);

  if (!room) return fallback;
  return <LiveRoomContext value={room}>{children}</LiveRoomContext>;
}

/** Nothing outside of a room. */
export const useOptionalLiveRoom = () => useContext(LiveRoomContext);

export function useLiveRoom(): LiveRoom {
  const room = useOptionalLiveRoom();
  if (!room) throw new Error('There is no live room around this component');
  return room;
}

/** The program in the room that the learner talks with. */
export function useVoiceAgent(): VoiceAgent {
  const {subscribe, getAgent} = useLiveRoom();
  return useSyncExternalStore(subscribe, getAgent);
}

/** False while the room is joined anew, too. */
export function useIsRoomConnected(): boolean {
  const {subscribe, getConnectionState} = useLiveRoom();
  return useSyncExternalStore(subscribe, getConnectionState) === 'connected';
}

/** Hears every data packet, whatever its topic. */
export function useRoomData(
  received: (payload: Uint8Array, topic: string | undefined) => void,
): void {
  const room = useOptionalLiveRoom();
  const listener = useEffectEvent(received);
  useEffect(() => room?.onData((payload, topic) => listener(payload, topic)), [room]);
}
