import {catchUp, configureMissedNews, forgetMissedNews, missNews} from './missedNews';
import {readingWaitsFor} from './writesOnTheWay';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('missed news are read once all has arrived, and again after a failure', async () => {
  const readAll = jest.fn(async () => {}).mockRejectedValueOnce(new Error('overloaded'));
  configureMissedNews(readAll);
  missNews();
  catchUp();
  catchUp();
  await jest.advanceTimersByTimeAsync(1000);
  expect(readAll).toHaveBeenCalledTimes(1);
  await jest.runAllTimersAsync();
  expect(readAll).toHaveBeenCalledTimes(2);

  // Another write has begun meanwhile.
  missNews();
  catchUp();
  const write = readingWaitsFor(new Promise(resolve => setTimeout(resolve, 2000)));
  await jest.advanceTimersByTimeAsync(2000);
  expect(readAll).toHaveBeenCalledTimes(2);
  await write;
  catchUp();
  await jest.runAllTimersAsync();
  expect(readAll).toHaveBeenCalledTimes(3);

  missNews();
  forgetMissedNews();
  await jest.runAllTimersAsync();
  expect(readAll).toHaveBeenCalledTimes(3);
});
