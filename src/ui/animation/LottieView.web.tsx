import type {AnimationItem} from 'lottie-web';
import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {AnimationHandle, LottieViewProps} from './types';

const loadPlayer = async () => (await import('lottie-web/build/player/lottie_light')).default;

/** The browser's player comes with the first animation. */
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
  const box = useRef<View>(null);
  const [item, setItem] = useState<AnimationItem>();
  const report = useRef({onReady, onFinish, onFailure});
  useEffect(() => {
    report.current = {onReady, onFinish, onFailure};
  });

  useEffect(() => {
    let player: AnimationItem | undefined;
    let isGone = false;
    const start = async () => {
      const lottie = await loadPlayer();
      if (isGone) return;
      player = lottie.loadAnimation({
        container: box.current as unknown as Element,
        renderer: 'svg',
        loop: false,
        autoplay: false,
        // The player writes into its document.
        animationData: structuredClone(document),
      });
      player.addEventListener('complete', () => report.current.onFinish());
      setItem(player);
    };
    start().catch(() => {
      if (!isGone) report.current.onFailure();
    });
    return () => {
      isGone = true;
      player?.destroy();
      setItem(undefined);
    };
  }, [document]);

  useEffect(() => item?.setLoop(loop), [item, loop]);
  useEffect(() => item?.setSpeed(speed), [item, speed]);
  useEffect(() => {
    if (!item || progress === undefined) return;
    item.resetSegments(true);
    item.goToAndStop(progress * (item.totalFrames - 1), true);
  }, [item, progress]);

  useImperativeHandle(
    ref,
    (): AnimationHandle => ({
      play(startFrame, endFrame) {
        if (startFrame !== undefined && endFrame !== undefined) {
          item?.playSegments([startFrame, endFrame], true);
        } else {
          // Without the reset, frames would count from the last range.
          item?.resetSegments(true);
          item?.goToAndPlay(startFrame ?? 0, true);
        }
      },
      pause: () => item?.pause(),
      reset() {
        item?.resetSegments(true);
        item?.goToAndStop(0, true);
      },
    }),
  );
  // After the handle above knows the player.
  useEffect(() => {
    if (item) report.current.onReady();
  }, [item]);

  return <View ref={box} style={StyleSheet.absoluteFill} />;
}
