import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type OutOfLivesPanelProps = {
  maxLives: number;
  onTryAgain: () => void;
  onContinue: () => void;
  onFlagIconPress: () => void;
};

/** Practise without lives, or go on? */
export function OutOfLivesPanel({
  maxLives,
  onTryAgain,
  onContinue,
  onFlagIconPress,
}: OutOfLivesPanelProps) {
  const text = useText();
  const {redDark} = useTheme().colors;
  return (
    <BottomNavAnswerFeedback
      variant="error"
      testID="GrammarGym.OutOfLives.TryAgain"
      title={text('txt_grammar_gym_out_of_lives_title')}
      primaryLabel={text('speaking_btn_try_again')}
      onPressContinueButton={onTryAgain}
      isShowRetryButton
      secondaryLabel={text('btn_continue')}
      onReplyPress={onContinue}
      onInfoIconPress={onFlagIconPress}
    >
      <VUText
        testID="GrammarGym.OutOfLives.Description"
        variant="body.md.default"
        color={redDark[600]}
        style={{marginBottom: spacing.sm}}
      >
        {text('txt_desc_grammar_gym_out_of_lives', maxLives)}
      </VUText>
    </BottomNavAnswerFeedback>
  );
}
