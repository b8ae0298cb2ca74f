import {randomUUID} from 'node:crypto';
import {
  DataPacket,
  DataPacket_Kind,
  DataStream_Chunk,
  DataStream_Header,
  DataStream_TextHeader,
  DataStream_Trailer,
  UserPacket,
} from '@livekit/protocol';

export interface MessageListener {
  onPacket(topic: string, payload: Uint8Array): void;
  onText(topic: string, text: string): void;
}

/** Reads what the learner's app sends: packets, and texts that come in pieces. */
export class MessageReader {
  private readonly texts = new Map<string, {topic: string; pieces: Uint8Array[]}>();

  constructor(private readonly listener: MessageListener) {}

  read(bytes: Uint8Array): void {
    const {value: message} = DataPacket.fromBinary(bytes);
    switch (message.case) {
      case 'user':
        this.listener.onPacket(message.value.topic ?? '', message.value.payload);
        break;
      case 'streamHeader':
        this.texts.set(message.value.streamId, {topic: message.value.topic, pieces: []});
        break;
      case 'streamChunk':
        this.texts.get(message.value.streamId)?.pieces.push(message.value.content);
        break;
      case 'streamTrailer': {
        const text = this.texts.get(message.value.streamId);
        this.texts.delete(message.value.streamId);
        if (text) this.listener.onText(text.topic, Buffer.concat(text.pieces).toString());
      }
    }
  }
}

/** @param sender the participant who seems to have sent it */
export function writePacket(topic: string, content: object, sender: string): Uint8Array {
  const payload = Buffer.from(JSON.stringify(content));
  return write({case: 'user', value: new UserPacket({topic, payload})}, sender);
}

/** A text that the other side reads while it grows. */
export class TextStream {
  private readonly streamId = randomUUID();
  private chunks = 0;

  constructor(
    private readonly sender: string,
    private readonly send: (bytes: Uint8Array) => void,
    topic: string,
    attributes: Record<string, string>,
  ) {
    const value = new DataStream_Header({
      streamId: this.streamId,
      topic,
      attributes,
      mimeType: 'text/plain',
      timestamp: BigInt(Date.now()),
      contentHeader: {case: 'textHeader', value: new DataStream_TextHeader()},
    });
    send(write({case: 'streamHeader', value}, sender));
  }

  add(text: string): void {
    const value = new DataStream_Chunk({
      streamId: this.streamId,
      chunkIndex: BigInt(this.chunks++),
      content: Buffer.from(text),
    });
    this.send(write({case: 'streamChunk', value}, this.sender));
  }

  end(): void {
    const value = new DataStream_Trailer({streamId: this.streamId});
    this.send(write({case: 'streamTrailer', value}, this.sender));
  }
}

function write(value: DataPacket['value'], participantIdentity: string): Uint8Array {
  return new DataPacket({kind: DataPacket_Kind.RELIABLE, participantIdentity, value}).toBinary();
}
