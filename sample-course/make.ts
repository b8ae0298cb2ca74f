import {existsSync, mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import {dirname, join} from 'node:path';
import {unzipSync} from 'fflate';
import {findProblems} from './lib/check';
import {readCourse} from './lib/course';
import {CONTENT, SOURCES} from './lib/folders';
import {SCRIPT_FOLDER, SCRIPT_SOUNDS} from './lib/script';
import {describeSounds, makeArchive, type Spoken, zipFiles} from './lib/soundArchive';
import {Synthesiser} from './lib/speech';
import {uniqueCoursePictures} from './lib/uniqueCourses';

/** What the sounds said when they were made last, so that only changed texts are spoken again. */
const SPOKEN = join(SOURCES, 'spoken.json');

async function make() {
  const {texts, sounds} = readCourse();
  for (const [path, value] of Object.entries(texts)) write(path, JSON.stringify(value, null, 1));

  const spoken: Record<string, Spoken> = existsSync(SPOKEN)
    ? JSON.parse(readFileSync(SPOKEN, 'utf8'))
    : {};
  const synthesiser = await Synthesiser.start();
  try {
    for (const [path, archive] of Object.entries(sounds)) {
      write(path, await makeArchive(join(CONTENT, path), archive, spoken[path] ?? {}, synthesiser));
      spoken[path] = describeSounds(archive);
      writeFileSync(SPOKEN, `${JSON.stringify(spoken, null, 2)}\n`);
    }
  } finally {
    synthesiser.stop();
  }

  // A letter that is tapped before the archive has come is fetched alone.
  const letters = unzipSync(readFileSync(join(CONTENT, SCRIPT_SOUNDS)));
  for (const [name, sound] of Object.entries(letters)) write(`${SCRIPT_FOLDER}/${name}`, sound);

  for (const [path, pictures] of Object.entries(uniqueCoursePictures())) {
    write(path, zipFiles(pictures));
  }

  const problems = findProblems();
  for (const problem of problems) console.error(problem);
  process.exitCode = problems.length > 0 ? 1 : 0;
}

/** Leaves files alone that are the same, since a new time is a change, too. */
function write(path: string, content: string | Uint8Array) {
  const file = join(CONTENT, path);
  const bytes = Buffer.from(content);
  if (existsSync(file) && readFileSync(file).equals(bytes)) return;
  mkdirSync(dirname(file), {recursive: true});
  writeFileSync(file, bytes);
  console.log(path);
}

void make();
