import {useAppSelector} from '@/store/hooks';
import {selectIsShowQuitModal} from '@/store/slices/localSettings';
import {useText} from '@/ui/texts/useLabels';
import {ModalType} from '@/ui/theme/constants';
import {QuitModal} from './QuitModal';
import {useModalTexts} from './useModalTexts';

type QuitGameModalProps = {
  onConfirm: () => void;
  /** May run again when the sheet has closed. */
  onCancel: () => void;
  testID: string;
  isExam?: boolean;
  isFlashFlip?: boolean;
  isExercise?: boolean;
  customMessage?: string;
  customPrimaryButtonText?: string;
};

/**
 * The question before a game is left. Open it with `updateIsShowQuitModal(true)`, and close it the
 * same way in both actions.
 */
export function QuitGameModal({
  onConfirm,
  onCancel,
  testID,
  isExam,
  isFlashFlip,
  isExercise,
  customMessage,
  customPrimaryButtonText,
}: QuitGameModalProps) {
  const text = useText();
  const isOpen = useAppSelector(selectIsShowQuitModal);
  const {title, message, buttonText} = useModalTexts(questionOf({isExam, isFlashFlip, isExercise}));
  return (
    <QuitModal
      testID={testID}
      title={title}
      message={customMessage ?? message}
      buttonText={customPrimaryButtonText ?? buttonText}
      secondaryButtonText={text('language_picker_btt_cancel')}
      onButtonPress={onConfirm}
      onSecondaryButtonPress={onCancel}
      isShowQuitModal={isOpen}
    />
  );
}

function questionOf({
  isExercise,
  isFlashFlip,
  isExam,
}: Pick<QuitGameModalProps, 'isExam' | 'isFlashFlip' | 'isExercise'>): ModalType {
  if (isExercise) return ModalType.EXERCISE;
  if (isFlashFlip) return ModalType.FLASHFLIP;
  return isExam ? ModalType.EXAM : ModalType.LESSON;
}
