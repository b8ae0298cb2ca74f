import {ignoreSecondTap} from './doubleTap';

test('of two quick taps at one place only the first counts', () => {
  const heard: number[] = [];
  const tap = (timestamp: number, pageX: number) =>
    // Each tap finds another button.
    ignoreSecondTap(() => heard.push(timestamp))({
      timeStamp: 0,
      nativeEvent: {timestamp, pageX, pageY: 700},
    });
  tap(1000, 100);
  tap(1300, 108);
  tap(1400, 100);
  tap(1500, 300);
  expect(heard).toEqual([1000, 1400, 1500]);
});
