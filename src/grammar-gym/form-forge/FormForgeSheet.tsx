import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {GameBottomBar} from '../feedback/GameBottomBar';
import {VerdictSheet} from '../feedback/VerdictSheet';
import type {FormForgeExercise} from '../file/grammarGymFile';
import {GrammarGymHelpLine} from '../teach/GrammarGymHelpLine';
import type {FormForgeRound} from './formForgeRound';

type FormForgeSheetProps = {
  exercise: FormForgeExercise;
  round: Pick<FormForgeRound, 'verdict' | 'isTimeUp' | 'picked'>;
  answerSentence: string;
  isLocked: boolean;
  isDepleted: boolean;
  onCheck: () => void;
  onTryAgain: () => void;
  onSkip: () => void;
  onContinue: () => void;
  onContinueAfterTimeUp: () => void;
  onFlagIconPress: () => void;
};

/** The button that checks the answer, and the verdict in its place. */
export function FormForgeSheet({
  exercise,
  round: {verdict, isTimeUp, picked},
  answerSentence,
  isLocked,
  isDepleted,
  onCheck,
  onTryAgain,
  onSkip,
  onContinue,
  onContinueAfterTimeUp,
  onFlagIconPress,
}: FormForgeSheetProps) {
  const text = useText();
  const {greenDark, redDark} = useTheme().colors;
  const answer = [answerSentence, exercise.promptTranslation];

  if (verdict === 'right') {
    return (
      <VerdictSheet
        key="right"
        testID="FormForge.Excellent"
        variant="success"
        color={greenDark[700]}
        title={text(isTimeUp ? 'txt_grammar_gym_times_up' : 'writing_txt_excellent')}
        label={text('txt_game_meaning')}
        lines={answer}
        onContinue={onContinue}
        onFlagIconPress={onFlagIconPress}
      />
    );
  }
  if (verdict === 'wrong' && isTimeUp) {
    return (
      <VerdictSheet
        key="timeUp"
        testID="FormForge.TimeUp"
        variant="error"
        color={redDark[600]}
        title={text('txt_grammar_gym_times_up')}
        label={text('txt_exercise_feedback_answer')}
        lines={answer}
        onContinue={onContinueAfterTimeUp}
        onFlagIconPress={onFlagIconPress}
      />
    );
  }
  // Out of lives, the workout lays its own panel over the game.
  if (!verdict || isLocked) {
    return (
      <GameBottomBar
        testID="FormForge.Check"
        text={text('btn_check')}
        isDisabled={isLocked || picked === null}
        onPress={onCheck}
      />
    );
  }
  return (
    <VerdictSheet
      key="wrong"
      testID="FormForge.NotQuite"
      variant="error"
      color={redDark[600]}
      title={text('txt_grammar_gym_not_quite')}
      label={text('speaking_btn_try_again')}
      lines={isDepleted ? [exercise.feedback] : []}
      primaryLabel={text('speaking_btn_try_again')}
      onContinue={onTryAgain}
      isShowRetryButton={isDepleted}
      secondaryLabel={text('btn_continue')}
      onReplyPress={onSkip}
      onFlagIconPress={onFlagIconPress}
    >
      {isDepleted ? null : <GrammarGymHelpLine color={redDark[600]} />}
    </VerdictSheet>
  );
}
