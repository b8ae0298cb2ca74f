/** @jest-environment ./jest.browser.js */
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {store} from '@/store/store';
import {StreakSharePage} from './StreakSharePage';

jest.mock('@/platform/media/capture', () => ({captureView: async () => 'streak.png'}));
const mockShare = jest.fn(async () => ({success: true, dismissedAction: false, message: 'OK'}));
jest.mock('@/platform/system/share', () => ({shareImage: () => mockShare()}));

test('who presses again while the picture is drawn shares it once', async () => {
  const onClose = jest.fn();
  render(
    <Provider store={store}>
      <StreakSharePage onClose={onClose} />
    </Provider>,
  );
  const button = screen.getByTestId('StreakShare.ShareButton');
  fireEvent.click(button);
  fireEvent.click(button);
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(mockShare).toHaveBeenCalledTimes(1);
});
