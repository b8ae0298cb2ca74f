import type {GlyphName} from '@/ui/pictures/Glyph';
import {colorTokens} from '@/ui/theme/colors';
import type {AnswerFeedbackVariant} from '../frame/bottomKinds';

const {greenDark, greenLight, redDark, redLight, yellowDark, yellowLight} = colorTokens;

/** How much of a game the feedback covers, so that what is below can be scrolled above it. */
export const FEEDBACK_ROOM = 160;

type FeedbackLook = {
  fill: string;
  border: string;
  text: string;
  badge: string;
  glyph: GlyphName;
  title: 'txt_game_correct' | 'txt_game_incorrect';
  retry: string;
};

export const feedbackLooks: Record<Exclude<AnswerFeedbackVariant, 'default'>, FeedbackLook> = {
  success: {
    fill: greenLight[100],
    border: greenLight[300],
    text: greenDark[700],
    badge: greenDark[400],
    glyph: 'check',
    title: 'txt_game_correct',
    retry: greenDark[600],
  },
  error: {
    fill: redLight[100],
    border: redLight[400],
    text: redDark[600],
    badge: redLight[500],
    glyph: 'close',
    title: 'txt_game_incorrect',
    retry: redDark[400],
  },
  warning: {
    fill: yellowLight[100],
    border: yellowLight[300],
    text: yellowDark[700],
    badge: yellowDark[400],
    glyph: 'question-mark',
    title: 'txt_game_incorrect',
    retry: yellowDark[600],
  },
};
