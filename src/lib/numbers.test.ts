import {abbreviateNumber, formatNumberWithK, randomNumberWithPity} from './numbers';

test.each([
  [0.5, '0', '0.5'],
  [1, '1', '1'],
  [12.34, '12.3', '12.34'],
  [999, '999', '999'],
  [1000, '1k', '1.0K'],
  [1049, '1k', '1.0K'],
  [1500, '1.5k', '1.5K'],
  [4550, '4.6k', '4.6K'],
  [4650, '4.7k', '4.7K'],
  [999_999, '1000k', '1000.0K'],
  [2_000_000, '2M', '2.0M'],
  [3e15, '3P', '3000.0T'],
  [-1500, '0', '-1.5K'],
])('%d is short %s or %s', (number, short, withK) => {
  expect([abbreviateNumber(number), formatNumberWithK(number)]).toEqual([short, withK]);
});

test('no two neighbours of the random numbers are equal, and all are in the range', () => {
  const numbers = randomNumberWithPity(1, 2, 50);
  expect(numbers).toHaveLength(50);
  numbers.forEach((number, index) => {
    expect([1, 2]).toContain(number);
    expect(number).not.toBe(numbers[index - 1]);
  });
});
