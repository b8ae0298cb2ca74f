import {View} from 'react-native';
import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';

/** To see the other side of a card or skip it, and once it was seen to go on. */
export function FlashcardFlipActions({
  isAlreadyFlipped,
  onPressShowAnswer,
  onPressAdvance,
}: {
  isAlreadyFlipped: boolean;
  onPressShowAnswer: () => void;
  onPressAdvance: () => void;
}) {
  const text = useText();
  return (
    <View
      style={{
        flexDirection: 'row',
        gap: spacing.sm,
        paddingHorizontal: spacing.md,
        paddingTop: spacing.sm,
      }}
    >
      {isAlreadyFlipped ? (
        <ButtonBase
          testID="GamesFlashcardFlip.ContinueButton"
          variant="primary"
          onPress={onPressAdvance}
          style={{flex: 1}}
        >
          {text('writing_txt_next')}
        </ButtonBase>
      ) : (
        <>
          <ButtonBase
            testID="GamesFlashcardFlip.SkipButton"
            variant="quitModalButton"
            onPress={onPressAdvance}
            style={{flex: 1, paddingBottom: spacing.sm, backgroundColor: 'transparent'}}
          >
            {text('modal_txt_onboard_skip')}
          </ButtonBase>
          <ButtonBase
            testID="GamesFlashcardFlip.ShowAnswerButton"
            variant="primary"
            onPress={onPressShowAnswer}
            style={{flex: 2}}
          >
            {text('btn_show_answer')}
          </ButtonBase>
        </>
      )}
    </View>
  );
}
