/*
 * Stores each mail as a row under a random key, with the time of sending, instead of delivering
 * it.
 */
import {randomUUID} from 'node:crypto';
import type {Database, Table} from '../data/database';

interface Mail {
  to: string;
  subject: string;
  text: string;
  at: string;
  attachment?: string;
}

/** No mail leaves this machine: what would be sent can be read under `/_cloud`. */
export class Mailbox {
  private readonly table: Table<Mail>;

  constructor(database: Database) {
    this.table = database.table('mails');
  }

  send(mail: Omit<Mail, 'at'>): void {
    this.table.set(randomUUID(), {...mail, at: new Date().toISOString()});
  }

  /**
   * Lowers the stored recipient but not `address`, so the caller must pass it in small letters.
   */
  forget(address: string): void {
    for (const [key, {to}] of this.table.entries()) {
      if (to.toLowerCase() === address) this.table.delete(key);
    }
  }

  all(): Mail[] {
    return this.table.entries().map(([, mail]) => mail);
  }
}
