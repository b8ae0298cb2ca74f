import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {findTyped} from '../local-cloud/tutor/lesson/typedAnswer';
import {readLabelFile} from './labels/labelFile';
import {findProblems} from './lib/check';
import {readCourse} from './lib/course';
import {CONTENT, SOURCES} from './lib/folders';
import {describeSounds} from './lib/soundArchive';
import {TUTOR_SCRIPT, type TutorScript} from './lib/tutorScript';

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

test('the tutor takes every answer of her tables, and none that she taught for something else', () => {
  const {lessons} = readCourse().texts[TUTOR_SCRIPT] as TutorScript;
  for (const {scene} of Object.values(lessons)) {
    const tasksOf = (typed: string) =>
      scene.steps.filter(({answer}) => findTyped(typed, answer.spoken)).map(({task}) => task);
    for (const {task, answer} of scene.steps) {
      for (const {th, ro} of answer.spoken) {
        expect([th, tasksOf(th)]).toEqual([th, expect.arrayContaining([task])]);
        expect([ro, tasksOf(ro)]).toEqual([ro, expect.arrayContaining([task])]);
      }
      expect(tasksOf(answer.th)).toEqual([task]);
    }
    expect(tasksOf('ครับ')).toEqual([]);
  }
});

test.each([
  ['เอากาแฟหนึ่งแก้วครับ', true],
  ['กาแฟร้อนครับ', true],
  ['สวัสดีค่ะ รับกาแฟเย็นค่ะ', true],
  ['yak dai kafae ron krap', true],
  ['ไม่เอากาแฟครับ', false],
  ['เอาชาร้อนครับ', false],
])('who asks the tutor for a coffee with "%s" is understood: %s', (typed, isUnderstood) => {
  const {lessons} = readCourse().texts[TUTOR_SCRIPT] as TutorScript;
  const coffee = lessons['th-u01']?.scene.steps[0].answer.spoken ?? [];
  expect(Boolean(findTyped(typed, coffee))).toBe(isUnderstood);
});

test.each([
  ['th-u01', 'สวัสดีครับ ขอกาแฟดำครับ'],
  ['th-u02', 'เอามะม่วงสองลูก'],
  ['th-u03', 'pai rongraem glai talay krap'],
  ['th-u06', 'หาเสื้อสีฟ้าค่ะ'],
])('in %s, "%s" answers the next question of the tutor, too', (lesson, typed) => {
  const {lessons} = readCourse().texts[TUTOR_SCRIPT] as TutorScript;
  const [first, second] = (lessons[lesson]?.scene.steps ?? []).map(({answer}) =>
    findTyped(typed, answer.spoken),
  );
  expect(first).toEqual({...second, en: first?.en});
});
