/*
 * Loads a course of two levels into a store, bars some units and checks which levels and units are
 * left for the path.
 */
import {configureStore} from '@reduxjs/toolkit';
import {rootReducer} from '@/store/rootReducer';
import {curriculumActions} from '@/store/slices/curriculum';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {selectPathLevels} from './pathLevels';

test('the path leaves out barred units, and a level that has no others', () => {
  const {dispatch, getState} = configureStore({reducer: rootReducer});
  const level = (id: string, units: string[]) => ({id, labelKey: '', units});
  dispatch(
    curriculumActions.setCurriculum({
      languageCode: 'en_th',
      curriculum: {
        version: 1,
        source: '',
        nativeLanguages: ['en'],
        updatedAt: '',
        levels: [level('beginner', ['1', '2']), level('advanced', ['3', '4'])],
      },
    }),
  );
  // The indexes count from 0, so these bar units 1, 2 and 4. Beginner loses both its units;
  // advanced keeps unit 3.
  dispatch(offlineContentActions.setRestrictedUnits([0, 1, 3]));
  expect(selectPathLevels(getState(), 'en', 'th')).toEqual([level('advanced', ['3'])]);
});
