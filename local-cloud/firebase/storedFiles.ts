import {createHash, randomBytes} from 'node:crypto';
import {existsSync, readdirSync} from 'node:fs';
import {mkdir, readdir, readFile, rm, stat, writeFile} from 'node:fs/promises';
import {extname, join} from 'node:path';
import {AVAILABLE_LOCALES, DEFAULT_LANGUAGE_CODE} from '@/lib/appConstants';
import {readLabelFile} from '../../sample-course/labels/labelFile';
import type {Database, Table} from '../data/database';
import {pathInside} from '../data/pathInside';

/** What a client is told of a file, in the storage service's own words. */
interface FileDescription {
  name: string;
  bucket: string;
  generation: string;
  metageneration: string;
  size: string;
  md5Hash: string;
  contentType: string;
  timeCreated: string;
  updated: string;
  downloadTokens: string;
}

const LABELS_TIME = '2026-01-01T00:00:00.000Z';

const TYPES: Record<string, string> = {
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.zip': 'application/zip',
};

/** The project's own content, as it stands in its folder, and what learners uploaded. */
export class StoredFiles {
  private readonly uploads: Table<FileDescription>;
  private readonly uploadFolder: string;
  private readonly described = new Map<string, FileDescription>();

  constructor(
    private readonly database: Database,
    dataFolder: string,
    private readonly contentFolder: string,
  ) {
    this.uploads = database.table('uploads');
    this.uploadFolder = join(dataFolder, 'uploads');
    this.deleteUnknown();
  }

  isUpload(name: string): boolean {
    return this.uploads.get(name) !== undefined;
  }

  /** Everybody reads the project's content, but only who has its address a learner's picture. */
  isOpen(name: string, token: string | null): boolean {
    const upload = this.uploads.get(name);
    return !upload || upload.downloadTokens === token;
  }

  async describe(name: string, bucket: string): Promise<FileDescription | null> {
    const upload = this.uploads.get(name);
    if (upload) return upload;
    const labels = readLabels(name);
    if (labels) return describe(name, bucket, labels, LABELS_TIME);
    const path = this.contentPath(name);
    const info = path ? await stat(path).catch(() => null) : null;
    if (!path || !info?.isFile()) return null;
    const updated = info.mtime.toISOString();
    const known = this.described.get(name);
    if (known?.updated === updated && known.size === String(info.size)) return known;
    const description = describe(name, bucket, await readFile(path), updated);
    this.described.set(name, description);
    return description;
  }

  /** The names in a folder of the project's content. */
  async list(folder: string): Promise<string[]> {
    const path = this.contentPath(folder);
    return path ? readdir(path).catch(() => []) : [];
  }

  async read(name: string): Promise<Buffer | null> {
    const labels = readLabels(name);
    if (labels) return labels;
    const upload = this.uploads.get(name);
    const path = upload ? this.uploadPath(upload) : this.contentPath(name);
    return path ? readFile(path).catch(() => null) : null;
  }

  /** The bytes are on the disk before the file is known, as with every other write. */
  async save(
    name: string,
    bucket: string,
    bytes: Buffer,
    contentType?: string,
  ): Promise<FileDescription> {
    const now = new Date().toISOString();
    const description = {
      ...describe(name, bucket, bytes, now),
      ...(contentType ? {contentType} : {}),
      generation: String(Date.now() * 1000),
      downloadTokens: randomBytes(16).toString('hex'),
    };
    await mkdir(this.uploadFolder, {recursive: true});
    await writeFile(this.uploadPath(description), bytes, {flush: true});
    this.remove(name);
    this.uploads.set(name, description);
    return description;
  }

  remove(name: string): void {
    const upload = this.uploads.get(name);
    if (!upload) return;
    this.uploads.delete(name);
    this.database.whenSynced(() => deleteFile(this.uploadPath(upload)));
  }

  /** A cloud that is killed may leave a file that no record names, or no longer. */
  private deleteUnknown(): void {
    const names = existsSync(this.uploadFolder) ? readdirSync(this.uploadFolder) : [];
    const known = new Set(this.uploads.entries().map(([, upload]) => this.uploadPath(upload)));
    for (const name of names.filter(name => /^[\da-f]{64}/.test(name))) {
      const path = join(this.uploadFolder, name);
      if (!known.has(path)) deleteFile(path);
    }
  }

  private contentPath(name: string): string | null {
    return pathInside(this.contentFolder, name);
  }

  private uploadPath({name, generation}: FileDescription): string {
    const id = createHash('sha256').update(`${name} ${generation}`).digest('hex');
    return join(this.uploadFolder, id);
  }
}

/** The next start tries again. */
function deleteFile(path: string): void {
  void rm(path, {force: true}).catch(() => {});
}

/**
 * Interface texts are kept as plain lists, from which the file that the app downloads is made. Any
 * language that a device may have gets one, if need be with the English texts.
 */
function readLabels(name: string): Buffer | null {
  const locale = /^data\/text\/labels\/([\w-]+)\.json$/.exec(name)?.[1] ?? '';
  const file =
    readLabelFile(locale) ??
    (AVAILABLE_LOCALES.includes(locale) ? readLabelFile(DEFAULT_LANGUAGE_CODE) : undefined);
  return file ? Buffer.from(JSON.stringify(file)) : null;
}

function describe(name: string, bucket: string, bytes: Buffer, time: string): FileDescription {
  const md5 = createHash('md5').update(bytes).digest();
  return {
    name,
    bucket,
    // Follows from the content, so that a fresh copy of the project has the same.
    generation: String(md5.readUIntBE(0, 6)),
    metageneration: '1',
    size: String(bytes.length),
    md5Hash: md5.toString('base64'),
    contentType: TYPES[extname(name)] ?? 'application/octet-stream',
    timeCreated: time,
    updated: time,
    downloadTokens: md5.toString('hex'),
  };
}
