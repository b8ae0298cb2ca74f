/** @jest-environment ./jest.browser.js */
import {act, render, screen} from '@testing-library/react';
import {type ReactNode, type Ref, useImperativeHandle, useState} from 'react';
import {Provider} from 'react-redux';
import {pressBack} from '@/platform/app/backButton';
import {createLearnerStore} from '@/progress/testing';
import {updateIsShowQuitModal} from '@/store/slices/localSettings';
import type {SheetHandle} from '@/ui/sheets/SheetSurface';
import {QuitGameModal} from './QuitGameModal';

type SurfaceProps = {ref: Ref<SheetHandle>; onDismiss: () => void; children: ReactNode};

/** A sheet without its motion. */
function MockSurface({ref, onDismiss, children}: SurfaceProps) {
  const [isShown, setShown] = useState(false);
  useImperativeHandle(ref, () => ({
    present: () => setShown(true),
    dismiss() {
      setShown(false);
      onDismiss();
    },
  }));
  return isShown ? children : null;
}
jest.mock('@/ui/sheets/SheetSurface', () => ({
  SheetSurface: (props: SurfaceProps) => <MockSurface {...props} />,
}));
jest.mock('@/ui/sheets/BackdropView', () => ({BackdropView: () => null}));
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

function openGame() {
  const store = createLearnerStore({});
  const onQuit = jest.fn();
  const ask = (isAsking: boolean) => store.dispatch(updateIsShowQuitModal(isAsking));
  render(
    <Provider store={store}>
      <QuitGameModal
        testID="Quit"
        onConfirm={() => ask(false)}
        onCancel={() => ask(false)}
        onQuit={onQuit}
      />
    </Provider>,
  );
  act(() => void ask(true));
  return {ask, onQuit, isAsked: () => store.getState().localSettings.isShowQuitModal};
}

const isShown = () => screen.queryByTestId('Quit') !== null;

test('a question that was left open does not meet the learner in the next game', () => {
  const store = createLearnerStore({localSettings: {isShowQuitModal: true}});
  render(
    <Provider store={store}>
      <QuitGameModal testID="Quit" onConfirm={() => {}} onCancel={() => {}} />
    </Provider>,
  );
  expect([isShown(), store.getState().localSettings.isShowQuitModal]).toEqual([false, false]);
});

test('"back" asks again even in the turn in which the question has closed', () => {
  const {ask} = openGame();
  act(() => {
    pressBack();
    ask(true);
  });
  expect(isShown()).toBe(true);
  act(() => void pressBack());
  expect(isShown()).toBe(false);
});

test('"back" right after "Quit" neither keeps the learner nor asks in the next game', () => {
  const {ask, onQuit, isAsked} = openGame();
  act(() => {
    screen.getByTestId('QuitModal.QuitButton').click();
    ask(true);
  });
  expect(onQuit).toHaveBeenCalledTimes(1);
  expect([isShown(), isAsked()]).toEqual([false, false]);
});
