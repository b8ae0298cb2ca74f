import {randomUUID} from 'node:crypto';
import {
  type AddTrackRequest,
  DisconnectReason,
  JoinResponse,
  LeaveRequest,
  LeaveRequest_Action,
  ParticipantInfo,
  ParticipantInfo_Kind,
  ParticipantInfo_State,
  ParticipantUpdate,
  Pong,
  Room as RoomInfo,
  SessionDescription,
  SignalRequest,
  SignalResponse,
  TrackInfo,
  TrackPublishedResponse,
  TrackSource,
  TrackType,
} from '@livekit/protocol';
import {
  MediaStream,
  type MediaStreamTrack,
  type RTCDataChannel,
  RTCPeerConnection,
  RTCRtpCodecParameters,
  RTCRtpHeaderExtensionParameters,
  RTP_EXTENSION_URI,
} from 'werift';
import type {WebSocket} from 'ws';
import {type MessageListener, MessageReader, TextStream, writePacket} from './messages';
import {VoiceTrack} from './voiceTrack';

export type AgentState = 'initializing' | 'listening' | 'thinking' | 'speaking';

export interface RoomListener extends MessageListener {
  /** 20 ms of the learner's microphone, as an Opus packet, and when they were. */
  onSound(opus: Buffer, time: number): void;
  onClosed(): void;
}

const AGENT = 'tutor';
const VOICE_SID = 'TR_voice';
const PING_SECONDS = 5;

/**
 * A room for one learner and the tutor. Requests go over a WebSocket; sound and messages over two
 * WebRTC connections, one for each direction.
 */
export class Room {
  private readonly voice = new VoiceTrack();
  private readonly toLearner = createConnection();
  private readonly fromLearner = createConnection();
  private readonly channel: RTCDataChannel;
  private readonly agent: ParticipantInfo;
  private isClosed = false;

  constructor(
    private readonly socket: WebSocket,
    private readonly learner: string,
    name: string,
    private readonly listener: RoomListener,
  ) {
    this.agent = describeAgent();
    this.channel = this.toLearner.createDataChannel('_reliable', {ordered: true});
    this.toLearner.createDataChannel('_lossy', {ordered: false, maxRetransmits: 0});
    // The client reads from the stream's id whose track it is.
    const stream = new MediaStream({id: `${this.agent.sid}|${VOICE_SID}`});
    this.toLearner.addTrack(this.voice.track, stream);
    this.receive();
    socket.on('message', (bytes: Buffer) => {
      this.answer(bytes).catch(error => this.fail(error));
    });
    // A broken frame ends its connection; unheard, it would end the whole cloud.
    socket.on('error', () => {});
    socket.on('close', () => this.close());
    this.welcome(name);
  }

  /** Asks a client that lost its connection to join anew instead of resuming. */
  static refuseToResume(socket: WebSocket): void {
    const value = new LeaveRequest({
      action: LeaveRequest_Action.RECONNECT,
      reason: DisconnectReason.STATE_MISMATCH,
    });
    socket.send(new SignalResponse({message: {case: 'leave', value}}).toBinary());
    socket.close();
  }

  /** Resolves when the learner can hear and read what is sent, or has left already. */
  async open(): Promise<void> {
    const opened = new Promise<void>(resolve => {
      this.channel.stateChanged.subscribe(state => {
        if (state === 'open' || state === 'closed') resolve();
      });
    });
    const offer = await this.toLearner.createOffer();
    await this.toLearner.setLocalDescription(offer);
    this.signal({case: 'offer', value: describe(this.toLearner, 'offer', 1)});
    await opened;
  }

  setAgentState(state: AgentState): void {
    this.agent.attributes['lk.agent.state'] = state;
    // The client drops what is no newer than what it has.
    this.agent.version++;
    this.signal({case: 'update', value: new ParticipantUpdate({participants: [this.agent]})});
  }

  play(samples: Float32Array, signal: AbortSignal): Promise<void> {
    return this.voice.play(samples, signal);
  }

  sendPacket(topic: string, content: object): void {
    this.send(writePacket(topic, content, AGENT));
  }

  /** Begins to write down what somebody says. */
  transcribe(speaker: 'tutor' | 'learner'): TextStream {
    const sender = speaker === 'tutor' ? AGENT : this.learner;
    const attributes = {'lk.segment_id': randomUUID(), 'lk.transcription_final': 'true'};
    return new TextStream(sender, bytes => this.send(bytes), 'lk.transcription', attributes);
  }

  close(): void {
    if (this.isClosed) return;
    this.isClosed = true;
    this.socket.close();
    for (const connection of [this.toLearner, this.fromLearner]) {
      connection.close().catch(() => {});
    }
    this.voice.close();
    this.listener.onClosed();
  }

  private welcome(name: string): void {
    const participant = new ParticipantInfo({
      sid: `PA_${randomUUID()}`,
      identity: this.learner,
      state: ParticipantInfo_State.ACTIVE,
      permission: {canPublish: true, canSubscribe: true, canPublishData: true},
    });
    const value = new JoinResponse({
      room: new RoomInfo({sid: `RM_${randomUUID()}`, name}),
      participant,
      otherParticipants: [this.agent],
      subscriberPrimary: true,
      pingInterval: PING_SECONDS,
      pingTimeout: 3 * PING_SECONDS,
      serverInfo: {version: '1.9.0', protocol: 15},
    });
    this.signal({case: 'join', value});
  }

  private receive(): void {
    const reader = new MessageReader(this.listener);
    this.fromLearner.onDataChannel.subscribe(channel => {
      channel.onMessage.subscribe(bytes => this.attempt(() => reader.read(Buffer.from(bytes))));
    });
    const microphones = new Set<MediaStreamTrack>();
    this.fromLearner.onTrack.subscribe(track => {
      // Each new agreement about the connection announces its tracks again.
      if (microphones.has(track)) return;
      microphones.add(track);
      track.onReceiveRtp.subscribe(({payload, header}) =>
        this.attempt(() => this.listener.onSound(payload, header.timestamp)),
      );
    });
  }

  /** An error thrown into the WebRTC library would end the whole cloud. */
  private attempt(task: () => void): void {
    try {
      task();
    } catch (error) {
      console.error('A message to the tutor was not understood:', error);
    }
  }

  private fail(error: unknown): void {
    if (!this.isClosed) console.error('The tutor had to leave the room:', error);
    this.close();
  }

  private async answer(bytes: Buffer): Promise<void> {
    const {message} = SignalRequest.fromBinary(bytes);
    // The browser's addresses ("trickle") aren't needed: its first packet tells where it is.
    switch (message.case) {
      case 'answer':
        await this.toLearner.setRemoteDescription({type: 'answer', sdp: message.value.sdp});
        break;
      case 'offer': {
        const {sdp, id} = message.value;
        await this.fromLearner.setRemoteDescription({type: 'offer', sdp});
        await this.fromLearner.setLocalDescription(await this.fromLearner.createAnswer());
        this.signal({case: 'answer', value: describe(this.fromLearner, 'answer', id)});
        break;
      }
      case 'addTrack':
        this.confirmTrack(message.value);
        break;
      case 'pingReq': {
        const lastPingTimestamp = message.value.timestamp;
        const value = new Pong({lastPingTimestamp, timestamp: BigInt(Date.now())});
        this.signal({case: 'pongResp', value});
        break;
      }
      case 'leave':
        this.close();
    }
  }

  private confirmTrack({cid, type, source, name, muted}: AddTrackRequest): void {
    const track = new TrackInfo({sid: `TR_${cid}`, type, source, name, muted});
    this.signal({case: 'trackPublished', value: new TrackPublishedResponse({cid, track})});
  }

  private signal(message: SignalResponse['message']): void {
    if (this.socket.readyState !== this.socket.OPEN) return;
    this.socket.send(new SignalResponse({message}).toBinary());
  }

  private send(bytes: Uint8Array): void {
    if (this.channel.readyState === 'open') this.channel.send(Buffer.from(bytes));
  }
}

function createConnection(): RTCPeerConnection {
  const opus = new RTCRtpCodecParameters({mimeType: 'audio/opus', clockRate: 48_000, channels: 2});
  const mid = new RTCRtpHeaderExtensionParameters({uri: RTP_EXTENSION_URI.sdesMid});
  return new RTCPeerConnection({
    iceServers: [], // all are on this machine
    iceAdditionalHostAddresses: ['127.0.0.1'],
    bundlePolicy: 'max-bundle', // else ports that the browser has no use for stay open for ever
    codecs: {audio: [opus]},
    headerExtensions: {audio: [mid]},
  });
}

function describeAgent(): ParticipantInfo {
  const voice = new TrackInfo({
    sid: VOICE_SID,
    type: TrackType.AUDIO,
    source: TrackSource.MICROPHONE,
    name: 'voice',
  });
  return new ParticipantInfo({
    sid: `PA_${randomUUID()}`,
    identity: AGENT,
    name: 'Zuli',
    kind: ParticipantInfo_Kind.AGENT,
    state: ParticipantInfo_State.ACTIVE,
    joinedAt: BigInt(Math.floor(Date.now() / 1000)),
    attributes: {'lk.agent.state': 'initializing'},
    tracks: [voice],
  });
}

const describe = (connection: RTCPeerConnection, type: 'offer' | 'answer', id: number) =>
  new SessionDescription({type, sdp: connection.localDescription?.sdp, id});
