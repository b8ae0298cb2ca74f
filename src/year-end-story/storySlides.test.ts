import {
  getIndexAfterSwipe,
  getIndexAfterTap,
  getNextIndex,
  getPrevIndex,
  getSegmentFill,
  stepSlide,
} from './storySlides';

test.each([
  ['a tap on the intro', getIndexAfterTap(0, 300, 390), 0],
  ['a tap on the left half', getIndexAfterTap(1, 194, 390), 0],
  ['a tap on the right half', getIndexAfterTap(1, 195, 390), 2],
  ['a tap past the end', getIndexAfterTap(6, 300, 390), 6],
  ['a swipe on the intro', getIndexAfterSwipe(0, -90, 0), 0],
  ['a short swipe', getIndexAfterSwipe(2, -40, 0), 2],
  ['a swipe that leads down', getIndexAfterSwipe(2, -60, 70), 2],
  ['a swipe to the left', getIndexAfterSwipe(2, -60, 10), 3],
  ['a swipe to the right', getIndexAfterSwipe(2, 60, 10), 1],
])('%s', (_, index, expected) => expect(index).toBe(expected));

test('the segments show how far the story is', () => {
  const fills = (index: number) =>
    [1, 2, 3, 4, 5, 6].map(it => getSegmentFill(it, index)[0]).join('');
  expect([0, 3, 6].map(fills)).toEqual(['eeeeee', 'fffeee', 'ffffff']);
  expect(getSegmentFill(3, 3)).toBe('filling');
});

test('a step that leads nowhere changes nothing', () => {
  const last = {index: 6, isBack: false};
  expect(stepSlide(last, getNextIndex)).toBe(last);
  expect(stepSlide(last, getPrevIndex)).toEqual({index: 5, isBack: true});
});
