/** @jest-environment ./jest.browser.js */
import {render, screen} from '@testing-library/react';
import {useLayoutEffect} from 'react';
import {Text} from 'react-native';
import {InOverlayHost, OverlayHost} from './OverlayHost';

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
