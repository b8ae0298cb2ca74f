/** @jest-environment ./jest.browser.js */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {uiActions} from '@/store/slices/ui';
import {AvatarPicture} from './AvatarPicture';

test("a learner's photo that could not be loaded offline comes back with the connection", () => {
  const photo = 'https://photos.test/ann.png';
  const store = createLearnerStore({ui: {isInternetReachable: false}});
  render(
    <Provider store={store}>
      <AvatarPicture photo={photo} alt="Ann" style={{}} />
    </Provider>,
  );
  const source = () => screen.getByAltText('Ann').getAttribute('src');
  fireEvent.load(screen.getByAltText('Ann'));
  expect(source()).toBe(photo);
  fireEvent.error(screen.getByAltText('Ann'));
  expect(source()).not.toBe(photo);
  act(() => void store.dispatch(uiActions.setIsInternetReachable(true)));
  expect(source()).toBe(photo);
});
