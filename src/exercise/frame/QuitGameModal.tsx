import {useEffect, useRef, useState} from 'react';
import {useOnMount} from '@/lib/useOnMount';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectIsShowQuitModal, updateIsShowQuitModal} from '@/store/slices/localSettings';
import {BackdropView} from '@/ui/sheets/BackdropView';
import {useText} from '@/ui/texts/useLabels';
import {QuitModal} from './QuitModal';
import {ModalType, useModalTexts} from './useModalTexts';

type QuitGameModalProps = {
  /** At the press of the quit button: time to close the question, silence the game and report. */
  onConfirm: () => void;
  /** Once the question has closed after that: time to let the screen go. */
  onQuit?: () => void;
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
 * same way in `onConfirm` and `onCancel`. A game is left once, however often the button is tapped.
 */
export function QuitGameModal({
  onConfirm,
  onQuit,
  onCancel,
  testID,
  isExam,
  isFlashFlip,
  isExercise,
  customMessage,
  customPrimaryButtonText,
}: QuitGameModalProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const isOpen = useAppSelector(selectIsShowQuitModal);
  const isQuitting = useRef(false);
  // A sheet that was closed stays away for as long as it finds its flag up. After quick presses of
  // "back" the flag may be down and up again before anybody has looked, so here it is always seen down.
  const [phase, setPhase] = useState<'asking' | 'quitting' | 'closed'>('closed');
  // A game that a link or the end of the app has cut off leaves the flag up.
  useOnMount(() => {
    if (isOpen) dispatch(updateIsShowQuitModal(false));
  });
  useEffect(() => {
    if (phase === 'closed') setPhase('asking');
  }, [phase]);
  const {title, message, buttonText} = useModalTexts(questionOf({isExam, isFlashFlip, isExercise}));
  const isAsking = isOpen && phase === 'asking';
  return (
    <>
      <BackdropView modalVisible={isAsking} darkness={0.5} />
      <QuitModal
        testID={testID}
        title={title}
        message={customMessage ?? message}
        buttonText={customPrimaryButtonText ?? buttonText}
        secondaryButtonText={text('language_picker_btt_cancel')}
        onButtonPress={() => {
          if (isQuitting.current) return;
          isQuitting.current = true;
          setPhase('quitting');
          onConfirm();
        }}
        onSecondaryButtonPress={() => {
          if (isQuitting.current) {
            // Who pressed "back" meanwhile is leaving already; the next game would open with the question.
            dispatch(updateIsShowQuitModal(false));
            onQuit?.();
          } else onCancel();
          isQuitting.current = false;
          setPhase('closed');
        }}
        isShowQuitModal={isAsking}
      />
    </>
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
