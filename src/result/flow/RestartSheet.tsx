import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

type RestartSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  onRetry: () => void;
  onNextLesson: () => void;
};

export function RestartSheet({isOpen, onClose, onRetry, onNextLesson}: RestartSheetProps) {
  const text = useText();
  return (
    <BottomSheetOptions
      testID="RestartLessonModal"
      variant="basic"
      isOpen={isOpen}
      onClose={onClose}
      title={text('txt_restartLesson_title')}
      content={text('txt_restartLesson_desc')}
      primaryBtnText={text('btn_restart')}
      onPrimaryBtnPress={onRetry}
      secondaryBtnText={text('btn_nextLesson')}
      onSecondaryBtnPress={onNextLesson}
    />
  );
}
