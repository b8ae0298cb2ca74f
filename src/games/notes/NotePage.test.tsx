/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {store} from '@/store/store';
import type {RequestTimeOutProps} from '@/ui/sheets/RequestTimeOut';
import type {PageViewProps} from '@/ui/web-view/types';
import {NotePage} from './NotePage';

const views: PageViewProps[] = [];
jest.mock('@/ui/web-view/PageView', () => ({
  PageView(props: PageViewProps) {
    views.push(props);
    return <p>{props.html}</p>;
  },
}));
const mockGoBack = jest.fn();
jest.mock('@react-navigation/native', () => ({useNavigation: () => ({goBack: mockGoBack})}));
// The sheet itself slides for a while.
jest.mock('@/ui/sheets/RequestTimeOut', () => ({
  RequestTimeOut: ({isVisible, onRetry, onGoBack}: RequestTimeOutProps) =>
    isVisible && (
      <>
        <button type="button" aria-label="Retry" onClick={onRetry} />
        <button type="button" aria-label="Go back" onClick={onGoBack} />
      </>
    ),
}));

test('a page that fails to load can be tried again or left', () => {
  render(
    <Provider store={store}>
      <NotePage html="<p>Hi</p>" />
    </Provider>,
  );
  act(() => views.at(-1)?.onError?.());
  fireEvent.click(screen.getByLabelText('Go back'));
  expect(mockGoBack).toHaveBeenCalledTimes(1);

  const shown = screen.getByText(/Hi/);
  fireEvent.click(screen.getByLabelText('Retry'));
  expect(screen.getByText(/Hi/)).not.toBe(shown);
  expect(screen.queryByLabelText('Retry')).toBeNull();
});
