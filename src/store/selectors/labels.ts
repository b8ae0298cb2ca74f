import {createSelector} from '@reduxjs/toolkit';
import {padToTwoDigits, padUnitId, toUnitIndex} from '@/lib/unitIds';
import type {LabelKey} from '@/ui/texts/labels';
import type {RootState} from '../rootReducer';
import {selectNativeLanguage, selectTargetLanguage} from '../slices/auth';
import {buildCurriculumKey} from '../slices/curriculum';
import {selectGlobalLabels} from '../slices/global';

const selectPairKey = (state: RootState) =>
  buildCurriculumKey(selectNativeLanguage(state), selectTargetLanguage(state));

/** The title and index of every unit on the learner's path. */
export const selectAllUnitLabels = createSelector(
  [selectGlobalLabels, (state: RootState) => state.curriculum.curriculums[selectPairKey(state)]],
  (labels, curriculum) =>
    (curriculum?.levels ?? [])
      .flatMap(({units}) => units)
      .map(unitId => ({
        title: labels[`units_txt_unit${padUnitId(unitId)}`],
        unit: toUnitIndex(unitId),
      })),
);

/** By dialogue number. The restaurant stands here twice. */
const CHATBOT_TITLE_KEYS = [
  'btn_chatbot_greetings',
  'btn_chatbot_self_introduction',
  'units_txt_unit03',
  'dialogue_title_place_in_a_coffee_shop',
  'units_txt_unit11',
  'dialogue_title_place_in_a_restaurant',
  'dialogue_title_place_at_a_clothing_shop',
  'units_txt_unit17',
  'dialogue_title_place_in_a_restaurant',
  'dialogue_title_place_in_the_office',
  'dialogue_title_place_at_sport_complex',
  'units_txt_unit23',
  'units_txt_unit10',
  'dialogue_title_place_in_a_taxi',
  'units_txt_unit13',
  'units_txt_unit20',
  'dialogue_title_place_in_the_kitchen',
  'units_txt_unit38',
  'units_txt_unit34',
  'units_txt_unit48',
] as const;

export const selectChatbotUnitLabels = createSelector([selectGlobalLabels], labels =>
  CHATBOT_TITLE_KEYS.map(key => labels[key]),
);

const REMINDER_KEYS = [
  'push_notification_message' as const,
  ...Array.from({length: 13}, (_, i) => `txt_daily_reminder_${i + 2}` as LabelKey),
];

export const selectScheduleNotificationLabels = createSelector([selectGlobalLabels], labels =>
  REMINDER_KEYS.map(key => labels[key]),
);

/** The one unit of the pair's unique course. */
export const selectUniqueCourseLabels = createSelector(
  [selectGlobalLabels, selectPairKey],
  (labels, pair) => [
    {
      level: labels[`${pair}_units_level_starter` as LabelKey] ?? '',
      subtitle: labels[`${pair}_units_title_txt_unit01` as LabelKey] ?? '',
      title: labels[`${pair}_units_txt_unit01` as LabelKey] ?? '',
      unit: `${pair}_${padToTwoDigits(0)}`,
    },
  ],
);
