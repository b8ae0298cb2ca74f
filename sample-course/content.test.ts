import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {readLabelFile} from './labels/labelFile';
import {findProblems} from './lib/check';
import {readCourse} from './lib/course';
import {CONTENT, SOURCES} from './lib/folders';
import {describeSounds} from './lib/soundArchive';

test('the app finds every text, sound and picture of the units', () => {
  expect(findProblems()).toEqual([]);
});

test('the files are made from the tables as they stand', () => {
  const {texts, sounds} = readCourse();
  const changed = Object.entries(texts).filter(([path, value]) => {
    const file = join(CONTENT, path);
    return !existsSync(file) || readFileSync(file, 'utf8') !== JSON.stringify(value, null, 1);
  });
  expect(changed.map(([path]) => path)).toEqual([]);
  const spoken = JSON.parse(readFileSync(join(SOURCES, 'spoken.json'), 'utf8'));
  for (const [path, archive] of Object.entries(sounds)) {
    expect([path, spoken[path]]).toEqual([path, describeSounds(archive)]);
  }
});

test('the app has a text for the situation of every dialogue', () => {
  const headers = readCourse().texts['data/text/labels/dialog-headers.json'] as {
    byId: Record<string, {place: string}>;
  };
  const known = readLabelFile('en')?.allIds ?? [];
  const places = Object.values(headers.byId).map(({place}) => place);
  expect(places.filter(place => !known.includes(place))).toEqual([]);
});
