import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {nativeLanguageUpdated, targetLanguageUpdated} from '@/store/learnerActions';
import type {RootState} from '@/store/rootReducer';
import {updateRemoteConfig} from '@/store/slices/configs';
import {contentDataActions} from '@/store/slices/contentData';
import {curriculumActions} from '@/store/slices/curriculum';
import {grammarAndCultureActions} from '@/store/slices/grammarAndCulture';
import {store} from '@/store/store';
import {getUnitContentHashes} from './contentHashes';
import {getAllUnitContent} from './contentItems';
import {
  getAllLearntGrammarContent,
  getGrammarContentForCurriculumUnits,
  selectHasVisibleLearntExamsForCurriculum,
} from './learntContent';
import {selectCourseLearnedStatus, selectLearntGrammarContent} from './uniqueCourse';
import {selectSpecificTargetWords, selectWrittenNumbers} from './unitContent';

const LESSONS = [{a0101000: {original: 'one'}}, {a0102000: {original: 'two'}}];

const setLevels = (levels: string[][]) =>
  store.dispatch(
    curriculumActions.setCurriculum({
      languageCode: 'en_th',
      curriculum: {
        version: 1,
        source: '',
        nativeLanguages: [],
        updatedAt: '',
        levels: levels.map(units => ({id: '', labelKey: '', units})),
      },
    }),
  );

/** The store with other learnt units. */
function learnt(progress: object, course: object = {}): RootState {
  const state = store.getState();
  return {
    ...state,
    profileProgress: {...state.profileProgress, ...progress},
    course: {...state.course, ...course},
  };
}

beforeAll(() => {
  store.dispatch(nativeLanguageUpdated('en'));
  store.dispatch(targetLanguageUpdated('th'));
});

test.each([
  ['a list', LESSONS],
  ['a map', {...LESSONS}],
  ['a text', JSON.stringify(LESSONS)],
])('words stored as %s are read alike, and the same list each time', (_, content) => {
  store.dispatch(contentDataActions.setTargetWords({unit: '01', content, hash: 'a'}));
  const words = selectSpecificTargetWords(store.getState(), '01');
  expect(words).toEqual(LESSONS);
  store.dispatch(contentDataActions.setTargetWords({unit: '02', content: [], hash: 'b'}));
  expect(selectSpecificTargetWords(store.getState(), '01')).toBe(words);
});

test('a unit that is not on the device is empty', () => {
  expect(selectSpecificTargetWords(store.getState(), '09')).toEqual([]);
  expect(selectSpecificTargetWords(store.getState(), '09', true)).toEqual([]);
  expect(selectWrittenNumbers(store.getState(), '09')).toEqual({});
});

test('texts of words and sentences by id', () => {
  expect(
    getAllUnitContent(
      [{a: {original: 'A', transcript: ''}, b: {}}],
      [{c: {original: 'C', transcript: ''}, d: {x: {original: 'D'}} as object}],
    ),
  ).toEqual({
    a: {original: 'A', transcript: null},
    b: {original: '', transcript: null},
    c: {original: 'C', transcript: ''},
    d: {original: 'D', transcript: null},
  });
});

test('the sounds of a unit are found under both forms of its id', () => {
  store.dispatch(contentDataActions.setUnitSounds({unit: '01', content: {}, hash: 'sounds'}));
  const hashes = getUnitContentHashes('1', false)(store.getState());
  expect(hashes[8]).toBe('sounds');
  expect(Object.keys(hashes)).toHaveLength(9);
});

test('a review exam needs two learnt exams that the course still has', () => {
  const canReview = (...learntExamsIDs: string[]) =>
    selectHasVisibleLearntExamsForCurriculum(learnt({learntExamsIDs}));
  expect(canReview('03')).toBe(true);
  setLevels([
    ['1', '2'],
    ['3', '4'],
  ]);
  expect(canReview('03', '12')).toBe(false);
  expect(canReview('03', '04')).toBe(true);
});

test('learnt grammar comes in the order of the path, each course for itself', () => {
  const note = (unit: string, lesson: string) => ({unit, lesson, slug: '', title: '', html: ''});
  store.dispatch(
    grammarAndCultureActions.fetchGrammarTitles({
      '0102': note('01', '02'),
      '0101': note('01', '01'),
      '0100': note('01', '00'),
      '0301': note('03', '01'),
      enth0101: note('01', 'unique'),
    }),
  );
  setLevels([['3', '2'], ['1']]);
  const state = learnt({learntGrammarsIDs: ['01', '03']}, {learntCourseGrammarsIDs: ['01']});
  const titles = (notes: {unit: string; lesson: string}[] | null) =>
    notes?.map(({unit, lesson}) => `${unit}/${lesson}`);
  expect(titles(getAllLearntGrammarContent(state))).toEqual(['01/01', '01/02', '03/01']);
  expect(titles(getGrammarContentForCurriculumUnits(state))).toEqual(['03/01', '01/01', '01/02']);
  expect(titles(selectLearntGrammarContent(state))).toEqual(['01/unique']);
});

test('without the pair in the remote list there is no unique course', () => {
  const isLearnt = () => selectCourseLearnedStatus(learnt({}, {learntCourseIDs: ['01']}));
  store.dispatch(updateRemoteConfig({...REMOTE_CONFIG_DEFAULTS, uniqueCourseLanguages: ['enth']}));
  expect(isLearnt()).toBe(true);
  store.dispatch(updateRemoteConfig({...REMOTE_CONFIG_DEFAULTS, uniqueCourseLanguages: []}));
  expect(isLearnt()).toBe(false);
});
