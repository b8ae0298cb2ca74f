import {
  ConnectionState,
  DefaultReconnectPolicy,
  type LocalAudioTrack,
  ParticipantKind,
  type ReconnectPolicy,
  Room,
  RoomEvent,
  Track,
  TrackEvent,
} from 'livekit-client';
import {inTurn} from '@/lib/inTurn';
import {getNetworkState} from '../network/network';
import {playVoices} from './client';
import type {
  AgentState,
  LiveRoom,
  LocalParticipant,
  MicrophoneTrack,
  VoiceAgent,
  VoiceTrack,
} from './types';

const AGENT_STATE = 'lk.agent.state';

const AGENT_EVENTS = [
  RoomEvent.ConnectionStateChanged,
  RoomEvent.Connected,
  RoomEvent.ParticipantConnected,
  RoomEvent.ParticipantDisconnected,
  RoomEvent.ParticipantAttributesChanged,
  RoomEvent.TrackSubscribed,
  RoomEvent.TrackUnsubscribed,
] as const;

const usualPolicy = new DefaultReconnectPolicy();
/** From this try on they come every three seconds or so: the learner waits for the first that succeeds. */
const STEADY_TRY = 3;

/** The client would give up within a minute, and a talk goes on after a tunnel or a lift, too. */
const TRY_UNTIL_LEFT: ReconnectPolicy = {
  nextRetryDelayInMs: ({retryCount, ...context}) =>
    usualPolicy.nextRetryDelayInMs({...context, retryCount: Math.min(retryCount, STEADY_TRY)}),
};

export type JoinableRoom = LiveRoom & {
  /** Fails when the room can't be joined, but not because the learner has left it meanwhile. */
  connect(serverUrl: string, token: string): Promise<void>;
};

/** Brings the client's whole library with it, so import this file when a room opens. */
export function createLiveRoom(): JoinableRoom {
  const room = new Room({
    adaptiveStream: {pixelDensity: 'screen'},
    singlePeerConnection: false,
    reconnectPolicy: TRY_UNTIL_LEFT,
  });
  playVoices(room);
  const microphone = createMicrophone(room);

  let hasLeft = false;
  let agent = readAgent(room);
  const listeners = new Set<() => void>();
  const refresh = () => {
    const {state, sid, audioTrack} = readAgent(room);
    if (state !== agent.state || sid !== agent.sid || audioTrack !== agent.audioTrack) {
      agent = {state, sid, audioTrack};
    }
    for (const changed of listeners) changed();
  };
  for (const event of AGENT_EVENTS) room.on(event, refresh);

  const localParticipant: LocalParticipant = {
    get identity() {
      return room.localParticipant.identity;
    },
    setMicrophoneEnabled(isEnabled) {
      // A start that is under way may wait for the connection for half a minute.
      if (!isEnabled) microphone.silence();
      return inTurn('live room microphone', isEnabled ? microphone.turnOn : microphone.turnOff);
    },
    getMicrophone: microphone.getTrack,
    async publishData(payload, topic) {
      await expectConnection(room);
      await room.localParticipant.publishData(payload as Uint8Array<ArrayBuffer>, {
        reliable: true,
        topic,
      });
    },
    async sendText(text, topic) {
      const send = () => room.localParticipant.sendText(text, {topic});
      await expectConnection(room);
      await send();
      sendAgainIfLost(room, send).catch(() => {}); // the learner has left
    },
    whenConnected: () => whenConnected(room),
  };

  return {
    localParticipant,
    getConnectionState: () => room.state,
    getAgent: () => agent,
    subscribe(changed) {
      listeners.add(changed);
      return () => listeners.delete(changed);
    },
    onData(received) {
      const listener = (payload: Uint8Array, _from: unknown, _kind: unknown, topic?: string) =>
        received(payload, topic);
      room.on(RoomEvent.DataReceived, listener);
      return () => room.off(RoomEvent.DataReceived, listener);
    },
    onTextStream(topic, received) {
      room.registerTextStreamHandler(topic, (reader, {identity}) => received(reader, identity));
      return () => room.unregisterTextStreamHandler(topic);
    },
    async connect(serverUrl, token) {
      try {
        await room.connect(serverUrl, token);
      } catch (error) {
        if (!hasLeft) throw error;
      }
    },
    async disconnect() {
      hasLeft = true;
      microphone.release();
      await room.disconnect();
      // A start that was under way has taken the device once more.
      void inTurn('live room microphone', microphone.free);
    },
  };
}

/** The client takes everything without a connection, and forgets it when it has to join anew. */
async function expectConnection(room: Room): Promise<void> {
  const {isConnected} = await getNetworkState();
  if (room.state !== ConnectionState.Connected || isConnected === false) {
    throw new Error('The live room is not connected');
  }
}

/**
 * Nobody may have noticed yet that the connection was gone. Either the agent reacts, or the client
 * has to join anew, for which the agent first leaves.
 */
async function sendAgainIfLost(room: Room, send: () => Promise<unknown>): Promise<void> {
  const isLost = await new Promise<boolean>(resolve => {
    room.once(RoomEvent.DataReceived, () => resolve(false));
    room.once(RoomEvent.ParticipantAttributesChanged, () => resolve(false));
    room.once(RoomEvent.ParticipantDisconnected, () => resolve(true));
  });
  if (!isLost) return;
  await whenConnected(room);
  await send();
}

function whenConnected(room: Room): Promise<void> {
  return new Promise((resolve, reject) => {
    const look = () => {
      if (room.state === ConnectionState.Connected) resolve();
      else if (room.state === ConnectionState.Disconnected) reject(new Error('The room is closed'));
      else return;
      room.off(RoomEvent.ConnectionStateChanged, look);
    };
    room.on(RoomEvent.ConnectionStateChanged, look);
    look();
  });
}

function readAgent(room: Room): VoiceAgent {
  const agent = [...room.remoteParticipants.values()].find(
    ({kind}) => kind === ParticipantKind.AGENT,
  );
  const track = agent?.getTrackPublication(Track.Source.Microphone)?.audioTrack;
  return {
    state: readState(room.state, agent?.attributes[AGENT_STATE]),
    sid: agent?.sid,
    audioTrack: track as VoiceTrack | undefined,
  };
}

function readState(connection: ConnectionState, agentState: string | undefined): AgentState {
  if (connection === ConnectionState.Disconnected) return 'disconnected';
  if (connection === ConnectionState.Connecting || !agentState) return 'connecting';
  return agentState as AgentState;
}

/** Phones keep a track that was stopped, with its source, until they are told. */
function freeTrack(track: MediaStreamTrack) {
  (track as {release?: () => void}).release?.();
}

/**
 * The client alone would only mute a microphone that is turned off, and the device would go on
 * listening. It also could not stop one that is still starting when the room is left.
 */
function createMicrophone(room: Room) {
  let track: LocalAudioTrack | undefined;
  let isReleased = false;

  async function publish() {
    const [created] = await room.localParticipant.createTracks({audio: true});
    track = created as LocalAudioTrack;
    freeReplaced(track);
    if (isReleased) return track.stop();
    try {
      await room.localParticipant.publishTrack(track);
    } catch (error) {
      track.stop();
      track = undefined;
      throw error;
    }
  }

  /** Each time it is turned on again, the client takes a new one from the device. */
  function freeReplaced(published: LocalAudioTrack) {
    let current = published.mediaStreamTrack;
    published.on(TrackEvent.Restarted, () => {
      freeTrack(current);
      current = published.mediaStreamTrack;
    });
  }

  // Taking the device again is slow, and the room may be left meanwhile.
  async function unmute(muted: LocalAudioTrack) {
    if (isReleased) return;
    await muted.unmute();
    if (isReleased) muted.stop();
  }

  return {
    async turnOn() {
      if (!isReleased) await (track ? unmute(track) : publish());
    },
    async turnOff() {
      await track?.mute();
      track?.mediaStreamTrack.stop();
    },
    /** At once, whatever else is under way. */
    silence() {
      track?.mediaStreamTrack.stop();
    },
    getTrack(): MicrophoneTrack | undefined {
      const published = track;
      if (!published) return;
      return {
        get isMuted() {
          return published.isMuted;
        },
        mute: () => published.mute(),
        unmute: () => unmute(published),
      };
    },
    release() {
      isReleased = true;
      track?.stop();
    },
    /** Only once the connection has ended, which still describes what it sent. */
    async free() {
      if (track) freeTrack(track.mediaStreamTrack);
    },
  };
}
