/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {createContext, use} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {updateIsShowToast, updateToastMessage} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {ReminderConfirmationToast} from './ReminderConfirmationToast';

jest.mock('@/ui/feedback/Toast', () => ({Toast: () => null}));
const Focus = createContext(false);
const mockUseIsFocused = () => use(Focus);
jest.mock('@react-navigation/native', () => ({useIsFocused: () => mockUseIsFocused()}));

test('a new reminder is confirmed once, and after the toast that is there', () => {
  const store = createLearnerStore({});
  const change = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => actions.forEach(action => void store.dispatch(action)));
  const shown = () => {
    const {isShowToast, toastMessage} = store.getState().localSettings;
    return isShowToast && toastMessage;
  };
  const hide = () => change(updateIsShowToast(false), updateToastMessage(''));

  const screens = (isUnitOpen: boolean) => (
    <Provider store={store}>
      <Focus value={!isUnitOpen}>
        <ReminderConfirmationToast />
      </Focus>
      <Focus value={true}>{isUnitOpen ? <ReminderConfirmationToast /> : null}</Focus>
    </Provider>
  );
  const {rerender} = render(screens(true));
  change(updateToastMessage('Saved'), updateIsShowToast(true));
  change(uiActions.setReminderSnackbarTime('6:00 pm'));
  expect(shown()).toBe('Saved');
  hide();
  expect(shown()).toBe("We'll nudge you tomorrow at 6:00 pm.");
  rerender(screens(false));
  hide();
  expect(shown()).toBe(false);
  expect(store.getState().ui.reminderSnackbarTime).toBeNull();
});
