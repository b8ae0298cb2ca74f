import {readFileSync} from 'node:fs';
import type {Database, Table} from '../data/database';
import type {Json, JsonObject} from '../data/documents';

interface Listener {
  path: string;
  callback: (value: Json) => void;
}

/** The realtime database's one tree: what the project's file says, and on it what was written. */
export class RealtimeTree {
  private readonly root: JsonObject;
  private readonly writes: Table<Json>;
  private readonly listeners = new Set<Listener>();

  constructor(
    private readonly database: Database,
    file: string,
  ) {
    this.writes = database.table('realtime');
    this.root = JSON.parse(readFileSync(file, 'utf8'));
    for (const [path, value] of this.writes.entries()) setAt(this.root, namesOf(path), value);
  }

  get(path: string): Json {
    return namesOf(path).reduce<Json>(
      (value, name) =>
        value && typeof value === 'object' && Object.hasOwn(value, name)
          ? ((value as JsonObject)[name] ?? null)
          : null,
      this.root,
    );
  }

  set(path: string, value: Json): void {
    const names = namesOf(path);
    const key = names.join('/');
    for (const [known] of this.writes.entries()) {
      if (known.startsWith(`${key}/`)) this.writes.delete(known);
    }
    this.writes.set(key, value);
    setAt(this.root, names, value);
    this.database.whenSynced(() => this.announce(key));
  }

  /** What stands in the tree beside the project's file. */
  written(): Record<string, Json> {
    return Object.fromEntries(this.writes.entries());
  }

  /** Removes every written node that lies at or below a part of the path with this name. */
  forget(name: string): void {
    for (const [path] of this.writes.entries()) {
      const names = namesOf(path);
      if (!names.includes(name)) continue;
      this.writes.delete(path);
      setAt(this.root, names, null);
      this.database.whenSynced(() => this.announce(path));
    }
  }

  /** Calls back with the value of each change at the path, above or below it. */
  listen(path: string, callback: (value: Json) => void): () => void {
    const listener = {path: namesOf(path).join('/'), callback};
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private announce(changed: string): void {
    for (const {path, callback} of this.listeners) {
      const touches = `${path}/`.startsWith(`${changed}/`) || `${changed}/`.startsWith(`${path}/`);
      if (touches) callback(this.get(path));
    }
  }
}

function namesOf(path: string): string[] {
  return path.split('/').filter(name => name !== '' && name !== '__proto__');
}

/** As in the real service, a node whose value is null is not there. */
function setAt(node: JsonObject, [name = '', ...rest]: string[], value: Json): void {
  if (rest.length === 0) {
    if (value === null) delete node[name];
    else node[name] = value;
    return;
  }
  const known = node[name];
  const inner = known && typeof known === 'object' ? (known as JsonObject) : {};
  node[name] = inner;
  setAt(inner, rest, value);
}
