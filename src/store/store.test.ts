/*
 * Checks the timing of the real store: label texts that arrive late and can be cancelled, and
 * subscribers told once for many changes. Both tests share that one store, so they compare with
 * its present state and not with an assumed fresh one.
 */
import {fetchedGlobalLabels} from './slices/global';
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

  // The cast is needed because the types do not show that this dispatch returns a function that
  // cancels.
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

  // Unsubscribing while a notice is still pending must drop it, so the count stays at 1.
  store.dispatch(uiActions.openSpinner());
  unsubscribe();
  jest.runAllTimers();
  expect(listener).toHaveBeenCalledTimes(1);
});
