import {
  type DeviceUnitId,
  deviceUnitIdAt,
  isSameUnit,
  normalizeUnitId,
  padUnitId,
  toUnitIndex,
  unitNumberAt,
} from './unitIds';

test.each([
  ['1', '01', '00'],
  ['10', '10', '09'],
  ['111', '111', '110'],
])('unit %s', (curriculumId, deviceId, index) => {
  expect(padUnitId(curriculumId)).toBe(deviceId);
  expect(normalizeUnitId(deviceId)).toBe(curriculumId);
  expect([toUnitIndex(curriculumId), toUnitIndex(deviceId)]).toEqual([index, index]);
  expect(deviceUnitIdAt(index)).toBe(deviceId);
  expect(isSameUnit(curriculumId, deviceId)).toBe(true);
});

test('an id is no index', () => {
  const deviceId: DeviceUnitId = padUnitId('7');
  // @ts-expect-error the compiler catches a mix-up
  expect(unitNumberAt(deviceId)).toBe(8);
});
