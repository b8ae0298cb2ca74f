import {once} from '@/lib/once';
import type {Curriculum} from '@/store/slices/curriculum';

/** Marks the curriculum below, so that it never takes the place of a real one. */
export const FALLBACK_SOURCE = 'fallback';

const unitIds = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, i) => String(first + i));

/** The course as long as the curriculum service has not answered. The label keys are older than the levels' ids. */
export const getDefaultCurriculum = once(
  (): Curriculum => ({
    version: 1,
    source: FALLBACK_SOURCE,
    nativeLanguages: [],
    updatedAt: new Date().toISOString(),
    levels: [
      {id: 'beginner', labelKey: 'unitLevel_txt_basic', units: ['61', '62', ...unitIds(1, 10)]},
      {id: 'intermediate', labelKey: 'unitLevel_txt_beginner', units: unitIds(11, 20)},
      {id: 'upper_intermediate', labelKey: 'unitLevel_txt_intermediate', units: unitIds(21, 30)},
      {id: 'advanced', labelKey: 'unitLevel_txt_afterintermediate', units: unitIds(31, 40)},
      {id: 'expert', labelKey: 'unitLevel_txt_advance', units: unitIds(41, 50)},
    ],
  }),
);
