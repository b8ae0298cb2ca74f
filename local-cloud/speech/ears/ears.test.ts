import {join} from 'node:path';
import {CourseContent} from '../../content/courseContent';
import {Ears} from './ears';
import {SoundDecoder} from './soundDecoder';

const course = new CourseContent(join(__dirname, '../../../sample-course/content'));
const ears = new Ears(language => course.recordedLines(language));

test.each([
  ['all of it', 0, 1, true],
  ['the first half', 0, 0.5, false],
  ['the second half', 0.5, 1, false],
])('of a sentence somebody says %s', async (_, from, to, isHeard) => {
  const text = 'I drink coffee every day.';
  const line = course.recordedLines('en').find(line => line.text === text);
  const sound = await new SoundDecoder().decode(line?.mp3 ?? new Uint8Array());
  const part = sound.subarray(from * sound.length, to * sound.length);
  expect(await ears.listen(part, 'en', [text])).toEqual(isHeard ? {text} : {});
});
