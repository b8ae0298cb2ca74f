import {nativeLanguageUpdated, targetLanguageUpdated} from '@/store/learnerActions';
import {curriculumActions} from '@/store/slices/curriculum';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {store} from '@/store/store';
import {findEntries, selectSearchEntries} from './searchEntries';

function listed(isSearchUnit: boolean, searchText = '') {
  const entries = findEntries(selectSearchEntries(store.getState(), isSearchUnit), searchText);
  return entries.map(({kind, number}) => `${kind} ${number}`);
}

beforeAll(() => {
  store.dispatch(nativeLanguageUpdated('en'));
  store.dispatch(targetLanguageUpdated('th'));
});

test('units stand in the order of the path, behind the unique course of the language pair', () => {
  expect(listed(true)).toEqual(['uniqueCourse 1']);
  const levels = [['61', '2'], ['1']].map(units => ({id: '', labelKey: '', units}));
  const curriculum = {version: 1, source: '', nativeLanguages: [], updatedAt: '', levels};
  store.dispatch(curriculumActions.setCurriculum({languageCode: 'en_th', curriculum}));
  expect(listed(true)).toEqual(['uniqueCourse 1', 'unit 61', 'unit 2', 'unit 1']);
  store.dispatch(targetLanguageUpdated('fr'));
  expect(listed(true)).toEqual([]);
  store.dispatch(targetLanguageUpdated('th'));
});

test('a text is found anywhere in a title, in capitals, too', () => {
  expect(listed(true, 'GREET')).toEqual(['unit 61']);
  expect(listed(false, 'greet')).toEqual(['dialogue 1']);
  expect(listed(false, 'no such title')).toEqual([]);
  expect(
    findEntries([{kind: 'unit', number: 1, title: 'คำแรก', isHidden: false}], 'แรก'),
  ).toHaveLength(1);
});

test('a unit that the learner’s organisation withholds is hidden', () => {
  store.dispatch(offlineContentActions.setRestrictedUnits([1]));
  const hidden = selectSearchEntries(store.getState(), true).filter(({isHidden}) => isHidden);
  expect(hidden).toMatchObject([{kind: 'unit', number: 2}]);
});
