import {randomUUID} from 'node:crypto';
import {readFileSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';

interface Holder {
  id: string;
  url: string;
}

export class FolderInUse extends Error {}

/** Two clouds on one folder would overwrite each other's journal. */
export class FolderLock {
  readonly id = randomUUID();
  private readonly file: string;

  constructor(private readonly folder: string) {
    this.file = join(folder, 'running.json');
  }

  /** A killed cloud leaves its note behind, so only one that still answers counts. */
  async check(): Promise<void> {
    const holder = this.read();
    if (holder && (await isRunning(holder))) {
      throw new FolderInUse(
        `Vantu already runs at ${holder.url} with the folder ${this.folder}; VANTU_DATA names another`,
      );
    }
  }

  hold(url: string): void {
    writeFileSync(this.file, JSON.stringify({id: this.id, url} satisfies Holder));
  }

  private read(): Holder | null {
    try {
      return JSON.parse(readFileSync(this.file, 'utf8'));
    } catch {
      return null;
    }
  }
}

async function isRunning({id, url}: Holder): Promise<boolean> {
  try {
    const response = await fetch(`${url}/health`, {signal: AbortSignal.timeout(5000)});
    return ((await response.json()) as {id?: string}).id === id;
  } catch (error) {
    return (error as Error).name === 'TimeoutError'; // busy, but there
  }
}
