import {getRestingPage} from './restingPage';

test.each([
  [0, 0],
  [-30, 0],
  [400.5, 1],
  [600, undefined],
  [830, 2],
])('at an offset of %d the pager shows page %s', (offset, page) => {
  expect(getRestingPage(offset, 400, 3)).toBe(page);
});
