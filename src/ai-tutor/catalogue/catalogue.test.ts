import {selectAITutorLessonListData} from '@/ai-tutor/lessons/selectors';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {fetchFirebaseContent, readPublishedHash} from '@/content/files/fetchFirebaseContent';
import {readAndCleanupCacheFile} from '@/content/files/storageFiles';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {readAITutorIndexLessons} from './catalogueFiles';
import {fetchAITutorLessons, loadFirstAITutorLesson} from './fetchAITutorLessons';

jest.mock('@/ai-tutor/reporting/reportAITutorError', () => ({reportAITutorError: jest.fn()}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb() {}}));
jest.mock('@/backend/firebase/facade', () => ({
  getDatabaseService: {auth: {get: () => ({currentUser: null})}},
}));
jest.mock('@/content/files/fetchFirebaseContent', () => ({
  fetchFirebaseContent: jest.fn(),
  readPublishedHash: jest.fn(),
}));
jest.mock('@/content/files/storageFiles', () => ({
  downloadStorageFile: async (url: string) => url,
  readAndCleanupCacheFile: jest.fn(),
}));

const reports = () =>
  jest.mocked(reportAITutorError).mock.calls.map(([error]) => (error as Error).message);

/** The published files of Thai by name; the text is the hash, too. */
let files: Record<string, string>;
const INDEX = JSON.stringify([
  {id: 'th-u01', unit: '01'},
  {id: 'th-u02', unit: 2},
]);
const nameOf = (path: string) => path.replace('vantu/content/aiTutor/content/th/', '');

beforeEach(() => {
  jest.clearAllMocks();
  files = {
    'index.json': INDEX,
    'th-u01.json': '{"title":"Coffee","cups":2}',
    'th-u02.json': '{"title":"Taxi"}',
  };
  jest.mocked(readPublishedHash).mockImplementation(async path => files[nameOf(path)] ?? null);
  jest.mocked(fetchFirebaseContent).mockImplementation(async path => {
    const hashKey = files[nameOf(path)] ?? '';
    return {url: path, fileSize: 1, hash: hashKey, hashKey};
  });
  jest.mocked(readAndCleanupCacheFile).mockImplementation(async path => files[nameOf(path)] ?? '');
});

const createStore = () => createLearnerStore({auth: signedIn()});

test.each([
  [{id: 'th-u01', unit: 3}, [{id: 'th-u01', unitStorageId: '3'}], undefined],
  [{id: 'u0101', unit: ''}, [{id: 'u0101'}], undefined],
  [{id: 'th-u01-l02', unit: '1'}, [{id: 'th-u01-l02', unitStorageId: '1'}], undefined],
  [{id: 'th-u01', unit: ''}, [], 'AI Tutor index: invalid lesson entry at 0'],
  [{id: 'th-u01'}, [], 'AI Tutor index: lesson th-u01 has no unit'],
  [{id: 'th-u1', unit: '1'}, [], 'AI Tutor index: invalid lesson entry at 0'],
  [{id: 'u101'}, [], 'AI Tutor index: invalid lesson entry at 0'],
])('of %j the index gives %j', (element, entries, report) => {
  expect(readAITutorIndexLessons([element], 'th')).toEqual(entries);
  expect(reports()).toEqual(report ? [report] : []);
});

test('of two lessons with one id the first stays', () => {
  const twice = [
    {id: 'th-u01', unit: '1'},
    {id: 'th-u01', unit: '2'},
  ];
  expect(readAITutorIndexLessons(twice, 'th')).toEqual([{id: 'th-u01', unitStorageId: '1'}]);
  expect(reports()).toEqual(['AI Tutor index: duplicate lesson id th-u01']);
});

test('all who ask share one download, and later only what has changed is fetched', async () => {
  const {dispatch, getState} = createStore();
  const [{lesson}] = await Promise.all([
    dispatch(loadFirstAITutorLesson()),
    dispatch(fetchAITutorLessons()),
  ]);
  expect(lesson?.content).toEqual({title: 'Coffee', cups: 2});
  expect(readAndCleanupCacheFile).toHaveBeenCalledTimes(3);
  expect(selectAITutorLessonListData(getState())).toEqual([
    ['Coffee'],
    'th-u01',
    ['Taxi'],
    'th-u02',
  ]);

  files['th-u02.json'] = '{"title":"Train"}';
  const {lessonListByLanguage} = getState().aiTutor;
  await dispatch(fetchAITutorLessons());
  expect(
    jest
      .mocked(readAndCleanupCacheFile)
      .mock.calls.slice(3)
      .map(([path]) => nameOf(path)),
  ).toEqual(['index.json', 'th-u02.json']);
  expect(getState().aiTutor.lessons.map(({content}) => content.title)).toEqual(['Coffee', 'Train']);
  expect(getState().aiTutor.lessonListByLanguage).toEqual(lessonListByLanguage);
});

test('what the device has outlives a damaged file, but not a lesson that was taken away', async () => {
  const {dispatch, getState} = createStore();
  await dispatch(fetchAITutorLessons());
  files = {'index.json': INDEX, 'th-u01.json': '{"title":1}'};
  await dispatch(fetchAITutorLessons());
  expect(selectAITutorLessonListData(getState())).toEqual([['Coffee'], 'th-u01']);
  expect(reports()).toEqual([
    'AI Tutor lesson th-u02 details not found',
    expect.stringContaining('Malformed AI Tutor lesson th-u01: title '),
  ]);
});

test('without a connection the stored list stays, and an empty device says so', async () => {
  const {dispatch, getState} = createStore();
  const failed = async () => {
    throw new Error('No connection');
  };
  const goOffline = () => {
    jest.mocked(readPublishedHash).mockResolvedValue(undefined);
    jest.mocked(fetchFirebaseContent).mockImplementation(failed);
  };
  await dispatch(fetchAITutorLessons());
  goOffline();
  expect(await dispatch(fetchAITutorLessons())).toBeUndefined();
  expect(selectAITutorLessonListData(getState())).toHaveLength(4);

  expect(await createStore().dispatch(fetchAITutorLessons())).toBe(
    'Failed to fetch AI Tutor lessons',
  );
  expect(getState().aiTutor.isFetchingLessons).toBe(false);
});
