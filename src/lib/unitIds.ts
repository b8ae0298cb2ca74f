/**
 * One unit goes by four names, and mixing them up opens the wrong unit. This is the only place that turns one into
 * another. Unit 7 is
 * - `DeviceUnitId` "07": content on the device, download and lesson routes;
 * - `CurriculumUnitId` "7": the curriculum and the crown maps;
 * - `UnitIndex` "06": the unit screen's parameter and `ui.currentUnit`, where "00" also means "none chosen yet";
 * - 6 or "6" in a deep link (`screen_param_unit`), the same index without padding.
 */
declare const brand: unique symbol;
type Branded<Name extends string> = string & {readonly [brand]?: Name};

export type DeviceUnitId = Branded<'DeviceUnitId'>;
export type CurriculumUnitId = Branded<'CurriculumUnitId'>;
type UnitIndex = Branded<'UnitIndex'>;

export const padToTwoDigits = (value: string | number): string => String(value).padStart(2, '0');

const fromNumber = {
  device: (unit: number): DeviceUnitId => padToTwoDigits(unit),
  curriculum: (unit: number): CurriculumUnitId => String(unit),
  index: (unit: number): UnitIndex => padToTwoDigits(unit - 1),
};

/** The unit's number, 1 for the first. Device and curriculum ids both hold it, padded or not. */
export const unitNumber = (unitId: DeviceUnitId | CurriculumUnitId): number => Number(unitId);
/** The number of the unit at a zero-based index, also as a deep link writes it. */
export const unitNumberAt = (index: UnitIndex | number): number => Number(index) + 1;

export const padUnitId = (unitId: CurriculumUnitId): DeviceUnitId =>
  fromNumber.device(unitNumber(unitId));
export const normalizeUnitId = (unitId: DeviceUnitId): CurriculumUnitId =>
  fromNumber.curriculum(unitNumber(unitId));
export const toUnitIndex = (unitId: DeviceUnitId | CurriculumUnitId): UnitIndex =>
  fromNumber.index(unitNumber(unitId));

export const deviceUnitIdAt = (index: UnitIndex | number): DeviceUnitId =>
  fromNumber.device(unitNumberAt(index));

export const isSameUnit = (
  a: DeviceUnitId | CurriculumUnitId,
  b: DeviceUnitId | CurriculumUnitId,
): boolean => unitNumber(a) === unitNumber(b);

/** A number of a unit or dialogue, one step further and with two digits: "00" gives "01". */
export const formatUnitNumber = (unit: string | number, step = 1): string =>
  padToTwoDigits(Number(unit) + (step || 1));
export const formatUnitNumberMinusOne = (unit: string | number): string =>
  formatUnitNumber(unit, -1);
/** The unit at a zero-based index, as a number; empty when there is no index. */
export const formatUnitId = (index: unknown): number | '' =>
  typeof index === 'number' || typeof index === 'string' ? unitNumberAt(index as UnitIndex) : '';
