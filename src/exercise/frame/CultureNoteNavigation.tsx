import {RESULT_MODE, type ResultMode} from '@/lib/constants';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {spacing} from '@/ui/theme/tokens';
import {BottomStrip} from './BottomStrip';

export type CultureNoteNavigationProps = {
  setResultMode: (mode: ResultMode) => void;
  onPress?: () => void;
  buttonText: string;
};

/** Ends a culture note. */
export function CultureNoteNavigation({
  setResultMode,
  onPress,
  buttonText,
}: CultureNoteNavigationProps) {
  return (
    <BottomStrip style={{paddingHorizontal: spacing.md, paddingVertical: spacing.base}}>
      <ButtonLarge
        labelVariant="label.lg"
        variant="main"
        testID="CultureNoteLesson.ContinueButton"
        onPress={() => {
          setResultMode(RESULT_MODE.CULTURE_NOTE_COMPLETED);
          onPress?.();
        }}
      >
        {buttonText}
      </ButtonLarge>
    </BottomStrip>
  );
}
