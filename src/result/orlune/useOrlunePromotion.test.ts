import {createLearnerStore, signedIn} from '@/progress/testing';
import {canOfferOrlune} from './useOrlunePromotion';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/backend/sdk/lifecycle', () => ({sdk: null}));
const mockUnits = ['61', '1', '2'];
jest.mock('@/store/selectors/curriculum', () => ({
  ...jest.requireActual('@/store/selectors/curriculum'),
  selectCurrentCurriculumUnitIds: () => mockUnits,
}));

test.each<[boolean, string, string, object, object]>([
  [true, 'a later unit', '01', {}, {}],
  [false, 'the first unit', '61', {61: {1: 3}}, {}],
  [true, 'the first unit again, with crowns in a later one', '61', {2: {1: 1}}, {}],
  [false, 'a unit opened without earning anything', '61', {2: {1: 0}}, {}],
  [false, 'another course', '01', {}, {targetLanguage: 'de'}],
])('offered: %s, in %s', (isOffered, _, unit, unitCrowns, auth) => {
  const store = createLearnerStore({
    auth: {...signedIn(), ...auth},
    profileProgress: {unitCrowns} as never,
  });
  expect(canOfferOrlune(store.getState(), unit)).toBe(isOffered);
});

test('it is offered only once', () => {
  const store = createLearnerStore({
    auth: signedIn(),
    localSettings: {orluneModal: {isShouldShow: false, numberOfShownTime: 1}},
  });
  expect(canOfferOrlune(store.getState(), '01')).toBe(false);
});
