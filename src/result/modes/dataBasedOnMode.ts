import type {ImageSourcePropType} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import type {LabelKey, Labels} from '@/ui/texts/labels';
import {useLabels} from '@/ui/texts/useLabels';
import type {ResultScreenMode} from './resultModeFlags';

type Copy = {title?: LabelKey; subtitle?: LabelKey; image?: ImageSourcePropType};

const COPY: Partial<Record<ResultScreenMode, Copy>> = {
  trial: {subtitle: 'txt_result_tutorial', image: ImageAssets.IMAGE_TRIAL_COMPLETE},
  'lesson-completed': {title: 'txt_lesson_completed', subtitle: 'complete_txt_earned'},
  'exam-success': {title: 'txt_exam_completed', subtitle: 'complete_txt_earned'},
  'exam-fail': {
    title: 'txt_exam_failed',
    subtitle: 'txt_exam_failed_desc',
    image: ImageAssets.IMAGE_RESULT_FAIL,
  },
  chatbot: {title: 'chatbot_txt_complete_body', subtitle: 'complete_txt_earned'},
  'grammar-lesson-completed': {title: 'txt_grammar_completed'},
  'culture-note-completed': {title: 'txt_culture_note_completed'},
};

/** What the result says and shows, by how the activity ended. */
export function getDataBasedOnMode(mode: ResultScreenMode, labels: Labels) {
  const {title, subtitle, image} = COPY[mode] ?? {};
  const textOf = (key?: LabelKey) => (key && labels[key]) || null;
  return {
    title: textOf(title),
    subtitle: textOf(subtitle),
    secondaryTitle: null,
    image: image ?? null,
    isShowReplayButton: mode !== 'trial',
  };
}

export const useDataBasedOnMode = (mode: ResultScreenMode) => getDataBasedOnMode(mode, useLabels());
