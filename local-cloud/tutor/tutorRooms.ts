import {randomUUID} from 'node:crypto';
import type {IncomingMessage} from 'node:http';
import type {Duplex} from 'node:stream';
import {type WebSocket, WebSocketServer} from 'ws';
import type {RoomClaims, Tokens} from '../accounts/tokens';
import type {Database, Table} from '../data/database';
import type {Router} from '../http/router';
import {Ears} from '../speech/ears/ears';
import {Conversation, type Memory} from './conversation';
import type {Progress, Script} from './lesson/reply';
import type {TutorCourse} from './lesson/tutorCourse';

interface RememberedLesson {
  room: string;
  progress: Progress;
}

/**
 * The WebRTC library is large, and few starts of the cloud need it. An `import()` would not find
 * TypeScript when a browser test runs the cloud.
 */
const loadRoom = (): typeof import('./room/room') => require('./room/room');

/** Plays the live rooms in which the tutor waits, over their client's own protocol. */
export class TutorRooms {
  static readonly PATH = '/rtc?';
  private readonly server = new WebSocketServer({noServer: true});
  private readonly lessons: Table<RememberedLesson>;
  private readonly ears: Ears;

  constructor(
    private readonly database: Database,
    private readonly tokens: Tokens,
    private readonly course: TutorCourse,
  ) {
    this.lessons = database.table('tutorLessons');
    this.ears = new Ears(() => course.recordedLines());
  }

  /** A key to a room of its own, for as long as a lesson can take. */
  invite(learner: string, lesson: string): {token: string; roomName: string} | undefined {
    if (!this.course.find(lesson)) return undefined;
    setImmediate(loadRoom); // while the learner is on the way
    const room = `tutor-${randomUUID()}`;
    return {token: this.tokens.roomToken({learner, lesson, room}), roomName: room};
  }

  forget(learner: string): void {
    this.lessons.delete(learner);
  }

  /** The client asks here why its connection was refused. */
  serve(router: Router): void {
    router.on('GET', '/rtc/validate', ({query}) => {
      const isValid = this.tokens.readRoomToken(query.get('access_token') ?? '');
      return isValid
        ? {bytes: Buffer.from('success')}
        : {status: 401, bytes: Buffer.from('invalid token')};
    });
  }

  accept(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    const {searchParams} = new URL(request.url ?? '/', 'http://localhost');
    const claims = this.tokens.readRoomToken(searchParams.get('access_token') ?? '');
    const script = claims && this.course.find(claims.lesson);
    if (!script) {
      socket.end('HTTP/1.1 401 Unauthorized\r\n\r\n');
      return;
    }
    this.server.handleUpgrade(request, socket, head, client => {
      this.hold(client, claims, script, searchParams.has('reconnect')).catch(error =>
        console.error('The tutor could not come:', error),
      );
    });
  }

  close(): void {
    for (const client of this.server.clients) client.terminate();
  }

  private async hold(
    client: WebSocket,
    claims: RoomClaims,
    script: Script,
    isResuming: boolean,
  ): Promise<void> {
    const {Room} = loadRoom();
    if (isResuming) {
      Room.refuseToResume(client);
      return;
    }
    const conversation = new Conversation(
      listener => new Room(client, claims.learner, claims.room, listener),
      {course: this.course, ears: this.ears, memory: this.memoryOf(claims), script},
    );
    await conversation.begin();
  }

  /** Only the learner's latest lesson is worth remembering. */
  private memoryOf({learner, room}: RoomClaims): Memory {
    return {
      read: () => {
        const lesson = this.lessons.get(learner);
        return lesson?.room === room ? lesson.progress : undefined;
      },
      write: progress => {
        this.lessons.set(learner, {room, progress});
        void this.database.synced();
      },
    };
  }
}
