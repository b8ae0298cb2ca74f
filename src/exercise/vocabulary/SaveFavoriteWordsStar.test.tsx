/** @jest-environment ./jest.browser.js */
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {GAME_TYPES} from '@/lib/gameTypes';
import {createLearnerStore} from '@/progress/testing';
import {updateIsShowToast, updateToastMessage} from '@/store/slices/localSettings';
import {SaveFavoriteWordsStar} from './SaveFavoriteWordsStar';

test('a card says that its word was saved for as long as it is', () => {
  const store = createLearnerStore({});
  const text = {name: '', original: '', transcript: '', translated: ''};
  const word = {assets: {one: text, two: text}, soundFiles: {soundFileOne: ''}};
  render(
    <Provider store={store}>
      <SaveFavoriteWordsStar wordId="a0101000" source={GAME_TYPES.FLASHCARD} {...word} />
    </Provider>,
  );
  const toast = () => {
    const {isShowToast, toastMessage} = store.getState().localSettings;
    return isShowToast && (toastMessage || 'saved');
  };
  store.dispatch(updateToastMessage('Thank you'));
  store.dispatch(updateIsShowToast(true));
  expect(toast()).toBe('Thank you');
  store.dispatch(updateIsShowToast(false));

  fireEvent.click(screen.getByRole('button'));
  expect(toast()).toBe('saved');
  fireEvent.click(screen.getByRole('button'));
  expect(toast()).toBe(false);
});
