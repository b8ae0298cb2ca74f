import {fetchFirebaseContent} from '@/content/files/fetchFirebaseContent';
import {readAndCleanupCacheFile} from '@/content/files/storageFiles';
import {resolveCourseCompletion} from './courseCompletion';
import {fetchWordsByUnit} from './fetchWordsByUnit';
import {getFinishedVocabularyLessons, sumWordsLearned} from './wordsLearned';

jest.mock('@/content/files/fetchFirebaseContent', () => ({fetchFirebaseContent: jest.fn()}));
jest.mock('@/content/files/storageFiles', () => ({
  downloadStorageFile: async (url: string) => url,
  readAndCleanupCacheFile: jest.fn(),
}));

const level = (id: string, earnedLessons: number, totalLessons: number) => ({
  id,
  labelKey: `name_of_${id}`,
  earnedLessons,
  totalLessons,
});
const ofLevel = (id: string, percent: number) => ({
  percent,
  scope: `level_${id}`,
  levelId: id,
  levelLabelKey: `name_of_${id}`,
});

test.each([
  ['half of the course', [level('a', 20, 20), level('b', 0, 20)], {percent: 50, scope: 'course'}],
  ['less than half', [level('a', 18, 20), level('b', 1, 20)], ofLevel('b', 5)],
  ['halves go up', [level('a', 1, 8), level('b', 0, 20)], ofLevel('a', 13)],
  ['nothing yet', [level('a', 0, 8), level('b', 0, 20)], ofLevel('a', 0)],
  ['no course', [], {percent: 0, scope: 'course'}],
])('how much is completed: %s', (_, levels, completion) =>
  expect(resolveCourseCompletion(levels)).toEqual(completion),
);

test('words count for finished lessons that teach them, also when a unit that is gone taught the same', () => {
  const levels = [{id: 'a', labelKey: '', units: ['1', '2', '3']}];
  const crowns = {1: {1: 3, 3: 1, 5: 3}, 2: {7: 2}, 90: {2: 1}};
  const finished = getFinishedVocabularyLessons(levels as never, crowns, [{unitIds: ['3', '90']}]);
  expect(finished).toEqual([
    {unitId: '1', lessonIds: ['1', '3']},
    {unitId: '3', lessonIds: ['2']},
  ]);
  expect(sumWordsLearned(finished, {1: [{a: 1, b: 1}, {c: 1}, {d: 1}]})).toBe(3);
});

describe('the words of the units', () => {
  const found = async (url: string) => ({url, hash: '', hashKey: '', fileSize: 1});

  test('come as a list or as an object, and a unit may have none', async () => {
    jest.mocked(fetchFirebaseContent).mockImplementation(async path => {
      if (path.endsWith('/3.json')) throw new Error(`storage/object-not-found: ${path}`);
      return found(path);
    });
    jest
      .mocked(readAndCleanupCacheFile)
      .mockImplementation(async path => (path.endsWith('/1.json') ? '[{"a":1}]' : '{"0":{"b":1}}'));
    expect(await fetchWordsByUnit('th', ['01', '2', '3'])).toEqual({
      '01': [{a: 1}],
      2: [{b: 1}],
      3: [],
    });
    expect(fetchFirebaseContent).toHaveBeenCalledWith(
      'vantu/content/courses/th/words/1.json',
      undefined,
      2,
    );
  });

  test('are asked for once more before the failure is told', async () => {
    jest.mocked(fetchFirebaseContent).mockImplementation(found);
    const error = '{"error":{"code":503}}';
    jest.mocked(readAndCleanupCacheFile).mockReset();
    jest.mocked(readAndCleanupCacheFile).mockResolvedValueOnce(error).mockResolvedValueOnce('[]');
    expect(await fetchWordsByUnit('th', ['1'])).toEqual({1: []});
    jest.mocked(readAndCleanupCacheFile).mockResolvedValue(error);
    await expect(fetchWordsByUnit('th', ['1'])).rejects.toThrow('holds an error');
  });
});
