import {RESULT_MODE, type ResultMode} from '@/lib/constants';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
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
  const {common} = useTheme().colors;
  return (
    <BottomStrip style={{padding: spacing.base}}>
      <ButtonLarge
        variant="main"
        testID="CultureNoteLesson.ContinueButton"
        onPress={() => {
          setResultMode(RESULT_MODE.CULTURE_NOTE_COMPLETED);
          onPress?.();
        }}
      >
        <VUText variant="label.lg" color={common[50]}>
          {buttonText}
        </VUText>
      </ButtonLarge>
    </BottomStrip>
  );
}
