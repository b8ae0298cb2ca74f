/*
 * Chooses what stands below the game: a disabled button while cards are left, an error sheet when
 * the time is up, or a success sheet when the pile is gone. Going on after the time is up leads
 * back into the round, while going on after the last card finishes it.
 */
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {GameBottomBar} from '../feedback/GameBottomBar';
import {VerdictSheet} from '../feedback/VerdictSheet';
import {GrammarGymHelpLine} from '../teach/GrammarGymHelpLine';

type LaneSortSheetProps = {
  isPlaying: boolean;
  isTimeUp: boolean;
  /**
   * Cards that were right at the first try, while sorted counts all that reached their lane. With
   * 5 cards done and one of them slipped, correct is 4 and sorted is 5.
   */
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
  // Comes before isPlaying, which is still true here because cards are left on the pile.
  if (isTimeUp) {
    return (
      <VerdictSheet
        key="timeUp"
        testID="LaneSort.TimeUp"
        variant="error"
        color={redDark[600]}
        title={text('txt_grammar_gym_times_up')}
        label={text('txt_desc_grammar_gym_lane_sort_time_up', sorted, total)}
        lines={[note]}
        onContinue={onContinueAfterTimeUp}
        onFlagIconPress={onFlagIconPress}
      />
    );
  }
  if (isPlaying) return <GameBottomBar text={text('btn_continue')} isDisabled />;

  // A single slip is enough to bring the note and the help line.
  const isFlawless = correct === total;
  return (
    <VerdictSheet
      key="done"
      testID="LaneSort.Done"
      variant="success"
      color={success[800]}
      title={text(isFlawless ? 'writing_txt_excellent' : 'txt_grammar_gym_lane_sort_all_sorted')}
      label={
        isFlawless
          ? text('txt_grammar_gym_lane_sort_correct_words')
          : text('txt_grammar_gym_lane_sort_partially_correct', correct, total)
      }
      lines={isFlawless ? [] : [note]}
      onContinue={onContinue}
      onFlagIconPress={onFlagIconPress}
    >
      {isFlawless ? null : <GrammarGymHelpLine color={success[800]} />}
    </VerdictSheet>
  );
}
