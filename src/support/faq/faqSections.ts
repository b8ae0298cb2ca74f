import {fixLabelToNextLine} from '@/lib/text';
import type {Labels} from '@/ui/texts/labels';

/** The keys of each question and its answer, in the order of the page. */
const SECTIONS = [
  ['faq_txt_1_sound', 'faq_txt_1_explain'],
  ['faq_txt_2_original_scripts', 'faq_txt_2_explain'],
  ['faq_txt_3_wrong_translations', 'faq_txt_3_explain'],
  ['faq_txt_4_learn_sentences_in_quiz', 'faq_txt_4_explain'],
  // Suggestions go the same way as reports.
  ['faq_txt_5_send_suggestions', 'faq_txt_3_explain'],
  ['faq_txt_6_wont_load', 'faq_txt_6_explain'],
  ['faq_txt_7_change_language', 'faq_txt_7_explain'],
  ['faq_txt_8_sound_setting', 'faq_txt_8_explain'],
  ['faq_txt_10_vantu_web', 'faq_txt_10_explain'],
  ['faq_txt_13_review', 'faq_txt_13_explain'],
  ['faq_txt_14_transcription', 'faq_txt_14_explain'],
  ['faq_txt_15_delete_account', 'faq_txt_15_explain'],
] as const;

export const getErrorReportModalLabels = (labels: Labels) => ({
  section_labels: SECTIONS.map(([title, explanation]) => ({
    title: labels[title],
    content: fixLabelToNextLine(labels[explanation]),
  })),
});
