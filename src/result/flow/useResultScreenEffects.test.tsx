/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {useResultScreenEffects} from './useResultScreenEffects';

jest.mock('@/exercise/sounds/playFile', () => ({playResultGameSound: jest.fn()}));

function open(isReviewed: boolean) {
  const store = createLearnerStore({auth: signedIn()});
  const onEntranceComplete = jest.fn();
  const entrances: (() => void)[] = [];
  const hook = renderHook(
    ({showLessonReview}) =>
      useResultScreenEffects({
        lessonName: 'exam',
        isReviewTabGame: false,
        isModeTrial: false,
        isModeExamFail: false,
        showLessonReview,
        startInitialAnimation: onComplete => entrances.push(onComplete),
        onEntranceComplete,
      }),
    {
      initialProps: {showLessonReview: isReviewed},
      wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
    },
  );
  return {...hook, entrances, onEntranceComplete};
}

test('a result counts once it has come in, which waits for its review', () => {
  const {rerender, unmount, entrances, onEntranceComplete} = open(true);
  expect(entrances).toHaveLength(0);
  rerender({showLessonReview: false});
  expect(onEntranceComplete).not.toHaveBeenCalled();
  act(() => entrances[0]?.());
  unmount();
  expect(onEntranceComplete).toHaveBeenCalledTimes(1);
});

test('who leaves before that keeps what they earned, unless the lesson goes on', () => {
  const left = open(true);
  left.unmount();
  expect(left.onEntranceComplete).toHaveBeenCalledTimes(1);

  const playedOn = open(true);
  playedOn.result.current.playOn(() => {})();
  playedOn.unmount();
  expect(playedOn.onEntranceComplete).not.toHaveBeenCalled();
});
