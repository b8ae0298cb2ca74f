import type {Database, Table} from './database';

export type Json = null | boolean | number | string | Json[] | {[key: string]: Json};
export type JsonObject = {[key: string]: Json};

export const isJsonObject = (value: Json | undefined): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

interface StoredDocument {
  data: JsonObject;
  createdAt: string;
  updatedAt: string;
}

/** The document database: records by path, such as `users/<uid>/languageProgress/th`. */
export class Documents {
  private readonly table: Table<StoredDocument>;
  private readonly changed = new Set<string>();
  private readonly listeners: ((path: string, data: JsonObject) => void)[] = [];
  private lastTime = 0;

  constructor(private readonly database: Database) {
    this.table = database.table('documents');
  }

  get(path: string): StoredDocument | undefined {
    return this.table.get(path);
  }

  read(path: string): JsonObject | undefined {
    return this.table.get(path)?.data;
  }

  write(path: string, data: JsonObject): void {
    const updatedAt = this.now();
    const createdAt = this.table.get(path)?.createdAt ?? updatedAt;
    this.table.set(path, {data, createdAt, updatedAt});
    if (!this.changed.has(path)) {
      this.changed.add(path);
      this.database.whenSynced(() => this.announce(path));
    }
  }

  delete(path: string): void {
    this.table.delete(path);
  }

  deleteAllUnder(path: string): void {
    for (const [key] of this.table.entries()) {
      if (key === path || key.startsWith(`${path}/`)) this.table.delete(key);
    }
  }

  list(): [path: string, document: StoredDocument][] {
    return this.table.entries();
  }

  onChange(listener: (path: string, data: JsonObject) => void): void {
    this.listeners.push(listener);
  }

  /** Times are also versions, so no two are equal. The client sends them back with 9 decimals. */
  now(): string {
    this.lastTime = Math.max(Date.now() * 1000, this.lastTime + 1);
    const milliseconds = new Date(Math.floor(this.lastTime / 1000)).toISOString().slice(0, -1);
    return `${milliseconds}${String(this.lastTime % 1000).padStart(3, '0')}000Z`;
  }

  private announce(path: string): void {
    this.changed.delete(path);
    const data = this.read(path);
    if (data) for (const listener of this.listeners) listener(path, data);
  }
}
