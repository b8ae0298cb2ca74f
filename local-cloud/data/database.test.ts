import {appendFileSync, mkdtempSync, readFileSync, statSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {Database} from './database';

// As on Windows, which replaces no open file.
jest.mock('node:fs/promises', () => {
  const real = jest.requireActual('node:fs/promises');
  const openFiles = new Map<object, string>();
  return {
    ...real,
    async open(path: string, ...rest: unknown[]) {
      const file = await real.open(path, ...rest);
      openFiles.set(file, path);
      file.on('close', () => openFiles.delete(file));
      return file;
    },
    async rename(from: string, to: string) {
      if ([...openFiles.values()].includes(to)) throw new Error(`EPERM: ${to} is open`);
      await real.rename(from, to);
      for (const [file, path] of openFiles) if (path === from) openFiles.set(file, to);
    },
  };
});

test('a line that was cut off is dropped, and later ones are whole again', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantu-journal-'));
  const first = await Database.open(folder);
  first.table('words').set('a', 1);
  await first.close();
  appendFileSync(join(folder, 'journal.jsonl'), '[["words","a",2],["wor');

  const second = await Database.open(folder);
  expect(second.table('words').entries()).toEqual([['a', 1]]);
  second.table('words').set('b', 2);
  await second.close();
  const third = await Database.open(folder);
  expect(third.table('words').entries()).toEqual([
    ['a', 1],
    ['b', 2],
  ]);
  await third.close();
});

test('the journal does not grow with every change of the same record', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantu-journal-'));
  const database = await Database.open(folder);
  const text = 'x'.repeat(1_000_000);
  for (let i = 0; i < 12; i += 1) {
    database.table('texts').set('only', text + i);
    await database.synced();
  }
  await database.close();
  expect(readFileSync(join(folder, 'journal.jsonl')).length).toBeLessThan(6_000_000);
  const again = await Database.open(folder);
  expect(again.table('texts').get('only')).toBe(`${text}11`);
  await again.close();
});

// Windows goes by who owns the folder around it.
const hasModes = process.platform !== 'win32';
(hasModes ? test : test.skip)('nobody else on the machine reads what the cloud keeps', async () => {
  const folder = join(mkdtempSync(join(tmpdir(), 'vantu-journal-')), 'new');
  const database = await Database.open(folder);
  await database.close();
  const modeOf = (path: string) => (statSync(path).mode & 0o777).toString(8);
  expect([modeOf(folder), modeOf(join(folder, 'journal.jsonl'))]).toEqual(['700', '600']);
});
