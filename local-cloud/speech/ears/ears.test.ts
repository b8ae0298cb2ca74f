import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {CourseContent} from '../../content/courseContent';
import {Ears} from './ears';
import {SoundDecoder} from './soundDecoder';

const course = new CourseContent(join(__dirname, '../../../sample-course/content'));
const ears = new Ears(language => course.recordedLines(language));
const decoder = new SoundDecoder();

test.each([
  ['all of it', 'I drink coffee every day.', 0, 1, true],
  ['the first half', 'I drink coffee every day.', 0, 0.5, false],
  ['the second half', 'I drink coffee every day.', 0.5, 1, false],
  ['"a teacher"', 'I am a teacher.', 0.3, 1, false],
])('somebody says %s of "%s"', async (_, text, from, to, isHeard) => {
  const line = course.recordedLines('en').find(line => line.text === text);
  const sound = await decoder.decode(line?.mp3 ?? new Uint8Array());
  const part = sound.subarray(from * sound.length, to * sound.length);
  expect(await ears.listen(part, 'en', [text])).toEqual(isHeard ? {text} : {});
});

test('a short word is heard in a voice that is new to the ears', async () => {
  const sound = await decoder.decode(readFileSync(join(__dirname, 'gift.mp3')));
  expect(await ears.listen(sound, 'en', ['gift'])).toEqual({text: 'gift'});
  expect(await ears.listen(sound, 'en', ['water'])).toEqual({});
});

test('the ears know what learners are to say in a course for one pair of languages', () => {
  const texts = course.recordedLines('th').map(({text}) => text);
  expect(texts).toEqual(expect.arrayContaining(['ทางออก', 'ทางออก อยู่ ทาง ขวา']));
});
