import {dateKeyOfLastPlayed} from './lastDayPlayed';

// 1 May 2026, 23:30 in UTC.
const SECONDS = Date.UTC(2026, 4, 1, 23, 30) / 1000;
const local = new Date(SECONDS * 1000);
const LOCAL_DAY = `2026-05-0${local.getDate()}`;

test.each<[string, number | null | undefined, number | null | undefined, string]>([
  ['seconds of the device', undefined, SECONDS, LOCAL_DAY],
  ['milliseconds of the device', undefined, SECONDS * 1000, LOCAL_DAY],
  ['seconds of the backend', SECONDS, 5, LOCAL_DAY],
  ['milliseconds of the backend', SECONDS * 1000, 5, '2026-05-01'],
  ['the backend says never', 0, SECONDS, ''],
  ['nothing known', null, undefined, ''],
  ['nonsense', undefined, Number.NaN, ''],
  ['before time', undefined, -5, ''],
])('the last day played: %s', (_case, server, device, day) => {
  expect(dateKeyOfLastPlayed(server, device)).toBe(day);
});
