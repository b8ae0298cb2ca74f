import {mkdirSync, readFileSync} from 'node:fs';
import {type FileHandle, open, rename, writeFile} from 'node:fs/promises';
import {join} from 'node:path';
import {setTimeout} from 'node:timers/promises';

/** Table, key and new value; without a value the record is gone. */
export type Change = [table: string, key: string, value?: unknown];

const COMPACT_FROM = 4_000_000;
const LONGEST_SCAN_MS = 5000;

/**
 * Changes in a file, one line for those that belong together. A line counts once it ends in a
 * line break, so whoever is killed while writing loses only what was never confirmed.
 */
export class Journal {
  private file: FileHandle | undefined;
  private size = 0;
  private compactedSize = 0;
  private readonly path: string;

  constructor(private readonly folder: string) {
    mkdirSync(folder, {recursive: true, mode: 0o700});
    this.path = join(folder, 'journal.jsonl');
  }

  read(apply: (change: Change) => void): void {
    for (const line of readLines(this.path)) (JSON.parse(line) as Change[]).forEach(apply);
  }

  async append(changes: Change[]): Promise<void> {
    if (!this.file) throw new Error('The journal is closed');
    const line = Buffer.from(`${JSON.stringify(changes)}\n`);
    await this.file.appendFile(line);
    await this.file.datasync();
    this.size += line.length;
  }

  isLong(): boolean {
    return this.size > Math.max(COMPACT_FROM, 3 * this.compactedSize);
  }

  /** Puts the present state in place of all changes; a kill leaves either the old file or the new. */
  async rewrite(state: Iterable<Change>): Promise<void> {
    const lines: string[] = [];
    for (const change of state) lines.push(`${JSON.stringify([change])}\n`);
    const text = Buffer.from(lines.join(''));
    // It holds keys and password hashes.
    await writeFile(`${this.path}.new`, text, {mode: 0o600, flush: true});
    // Windows replaces no open file.
    await this.close();
    await replaceFile(this.path, `${this.path}.new`);
    await syncFolder(this.folder);
    this.file = await open(this.path, 'a');
    this.size = text.length;
    this.compactedSize = text.length;
  }

  async close(): Promise<void> {
    await this.file?.close();
    this.file = undefined;
  }
}

function readLines(path: string): string[] {
  let text: string;
  try {
    text = readFileSync(path, 'utf8');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
    throw error;
  }
  // What stands after the last line break was cut off by a kill, or is nothing.
  return text.split('\n').slice(0, -1);
}

/** On Windows a virus scanner opens what was just written, and for that moment nobody can move it. */
async function replaceFile(path: string, newer: string): Promise<void> {
  const giveUpAt = Date.now() + LONGEST_SCAN_MS;
  for (;;) {
    try {
      return await rename(newer, path);
    } catch (error) {
      if (process.platform !== 'win32' || Date.now() > giveUpAt) throw error;
      await setTimeout(50);
    }
  }
}

async function syncFolder(folder: string): Promise<void> {
  if (process.platform === 'win32') return; // cannot open a folder
  const handle = await open(folder, 'r');
  await handle.sync();
  await handle.close();
}
