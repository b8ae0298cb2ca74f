import type {RemoteAudioTrack} from 'livekit-client';

export type ConnectionState =
  'disconnected' | 'connecting' | 'connected' | 'reconnecting' | 'signalReconnecting';

export type AgentState =
  'disconnected' | 'connecting' | 'initializing' | 'listening' | 'thinking' | 'speaking';

/** A voice from the room. */
export type VoiceTrack = RemoteAudioTrack;

/** Somebody in the room who is a program. */
export type VoiceAgent = {
  state: AgentState;
  /** Given by the server; nothing while no agent is there. */
  sid: string | undefined;
  audioTrack: VoiceTrack | undefined;
};

export type MicrophoneTrack = {
  readonly isMuted: boolean;
  mute(): Promise<unknown>;
  unmute(): Promise<unknown>;
};

/** The one who holds this device. */
export type LocalParticipant = {
  readonly identity: string;
  /** Off means that the device no longer listens at all. */
  setMicrophoneEnabled(isEnabled: boolean): Promise<void>;
  getMicrophone(): MicrophoneTrack | undefined;
  /** Arrives in order. Fails at once while there is no connection, and so does `sendText`. */
  publishData(payload: Uint8Array, topic: string): Promise<void>;
  /** Sends the text again if it gets lost with the connection. */
  sendText(text: string, topic: string): Promise<void>;
  /** Resolves when the room is connected, maybe anew; fails when it has closed for good. */
  whenConnected(): Promise<void>;
};

/** A text that arrives in pieces. */
export type TextStream = AsyncIterable<string> & {
  readonly info: {id: string; attributes?: Record<string, string>};
};

type Stop = () => void;

export type LiveRoom = {
  readonly localParticipant: LocalParticipant;
  getConnectionState(): ConnectionState;
  /** The same object until something about the agent changes. */
  getAgent(): VoiceAgent;
  /** Tells of both. */
  subscribe(changed: () => void): Stop;
  onData(received: (payload: Uint8Array, topic: string | undefined) => void): Stop;
  /** One reader for each topic. */
  onTextStream(topic: string, received: (stream: TextStream, identity: string) => void): Stop;
  /** Also stops the microphone. */
  disconnect(): Promise<void>;
};

export type BandOptions = {
  bands: number;
  minFrequency: number;
  maxFrequency: number;
  /** In ms. */
  updateInterval: number;
};

/** From 0 for silence to 1. */
export type VoiceLevels = {
  /** From low to high. */
  bands: number[];
  volume: number;
};
