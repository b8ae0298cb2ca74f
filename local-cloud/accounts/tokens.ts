/*
 * Signs and checks four kinds of tokens with one HMAC key, which is kept in the database so that
 * tokens stay valid after a restart. The kinds differ by their `aud` claim. Each reader checks the
 * signature first, then `aud`, so that a refresh token can't pass as an ID token, and then the
 * expiry where the kind has one.
 */
import {createHmac, randomBytes, timingSafeEqual} from 'node:crypto';
import type {Database} from '../data/database';

export const PROJECT_ID = 'vantu-local';
export const TOKEN_SECONDS = 3600;
/**
 * Ten minutes in milliseconds, while `TOKEN_SECONDS` counts seconds, as `exp` does.
 */
const SPEECH_TOKEN_MS = 10 * 60_000;

interface IdTokenClaims {
  sub: string;
  email?: string;
  exp: number;
}

export interface RoomClaims {
  learner: string;
  lesson: string;
  /** Each lesson has a room of its own. */
  room: string;
}

/** Makes and checks signed tokens; the key was made at the first start and never leaves the disk. */
export class Tokens {
  private readonly key: Buffer;

  constructor(database: Database) {
    const secrets = database.table<string>('secrets');
    // Made only if missing: another key would make all tokens given out before invalid.
    if (!secrets.get('tokenKey')) secrets.set('tokenKey', randomBytes(32).toString('hex'));
    this.key = Buffer.from(secrets.get('tokenKey') ?? '', 'hex');
  }

  idToken(account: {uid: string; email?: string; name?: string}, provider: string): string {
    const now = Math.floor(Date.now() / 1000);
    return this.sign({
      iss: `https://securetoken.google.com/${PROJECT_ID}`,
      aud: PROJECT_ID,
      sub: account.uid,
      user_id: account.uid,
      email: account.email,
      name: account.name,
      auth_time: now,
      iat: now,
      exp: now + TOKEN_SECONDS,
      // Two tokens of one second would be equal, and the client would see no refresh.
      jti: randomBytes(6).toString('hex'),
      firebase: {identities: {}, sign_in_provider: provider},
    });
  }

  refreshToken(uid: string, provider: string): string {
    // `iat` is in milliseconds here, but in seconds in an ID token. There is no `exp`, so the
    // caller has to judge the age by `iat`.
    return this.sign({aud: 'refresh', sub: uid, provider, iat: Date.now()});
  }

  readIdToken(token: string): IdTokenClaims | null {
    const claims = this.verify(token);
    // A token that failed `verify` is null, has no `aud`, and ends here as well.
    if (claims?.aud !== PROJECT_ID || Number(claims.exp) * 1000 < Date.now()) return null;
    return claims as unknown as IdTokenClaims;
  }

  readRefreshToken(token: string): {sub: string; provider: string; iat: number} | null {
    const claims = this.verify(token);
    return claims?.aud === 'refresh'
      ? (claims as unknown as {sub: string; provider: string; iat: number})
      : null;
  }

  /** Opens the speech service of this machine, for as long as the real one's tokens do. */
  speechToken(uid: string): {token: string; expiresAt: number} {
    const expiresAt = Date.now() + SPEECH_TOKEN_MS;
    // The claim is in seconds and may have a fraction; the caller gets the same moment in
    // milliseconds.
    return {token: this.sign({aud: 'speech', sub: uid, exp: expiresAt / 1000}), expiresAt};
  }

  isSpeechToken(token: string): boolean {
    const claims = this.verify(token);
    return claims?.aud === 'speech' && Number(claims.exp) * 1000 > Date.now();
  }

  /** Opens the tutor's room, in the form that the rooms' client knows. */
  roomToken({learner, lesson, room}: RoomClaims): string {
    const exp = Math.floor(Date.now() / 1000) + TOKEN_SECONDS;
    return this.sign({aud: 'room', sub: learner, exp, lesson, video: {room, roomJoin: true}});
  }

  readRoomToken(token: string): RoomClaims | null {
    const claims = this.verify(token);
    if (claims?.aud !== 'room' || Number(claims.exp) * 1000 < Date.now()) return null;
    // Turns the claims of `roomToken` back into what it was given: `sub` is the learner, and the
    // room lies inside `video`.
    const {sub, lesson, video} = claims as {sub: string; lesson: string; video: {room: string}};
    return {learner: sub, lesson, room: video.room};
  }

  private sign(claims: Record<string, unknown>): string {
    // The signature covers exactly this text, header included.
    const text = `${encode({alg: 'HS256', typ: 'JWT'})}.${encode(claims)}`;
    return `${text}.${this.signature(text).toString('base64url')}`;
  }

  private verify(token: string): Record<string, unknown> | null {
    const [head, claims, signature] = token.split('.');
    if (!head || !claims || !signature) return null;
    const given = Buffer.from(signature, 'base64url');
    const right = this.signature(`${head}.${claims}`);
    // `timingSafeEqual` throws on unequal lengths, so these are compared first. The header's `alg`
    // is never read; the signature is always computed with SHA-256.
    if (given.length !== right.length || !timingSafeEqual(given, right)) return null;
    return decodeClaims(token);
  }

  private signature(text: string): Buffer {
    return createHmac('sha256', this.key).update(text).digest();
  }
}

/** What a token says, whoever signed it. */
export function decodeClaims(token: string): Record<string, unknown> | null {
  try {
    // Broken JSON or a missing middle part throws and gives null.
    return JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
  } catch {
    return null;
  }
}

function encode(value: unknown): string {
  // JSON leaves out undefined values, so an account without an address gets no `email` claim.
  return Buffer.from(JSON.stringify(value)).toString('base64url');
}
