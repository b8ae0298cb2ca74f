import {GLOBAL_REDUCER_ACTION} from './actionTypes';
import {updatedUserData} from './learnerActions';
import {configureStoreServices} from './services';
import {updateRemoteConfig} from './slices/configs';
import {fetchCourseCrowns} from './slices/course';
import {fetchedGlobalLabels, fetchedLanguageCourses, openAppFirstTime} from './slices/global';
import {uiActions} from './slices/ui';
import {store} from './store';

beforeEach(() => {
  jest.useFakeTimers();
});

const labelFile = (text: string) => ({
  content: {allIds: ['btn_cancel'], byId: {btn_cancel: {content: text}}},
});
const cancelLabel = () => store.getState().global.globalLabels.btn_cancel;

test('downloaded texts arrive 150 ms later and can be taken back until then', () => {
  const before = cancelLabel();
  store.dispatch(fetchedGlobalLabels(labelFile('Abbrechen')));
  jest.advanceTimersByTime(149);
  expect(cancelLabel()).toBe(before);
  jest.advanceTimersByTime(1);
  expect(cancelLabel()).toBe('Abbrechen');

  const takeBack = store.dispatch(
    fetchedGlobalLabels(labelFile('Annuler')),
  ) as unknown as () => void;
  takeBack();
  jest.runAllTimers();
  expect(cancelLabel()).toBe('Abbrechen');
});

test('subscribers hear of a burst of changes once, after it', () => {
  const listener = jest.fn();
  const unsubscribe = store.subscribe(listener);
  for (let i = 0; i < 10; i++) {
    store.dispatch(uiActions.updateCurrentSelectedUnit(`0${i}`));
  }
  expect(store.getState().ui.currentUnit).toBe('09');
  expect(listener).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(listener).toHaveBeenCalledTimes(1);

  store.dispatch(uiActions.openSpinner());
  unsubscribe();
  jest.runAllTimers();
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a finished lesson updates unit progress and the unique course before dispatch returns', () => {
  const updateUnitProgress = jest.fn(() => () => {});
  configureStoreServices({updateUnitProgress});
  store.dispatch(fetchedLanguageCourses({th: {langCode: 'th', stt: 'th-TH'}}));
  jest.runAllTimers();
  store.dispatch(updateRemoteConfig({sttAzureLanguages: ['all']}));
  store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
  store.dispatch(fetchCourseCrowns({1: {1: 3, 5: 3}}));

  store.dispatch(
    updatedUserData({isUniqueCourse: false, unitCrowns: {unit: 2, lesson: 1, crowns: 3}}),
  );

  expect(updateUnitProgress).toHaveBeenCalledWith({2: {1: 3}});
  expect(store.getState().course).toMatchObject({
    progressModifier: 18,
    shapedCourseCrownsProgress: {1: 6},
  });
});

test('the first opening is logged after the state knows of it', () => {
  const seen: boolean[] = [];
  configureStoreServices({
    logOpenAppFirstEvent: () => (_, getState) => {
      seen.push(getState().global.firstStart);
    },
  });
  expect(openAppFirstTime().type).toBe(GLOBAL_REDUCER_ACTION.OPEN_APP_FIRST_TIME);
  store.dispatch(openAppFirstTime());
  expect(seen).toEqual([false]);
});
