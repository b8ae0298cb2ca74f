import {z} from 'zod';
import type {Accounts} from '../accounts/accounts';
import type {Database, Table} from '../data/database';
import {type Router, readJson} from '../http/router';

const KEPT = 500;

const event = z.looseObject({name: z.string().optional(), service: z.string().optional()});
type Event = z.output<typeof event>;

/** Where analytics events and error reports go while no real service is set. */
export class Events {
  private readonly table: Table<{place: number; event: Event}>;
  private next: number;

  constructor(
    database: Database,
    private readonly accounts: Accounts,
  ) {
    this.table = database.table('events');
    this.next = 1 + Math.max(-1, ...this.table.entries().map(([, {place}]) => place));
    accounts.onRemoved((uid, email) => this.forget(email ? [uid, email] : [uid]));
  }

  add(events: Event[]): void {
    for (const event of events) {
      // A device goes on reporting under the id of an account that it has deleted.
      const {userId} = event;
      if (userId && !this.accounts.get(String(userId))) continue;
      this.table.set(String(this.next % KEPT), {place: this.next, event});
      this.next += 1;
    }
  }

  /** The last ones, newest last. */
  all(): Event[] {
    return this.table
      .entries()
      .map(([, entry]) => entry)
      .sort((a, b) => a.place - b.place)
      .map(({event}) => event);
  }

  serve(router: Router): void {
    router.on('GET', '/_events', () => ({json: this.all()}));
    router.on('POST', '/_events', request => {
      this.add(z.array(event).parse(readJson(request)));
      return {};
    });
  }

  private forget(names: string[]): void {
    for (const [key, {event}] of this.table.entries()) {
      const text = JSON.stringify(event);
      if (names.some(name => text.includes(`"${name}"`))) this.table.delete(key);
    }
  }
}
