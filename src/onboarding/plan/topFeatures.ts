/*
 * Chooses which four features to show and builds a row of icon, title and description for each.
 * The language pair selects the list, and the study time affects only the daily row. The helpers
 * for the headings fill a name or course into their templates.
 */
import {ImageAssets} from '@/images/imageAssets';
import {getLabel} from '@/ui/texts/getLabel';
import type {Labels} from '@/ui/texts/labels';
import {applySinglePlaceholder, studyTimeIdToMinutesLabel} from './planTexts';

export type TopFeatureRow = {
  icon: number;
  /**
   * Left out for icons that are drawn at full size.
   */
  iconScale?: number;
  title: string;
  description: string;
};

const DAILY = 'bite_sized_daily';
/**
 * The keys are also parts of label keys: txt_ plus the key is the title, txt_desc_ plus the key
 * the description. Renaming one means renaming its labels.
 */
const ICONS = {
  [DAILY]: ImageAssets.IC_STREAK_CHALLENGE_48_LIGHT,
  ai_conversation_partner: ImageAssets.IC_CONVERSATION_64,
  learn_your_own: ImageAssets.IC_CLOCK_64,
  voices_sound_human: ImageAssets.IC_SPEAKING_64,
  words_real_context: ImageAssets.IC_SPEAKING_64,
  '60_languages_including': ImageAssets.IC_CULTURAL_NOTES_64,
};
type Feature = keyof typeof ICONS;

const FOR_THAI: readonly Feature[] = [
  DAILY,
  'ai_conversation_partner',
  'learn_your_own',
  'voices_sound_human',
];
const FOR_ALL: readonly Feature[] = [
  DAILY,
  'words_real_context',
  'learn_your_own',
  '60_languages_including',
];

/** What the app is good at, for the learner's languages and minutes a day. */
export function getTopFeaturesRows(
  native: string,
  target: string,
  studyTime: string,
  labels: Labels,
): TopFeatureRow[] {
  const features = native === 'en' && target === 'th' ? FOR_THAI : FOR_ALL;
  // A blank answer gets a text without minutes. An unknown one that isn't blank is shown as 10.
  const daily = studyTime.trim()
    ? applySinglePlaceholder(
        getLabel(labels, `txt_desc_${DAILY}`),
        studyTimeIdToMinutesLabel(studyTime),
      )
    : getLabel(labels, 'txt_desc_top_features');
  return features.map(feature => ({
    icon: ICONS[feature],
    ...(feature === DAILY && {iconScale: 0.84}),
    title: getLabel(labels, `txt_${feature}`),
    description: feature === DAILY ? daily : getLabel(labels, `txt_desc_${feature}`),
  }));
}

export const getTopFeaturesSupertitle = (name: string, labels: Labels): string =>
  applySinglePlaceholder(getLabel(labels, 'txt_get_ready'), name.trim());

export const getTopFeaturesTitle = (courseName: string, labels: Labels): string =>
  applySinglePlaceholder(getLabel(labels, 'txt_top_features_title'), courseName);
