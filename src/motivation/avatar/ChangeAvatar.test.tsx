/** @jest-environment ./jest.browser.js */
import {fireEvent, render, screen} from '@testing-library/react';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {store} from '@/store/store';
import {ChangeAvatar} from './ChangeAvatar';

test('a tile that is come back to after another one chooses nothing', async () => {
  render(
    <SafeAreaInsetsContext value={{top: 0, bottom: 0, left: 0, right: 0}}>
      <Provider store={store}>
        <ChangeAvatar isShowBottomSheet setIsShowBottomSheet={() => {}} />
      </Provider>
    </SafeAreaInsetsContext>,
  );
  const tap = (tile: string) => {
    // Two tiles in quick succession would count as one double tap.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
    fireEvent.click(screen.getByTestId(`ChangeAvatar.${tile}`));
  };
  const save = await screen.findByTestId('ChangeProfilePictureDoneBtn');
  const isChosen = () => [
    screen.queryAllByRole('button', {pressed: true}).length,
    save.getAttribute('aria-disabled'),
  ];
  tap('AVATAR_ONE_NEW');
  expect(isChosen()).toEqual([1, null]);
  tap('PROFILE_AVATAR_2');
  expect(isChosen()).toEqual([1, null]);
  tap('AVATAR_ONE_NEW');
  expect(isChosen()).toEqual([0, 'true']);
});
