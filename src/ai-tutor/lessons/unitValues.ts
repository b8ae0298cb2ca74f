import {isNewSchemeAITutorLessonId} from './lessonIds';

// How reports name a lesson's unit. `unitNumber` is the unit's place in the course, from 1.

type UnitNumber = number | null | undefined;

/** The unit that an older id names, or 0. */
export const getLegacyAITutorUnitNumber = (lessonId = ''): number =>
  Number(/^u(\d{2})/.exec(lessonId)?.[1] ?? 0);

/** 0 when the lesson has no unit. */
export const getAITutorTagUnit = (lessonId: string | undefined, unitNumber: UnitNumber): number =>
  isNewSchemeAITutorLessonId(lessonId)
    ? Math.max(unitNumber ?? 0, 0)
    : getLegacyAITutorUnitNumber(lessonId);

export const getAITutorUnitText = (
  lessonId: string | undefined,
  unitNumber: UnitNumber,
): string | undefined => {
  const unit = getAITutorTagUnit(lessonId, unitNumber);
  return unit > 0 ? String(unit) : undefined;
};

/** Spread into an event's parameters. */
export const getAITutorAnalyticsUnit = (
  lessonId: string | undefined,
  unitNumber: UnitNumber,
): {unit_id?: number} =>
  isNewSchemeAITutorLessonId(lessonId) && unitNumber && unitNumber > 0 ? {unit_id: unitNumber} : {};
