import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Animation, LottieDocument} from '@/images/animations';
import {useOnMount} from '@/lib/useOnMount';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {Picture} from '../pictures/Picture';
import {LottieView} from './LottieView';
import type {AnimationHandle, AnimationProps} from './types';

/** An animation that has not come by then counts as played. */
const PATIENCE_MS = 4000;
/** How long a picture stands in for a run. Some screens start the next run at the end of one. */
const STILL_MS = 250;

type LottiePlayerProps = AnimationProps & {
  source: Animation;
  loop?: boolean;
  speed?: number;
  /** Stands still at this share of the animation, 0 to 1. */
  progress?: number;
};

type Run = [startFrame?: number, endFrame?: number];

/** Plays a packaged animation; its poster stands in while it loads and where it cannot move. */
export function LottiePlayer(props: LottiePlayerProps) {
  // Another animation is another player: nothing of the last one's run is left.
  return <Player key={props.source.poster} {...props} />;
}

function Player({
  ref,
  source,
  autoPlay = false,
  loop = false,
  speed = 1,
  progress,
  onAnimationFinish,
  style,
  testID,
  alt,
}: LottiePlayerProps) {
  const isStill = useReduceMotion();
  const [document, setDocument] = useState<LottieDocument>();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const view = useRef<AnimationHandle>(null);
  // The run whose end is still to be reported.
  const pending = useRef<Run | undefined>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const finish = useRef(onAnimationFinish);
  useEffect(() => {
    finish.current = onAnimationFinish;
  });

  const end = () => {
    pending.current = undefined;
    finish.current?.();
  };
  const finishIn = (milliseconds: number) => {
    clearTimeout(timer.current);
    if (loop) return;
    timer.current = setTimeout(() => {
      // The poster stays: a document that came later would stand at its first frame for good.
      setState('failed');
      end();
    }, milliseconds);
  };
  const play = (...run: Run) => {
    pending.current = run;
    if (isStill || state === 'failed') finishIn(STILL_MS);
    else if (state === 'ready') view.current?.play(...run);
    else finishIn(PATIENCE_MS);
  };
  const fail = () => {
    setState('failed');
    if (pending.current) finishIn(0);
  };
  const begin = () => {
    setState('ready');
    clearTimeout(timer.current);
    if (pending.current) view.current?.play(...pending.current);
  };

  useOnMount(() => {
    let isGone = false;
    if (autoPlay) play();
    if (!isStill) {
      source.load().then(
        loaded => !isGone && setDocument(loaded),
        () => !isGone && fail(),
      );
    }
    return () => {
      isGone = true;
      clearTimeout(timer.current);
    };
  });

  useImperativeHandle(
    ref,
    (): AnimationHandle => ({
      play,
      pause: () => view.current?.pause(),
      reset() {
        pending.current = undefined;
        clearTimeout(timer.current);
        view.current?.reset();
      },
    }),
  );

  return (
    <View
      testID={testID}
      accessible={!!alt}
      accessibilityRole={alt ? 'image' : undefined}
      accessibilityLabel={alt}
      style={[{aspectRatio: source.aspectRatio}, style]}
    >
      {state === 'ready' ? null : (
        <Picture
          source={source.poster}
          alt=""
          resizeMode="contain"
          style={[StyleSheet.absoluteFill, {width: '100%', height: '100%'}]}
        />
      )}
      {document && state !== 'failed' ? (
        <LottieView
          ref={view}
          document={document}
          loop={loop}
          speed={speed}
          progress={progress}
          onReady={begin}
          onFinish={end}
          onFailure={fail}
        />
      ) : null}
    </View>
  );
}
