import {createLearnerStore} from '@/progress/testing';
import type {FavoriteWord} from '@/store/slices/saveToFavorite';
import {loadMoreFavoriteWords} from './loadMoreFavoriteWords';
import {
  getAssetsFromFavorites,
  getDownloadStatusForCoursesAndUnits,
  savedWordByUnit,
} from './savedWordLists';

const mockStarted: string[] = [];
jest.mock('@/content/download/fetchUnitContent', () => ({
  fetchUnitContent: (unit: string) => async () => mockStarted.push(unit),
}));
jest.mock('@/content/china/fetchChinaUnitContent', () => ({
  fetchChinaUnitContent: () => async () => {},
}));
jest.mock('@/content/unique-course/downloadSpecificUnitContent', () => ({
  downloadSpecificUnitContent: (unit: string) => async () => mockStarted.push(`unique ${unit}`),
}));

const word = (name: string): FavoriteWord => {
  const text = {name, original: '', transcript: '', translated: ''};
  return {assets: {one: text, two: text}, soundFiles: {soundFileOne: name}};
};

const WORDS = {
  a0301001: word('a0301001'),
  a0301002: true,
  a0302001: true,
  a0101001: word('a0101001'),
  enth0101001: word('enth0101001'),
  enth0201001: true,
  b0101001: true,
  nonsense: true,
} as const;

test('saved words count for their unit, those of a unique course together', () => {
  expect(savedWordByUnit(WORDS, ['enth'])).toEqual({0: 2, 1: 1, 3: 3});
});

test('a unit waits for its content while one of its words has no texts', () => {
  expect(getDownloadStatusForCoursesAndUnits(WORDS)).toEqual({
    unitsNeedToDownload: ['01', '03'],
    unitsAlreadyDownloaded: ['01', '03'],
    coursesNeedToDownload: ['02'],
    coursesAlreadyDownloaded: ['01'],
  });
});

test('words of unique courses come first, each course in its order', () => {
  const names = getAssetsFromFavorites(WORDS).map(({one}) => one.name);
  expect(names).toEqual(['enth0101001', 'a0101001', 'a0301001']);
});

const units = (count: number) => Array.from({length: count}, (_, unit) => String(unit));
test.each([
  {course: 2, normal: 7, started: [3, 2]},
  {course: 6, normal: 7, started: [0, 6]},
  {course: 0, normal: 4, started: [4, 0]},
])('loads a few units at a time: %j', async ({course, normal, started}) => {
  mockStarted.length = 0;
  const waiting = {coursesNeedToDownload: units(course), unitsNeedToDownload: units(normal)};
  await createLearnerStore({}).dispatch(loadMoreFavoriteWords(waiting));
  const unique = mockStarted.filter(unit => unit.startsWith('unique'));
  expect([mockStarted.length - unique.length, unique.length]).toEqual(started);
});
