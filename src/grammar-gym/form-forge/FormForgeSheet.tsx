import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {FeedbackLines} from '../feedback/FeedbackLines';
import {GameBottomBar} from '../feedback/GameBottomBar';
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
  exercise: {feedback, promptTranslation},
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
  const answer = [answerSentence, promptTranslation];

  if (verdict === 'right') {
    return (
      <BottomNavAnswerFeedback
        key="right"
        testID="FormForge.Excellent"
        variant="success"
        title={text(isTimeUp ? 'txt_grammar_gym_times_up' : 'writing_txt_excellent')}
        onPressContinueButton={onContinue}
        onInfoIconPress={onFlagIconPress}
      >
        <FeedbackLines color={greenDark[700]} label={text('txt_game_meaning')} lines={answer} />
      </BottomNavAnswerFeedback>
    );
  }
  if (verdict === 'wrong' && isTimeUp) {
    return (
      <BottomNavAnswerFeedback
        key="timeUp"
        testID="FormForge.TimeUp"
        variant="error"
        title={text('txt_grammar_gym_times_up')}
        onPressContinueButton={onContinueAfterTimeUp}
        onInfoIconPress={onFlagIconPress}
      >
        <FeedbackLines
          color={redDark[600]}
          label={text('txt_exercise_feedback_answer')}
          lines={answer}
        />
      </BottomNavAnswerFeedback>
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
    <BottomNavAnswerFeedback
      key="wrong"
      testID="FormForge.NotQuite"
      variant="error"
      title={text('txt_grammar_gym_not_quite')}
      primaryLabel={text('speaking_btn_try_again')}
      onPressContinueButton={onTryAgain}
      isShowRetryButton={isDepleted}
      secondaryLabel={text('btn_continue')}
      onReplyPress={onSkip}
      onInfoIconPress={onFlagIconPress}
    >
      <FeedbackLines
        color={redDark[600]}
        label={text('speaking_btn_try_again')}
        lines={isDepleted ? [feedback] : []}
      >
        {isDepleted ? null : <GrammarGymHelpLine color={redDark[600]} />}
      </FeedbackLines>
    </BottomNavAnswerFeedback>
  );
}
