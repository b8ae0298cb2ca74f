import {pathInside} from './pathInside';

jest.mock('node:path', () => jest.requireActual('node:path').win32);

test('on Windows a backslash leads out of no folder either', () => {
  expect(pathInside('C:\\app', '/fonts/a.css')).toBe('C:\\app\\fonts\\a.css');
  expect(pathInside('C:\\app', '/fonts\\..\\..\\secret.json')).toBeNull();
});
