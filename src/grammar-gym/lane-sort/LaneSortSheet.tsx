import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {FeedbackLines} from '../feedback/FeedbackLines';
import {GameBottomBar} from '../feedback/GameBottomBar';
import {GrammarGymHelpLine} from '../teach/GrammarGymHelpLine';

type LaneSortSheetProps = {
  isPlaying: boolean;
  isTimeUp: boolean;
  correct: number;
  sorted: number;
  total: number;
  note: string;
  onContinue: () => void;
  onContinueAfterTimeUp: () => void;
  onFlagIconPress: () => void;
};

/** The way on, once all cards are sorted or the time is up. */
export function LaneSortSheet({
  isPlaying,
  isTimeUp,
  correct,
  sorted,
  total,
  note,
  onContinue,
  onContinueAfterTimeUp,
  onFlagIconPress,
}: LaneSortSheetProps) {
  const text = useText();
  const {redDark, success} = useTheme().colors;
  if (isTimeUp) {
    return (
      <BottomNavAnswerFeedback
        key="timeUp"
        testID="LaneSort.TimeUp"
        variant="error"
        title={text('txt_grammar_gym_times_up')}
        onPressContinueButton={onContinueAfterTimeUp}
        onInfoIconPress={onFlagIconPress}
      >
        <FeedbackLines
          color={redDark[600]}
          label={text('txt_desc_grammar_gym_lane_sort_time_up', sorted, total)}
          lines={[note]}
        />
      </BottomNavAnswerFeedback>
    );
  }
  if (isPlaying) return <GameBottomBar text={text('btn_continue')} isDisabled />;

  const isFlawless = correct === total;
  return (
    <BottomNavAnswerFeedback
      key="done"
      testID="LaneSort.Done"
      variant="success"
      title={text(isFlawless ? 'writing_txt_excellent' : 'txt_grammar_gym_lane_sort_all_sorted')}
      onPressContinueButton={onContinue}
      onInfoIconPress={onFlagIconPress}
    >
      {isFlawless ? (
        <FeedbackLines
          color={success[800]}
          label={text('txt_grammar_gym_lane_sort_correct_words')}
        />
      ) : (
        <FeedbackLines
          color={success[800]}
          label={text('txt_grammar_gym_lane_sort_partially_correct', correct, total)}
          lines={[note]}
        >
          <GrammarGymHelpLine color={success[800]} />
        </FeedbackLines>
      )}
    </BottomNavAnswerFeedback>
  );
}
