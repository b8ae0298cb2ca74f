/** @jest-environment ./jest.browser.js */
import {act, render, screen, waitFor} from '@testing-library/react';
import {Suspense, use, useLayoutEffect} from 'react';
import {Text} from 'react-native';
import {InOverlayHost, OverlayHost} from './OverlayHost';

const NEVER = new Promise(() => {});
const Frozen = () => use(NEVER) as null;

test('feedback comes back with a screen that was frozen below others', async () => {
  const feedback = (
    <OverlayHost>
      <InOverlayHost>
        <Text>Correct!</Text>
      </InOverlayHost>
    </OverlayHost>
  );
  const screenWith = (isFrozen: boolean) => (
    <Suspense>
      {isFrozen ? <Frozen /> : null}
      {feedback}
    </Suspense>
  );
  const {rerender} = render(screenWith(false));
  await waitFor(() => screen.getByText('Correct!'));
  await act(async () => rerender(screenWith(true)));
  await act(async () => rerender(screenWith(false)));
  await waitFor(() => screen.getByText('Correct!'));
});

const frames = new Map<number, FrameRequestCallback>();

/** A browser may draw the next step before React has ended all effects of the old one. */
function NextStep() {
  useLayoutEffect(() => {
    for (const draw of frames.values()) draw(0);
  }, []);
  return null;
}

test('feedback that still waits for its frame goes with its step', () => {
  jest.spyOn(window, 'requestAnimationFrame').mockImplementation(draw => {
    frames.set(frames.size + 1, draw);
    return frames.size;
  });
  jest
    .spyOn(window, 'cancelAnimationFrame')
    .mockImplementation(frame => void frames.delete(frame ?? 0));
  const {rerender} = render(
    <OverlayHost>
      <InOverlayHost>
        <Text>Correct!</Text>
      </InOverlayHost>
    </OverlayHost>,
  );
  rerender(
    <OverlayHost>
      <NextStep />
    </OverlayHost>,
  );
  expect(screen.queryByText('Correct!')).toBeNull();
});
