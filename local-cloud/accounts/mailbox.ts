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
    const at = new Date().toISOString();
    this.table.set(`${at} ${this.table.entries().length}`, {...mail, at});
  }

  all(): Mail[] {
    return this.table.entries().map(([, mail]) => mail);
  }
}
