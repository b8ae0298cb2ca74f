import Lottie from 'lottie-react-native';
import {useImperativeHandle, useRef} from 'react';
import {StyleSheet} from 'react-native';
import {useOnMount} from '@/lib/useOnMount';
import type {AnimationHandle, LottieViewProps} from './types';

/** The platform's player for one document. */
export function LottieView({
  ref,
  document,
  loop,
  speed,
  progress,
  onReady,
  onFinish,
  onFailure,
}: LottieViewProps) {
  const view = useRef<Lottie>(null);
  useOnMount(onReady);
  useImperativeHandle(
    ref,
    (): AnimationHandle => ({
      play: (startFrame, endFrame) => view.current?.play(startFrame, endFrame),
      pause: () => view.current?.pause(),
      reset: () => view.current?.reset(),
    }),
  );
  return (
    <Lottie
      ref={view}
      // The player types more of the document than the app needs to know.
      source={document as never}
      autoPlay={false}
      loop={loop}
      speed={speed}
      progress={progress}
      style={StyleSheet.absoluteFill}
      onAnimationFinish={isCancelled => {
        if (!isCancelled) onFinish();
      }}
      onAnimationFailure={onFailure}
    />
  );
}
