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
jest.mock('react-native-safe-area-context', () => ({useSafeAreaInsets: () => ({bottom: 0})}));

test('"back" asks again even in the turn in which the question has closed', () => {
  const store = createLearnerStore({});
  const ask = (isAsking: boolean) => store.dispatch(updateIsShowQuitModal(isAsking));
  render(
    <Provider store={store}>
      <QuitGameModal testID="Quit" onConfirm={() => {}} onCancel={() => ask(false)} />
    </Provider>,
  );
  const isShown = () => screen.queryByTestId('Quit') !== null;
  act(() => void ask(true));
  act(() => {
    pressBack();
    ask(true);
  });
  expect(isShown()).toBe(true);
  act(() => void pressBack());
  expect(isShown()).toBe(false);
});
