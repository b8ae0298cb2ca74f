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

test.each([
  ['Enter on a choice', undefined],
  ['Enter on a button', {pageX: 0, pageY: 0, detail: 0}],
  ['a screen reader', {}],
])('%s has no place, so each press counts', (_, nativeEvent) => {
  const onPress = jest.fn();
  const press = ignoreSecondTap(onPress);
  press({timeStamp: 5000, nativeEvent});
  press({timeStamp: 5100, nativeEvent});
  expect(onPress).toHaveBeenCalledTimes(2);
});
