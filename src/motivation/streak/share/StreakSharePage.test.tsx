/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {store} from '@/store/store';
import {StreakSharePage} from './StreakSharePage';

jest.mock('@/platform/media/capture', () => ({captureView: async () => 'streak.png'}));
const mockShare = jest.fn(async () => ({success: true, dismissedAction: false, message: 'OK'}));
jest.mock('@/platform/system/share', () => ({shareImage: () => mockShare()}));

test('who presses again while the picture is drawn shares it once, and who leaves shares nothing', async () => {
  const onClose = jest.fn();
  const page = (isOpen: boolean) => (
    <Provider store={store}>
      <StreakSharePage isOpen={isOpen} onClose={onClose} />
    </Provider>
  );
  const {rerender} = render(page(true));
  const button = screen.getByTestId('StreakShare.ShareButton');
  fireEvent.click(button);
  rerender(page(false));
  await act(async () => {});
  expect(mockShare).not.toHaveBeenCalled();
  rerender(page(true));
  fireEvent.click(button);
  fireEvent.click(button);
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(mockShare).toHaveBeenCalledTimes(1);
});
