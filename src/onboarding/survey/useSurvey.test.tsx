/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {SCREEN} from './surveyContent';
import {useSurvey} from './useSurvey';

jest.mock('@react-navigation/native', () => ({useNavigation: () => ({})}));

test('who skips the reminders gets none, also after choosing them first', () => {
  const store = createLearnerStore({reminder: {isScheduledNotificationsEnabled: true}});
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const onNextScreen = jest.fn();
  const bell = {screen: SCREEN.TWO, motivationModalOnly: true, onPreviousScreen() {}, onNextScreen};
  const {result} = renderHook(() => useSurvey(bell), {wrapper});
  act(() => result.current.skipReminders());
  expect(store.getState().reminder.isScheduledNotificationsEnabled).toBe(false);
  expect(onNextScreen).toHaveBeenCalledTimes(1);
});
