import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';

/** What the learner is about to quit. */
export const ModalType = {
  FLASHFLIP: 'flashFlip',
  EXAM: 'exam',
  LESSON: 'lesson',
  EXERCISE: 'exercise',
} as const;
export type ModalType = (typeof ModalType)[keyof typeof ModalType];

const KEYS: Record<ModalType, {title: LabelKey; message: LabelKey; button: LabelKey}> = {
  lesson: {
    title: 'modal_txt_quitLesson',
    message: 'modal_txt_description_lesson',
    button: 'btn_quit',
  },
  exam: {title: 'modal_txt_quitExam', message: 'txt_desc_quit_exam', button: 'btn_quit'},
  exercise: {
    title: 'txt_quit_exercise',
    message: 'txt_desc_quit_exercise',
    button: 'btn_quit',
  },
  flashFlip: {
    title: 'txt_close_exercise',
    message: 'txt_desc_close_exercise',
    button: 'btn_close',
  },
};

/** What the learner is asked before leaving. */
export function useModalTexts(kind: ModalType) {
  const text = useText();
  const {title, message, button} = KEYS[kind];
  return {
    title: text(title),
    message: text(message),
    buttonText: text(button),
  };
}
