/*
 * Keeps the accounts in one table under their uid and finds them by address or provider identity,
 * for which it reads through all rows. Other code joins in through listeners, which run within
 * `create` and `remove` before these return. Passwords are hashed by the two functions at the end;
 * `create` and `update` store the field as given, so hashing is up to the caller.
 */
import {randomBytes, scryptSync, timingSafeEqual} from 'node:crypto';
import type {Database, Table} from '../data/database';

export interface ProviderIdentity {
  providerId: string;
  /** The person's id at that provider; of a password account, the address. */
  rawId: string;
  email?: string;
  displayName?: string;
  photoUrl?: string;
}

export interface Account {
  uid: string;
  email?: string;
  emailVerified: boolean;
  displayName?: string;
  photoUrl?: string;
  password?: string;
  identities: ProviderIdentity[];
  createdAt: number;
  lastLoginAt: number;
  /** Sign-ins from before are over. */
  validSince: number;
}

type RemovedListener = (uid: string, email: string | undefined) => void;

/** The people who can sign in. */
export class Accounts {
  private readonly table: Table<Account>;
  private readonly createdListeners: ((account: Account) => void)[] = [];
  private readonly removedListeners: RemovedListener[] = [];

  constructor(private readonly database: Database) {
    this.table = database.table('accounts');
  }

  get(uid: string): Account | undefined {
    return this.table.get(uid);
  }

  all(): Account[] {
    return this.table.entries().map(([, account]) => account);
  }

  findByEmail(email: string): Account | undefined {
    // Lowers only the address asked for, and so relies on stored ones being in small letters, as
    // `create` leaves them.
    return this.all().find(account => account.email === email.toLowerCase());
  }

  findByIdentity(providerId: string, rawId: string): Account | undefined {
    return this.all().find(({identities}) =>
      identities.some(identity => identity.providerId === providerId && identity.rawId === rawId),
    );
  }

  /**
   * Given fields win over the defaults, even `uid`; `email` comes after them so that its lowered
   * form stays. Whether the address is already taken isn't checked here.
   */
  create(fields: Partial<Account>): Account {
    const now = Date.now();
    const account: Account = {
      uid: randomBytes(14).toString('hex'),
      emailVerified: false,
      identities: [],
      createdAt: now,
      lastLoginAt: now,
      validSince: now,
      ...fields,
      email: fields.email?.toLowerCase(),
    };
    this.table.set(account.uid, account);
    for (const listener of this.createdListeners) listener(account);
    return account;
  }

  /**
   * Replaces whole fields: a caller who adds an identity must pass the old ones, too.
   */
  update(uid: string, fields: Partial<Account>): Account {
    const account = this.table.get(uid);
    if (!account) throw new Error(`No account ${uid}`);
    const updated = {...account, ...fields};
    this.table.set(uid, updated);
    return updated;
  }

  remove(uid: string): void {
    // Read before the deletion, as listeners get the address when the row is already gone.
    const email = this.table.get(uid)?.email;
    this.table.delete(uid);
    for (const listener of this.removedListeners) listener(uid, email);
    this.database.forgetPast();
  }

  onCreated(listener: (account: Account) => void): void {
    this.createdListeners.push(listener);
  }

  onRemoved(listener: RemovedListener): void {
    this.removedListeners.push(listener);
  }
}

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  // Salt and hash in hex, 32 and 64 digits around a colon. The salt is new each time, so equal
  // passwords give different texts.
  return `${salt.toString('hex')}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function isPassword(password: string, hash: string | undefined): boolean {
  const [salt, expected] = (hash ?? '').split(':').map(part => Buffer.from(part, 'hex'));
  // An account without a password has no second part and fails here, before `timingSafeEqual`,
  // which throws on unequal lengths.
  if (!salt || !expected) return false;
  return timingSafeEqual(scryptSync(password, salt, 32), expected);
}
