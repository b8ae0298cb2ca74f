import {type Change, Journal} from './journal';

/** Records by key. What `get` returns is never changed in place: `set` a new value. */
export interface Table<T> {
  get(key: string): T | undefined;
  set(key: string, value: T): void;
  delete(key: string): void;
  entries(): [key: string, value: T][];
}

/**
 * The cloud's whole state: tables in memory, each change also in a journal. The changes of one turn
 * of the event loop belong together: after a kill either all of them are there or none.
 */
export class Database {
  private readonly tables = new Map<string, Map<string, unknown>>();
  private readonly journal: Journal;
  private changes: Change[] = [];
  private tasks: (() => void)[] = [];
  private isPastUnwanted = false;
  private written: Promise<void> = Promise.resolve();

  private constructor(folder: string) {
    this.journal = new Journal(folder);
  }

  static async open(folder: string): Promise<Database> {
    const database = new Database(folder);
    database.journal.read(change => database.apply(change));
    await database.journal.rewrite(database.state());
    return database;
  }

  table<T>(name: string): Table<T> {
    const records = this.records(name) as Map<string, T>;
    return {
      get: key => records.get(key),
      set: (key, value) => this.change([name, key, value]),
      delete: key => {
        if (records.has(key)) this.change([name, key]);
      },
      entries: () => [...records],
    };
  }

  /** Resolves when everything changed so far is on the disk; nobody is told of it before. */
  synced(): Promise<void> {
    if (this.changes.length > 0) {
      const {changes, tasks, isPastUnwanted} = this;
      this.changes = [];
      this.tasks = [];
      this.isPastUnwanted = false;
      // After a failed write nothing more is confirmed, or the journal would have a gap.
      this.written = this.written.then(async () => {
        await this.journal.append(changes);
        if (isPastUnwanted || this.journal.isLong()) await this.journal.rewrite(this.state());
        for (const task of tasks) task();
      });
    }
    return this.written;
  }

  /** What this turn deletes leaves the disk, too, instead of staying in earlier lines of the journal. */
  forgetPast(): void {
    this.isPastUnwanted = true;
  }

  /** Runs something once the changes of this turn are on the disk. */
  whenSynced(task: () => void): void {
    this.tasks.push(task);
  }

  async close(): Promise<void> {
    await this.synced();
    await this.journal.close();
  }

  private change(change: Change): void {
    this.apply(change);
    this.changes.push(change);
  }

  private apply([name, key, value]: Change): void {
    if (value === undefined) this.records(name).delete(key);
    else this.records(name).set(key, value);
  }

  private records(name: string): Map<string, unknown> {
    const known = this.tables.get(name);
    if (known) return known;
    const records = new Map<string, unknown>();
    this.tables.set(name, records);
    return records;
  }

  private *state(): Iterable<Change> {
    for (const [name, records] of this.tables) {
      for (const [key, value] of records) yield [name, key, value];
    }
  }
}
