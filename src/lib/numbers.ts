const SHORT_UNITS = ['', 'k', 'M', 'G', 'T', 'P', 'E'];
const LARGE_UNITS = ['K', 'M', 'B', 'T'];

/** Half of a tenth counts up, which `toFixed` leaves to how the number happens to be stored. */
const toOneDecimal = (number: number, unit: number): string =>
  (Math.round((number * 10) / unit) / 10).toFixed(1);

/** 1,500 gives "1.5k", 2,000 gives "2k". Numbers below 1 give "0". */
export function abbreviateNumber(number: number): string {
  if (number < 1) return '0';
  let unit = 0;
  while (unit < SHORT_UNITS.length - 1 && number >= 1000 ** (unit + 1)) unit++;
  return toOneDecimal(number, 1000 ** unit).replace(/\.0$/, '') + SHORT_UNITS[unit];
}

/** 999 stays, 1,000 gives "1.0K". */
export function formatNumberWithK(number: number): string {
  const size = Math.abs(number);
  if (size < 1000) return String(number);
  const index = Math.min(Math.floor(Math.log10(size) / 3) - 1, LARGE_UNITS.length - 1);
  return toOneDecimal(number, 1000 ** (index + 1)) + LARGE_UNITS[index];
}

export function minTwoDigits(number: number): string {
  return number < 10 ? `0${number}` : String(number);
}

/** A whole number from `min` to `max`, both included. */
export function generateRandomNumber(min: number, max: number): number {
  return Math.floor(Math.random() * (max - min + 1)) + min;
}

/** Random numbers of which no two neighbours are equal; the range has to hold at least two. */
export function randomNumberWithPity(min: number, max: number, count: number): number[] {
  const numbers: number[] = [];
  while (numbers.length < count) {
    const number = generateRandomNumber(min, max);
    if (number !== numbers.at(-1)) numbers.push(number);
  }
  return numbers;
}

const TIMES = ['first_time', 'second_time', 'third_time'];

export function getWrittenNumberTimes(count: number): string {
  return TIMES[count - 1] ?? 'several_time';
}
