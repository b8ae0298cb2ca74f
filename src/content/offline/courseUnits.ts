import {createSelector} from '@reduxjs/toolkit';
import {type CurriculumUnitId, formatUnitNumber, padUnitId} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectChatbotUnitLabels} from '@/store/selectors/labels';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';
import type {UnitCategory, UnitDownloads} from '@/store/slices/offlineMode';
import {getDownloadedChatBots} from '../dialogue-trainer/selectors';
import {selectDownloadedCourses} from '../selectors/uniqueCourse';
import {getDownloadedUnits} from '../selectors/unitContent';

type UnitsOfCategory = Record<UnitCategory, string[]>;

/** A unique course has one unit. */
const UNIQUE_UNITS = ['01'];

/** The unit at a place of its list, from 0. Without an id of its own it is named after the place. */
const getUnitIdForIndex = (index: number, curriculumId?: CurriculumUnitId): string =>
  curriculumId ? padUnitId(curriculumId) : formatUnitNumber(index);

/** All that belongs to the learner's course, in the order in which it is downloaded. */
export const selectCourseUnits = createSelector(
  [selectUniqueCourseEligibility, selectCurrentCurriculumUnitIds, selectChatbotUnitLabels],
  (hasUniqueCourse, curriculumIds, dialogues): UnitsOfCategory => ({
    unique: hasUniqueCourse ? UNIQUE_UNITS : [],
    normal: curriculumIds.map((id, index) => getUnitIdForIndex(index, id)),
    chatbot: dialogues.map((_, index) => getUnitIdForIndex(index)),
  }),
);

const selectUnitsOnDevice = createSelector(
  [selectDownloadedCourses, getDownloadedUnits, getDownloadedChatBots],
  (unique, normal, chatbot): UnitsOfCategory => ({unique, normal, chatbot}),
);

export type CourseUnit = {category: UnitCategory; unit: string};

const CATEGORIES = ['unique', 'normal', 'chatbot'] as const;

/** The units of the course that are not on the device. */
export const selectMissingUnits = createSelector(
  [selectCourseUnits, selectUnitsOnDevice],
  (course, onDevice): CourseUnit[] =>
    CATEGORIES.flatMap(category =>
      course[category]
        .filter(unit => !onDevice[category].includes(unit))
        .map(unit => ({category, unit})),
    ),
);

/** The status of each unit as the device knows it. */
export function buildStatusTable(state: RootState) {
  const course = selectCourseUnits(state);
  const onDevice = selectUnitsOnDevice(state);
  const tableOf = (category: UnitCategory): UnitDownloads =>
    Object.fromEntries(
      course[category].map(unit => [
        unit,
        onDevice[category].includes(unit)
          ? {status: 'completed', progress: 100, retryCount: 0}
          : {status: 'pending', progress: 0, retryCount: 0},
      ]),
    );
  return {
    chatbotUnits: tableOf('chatbot'),
    normalUnits: tableOf('normal'),
    uniqueUnits: tableOf('unique'),
  };
}
