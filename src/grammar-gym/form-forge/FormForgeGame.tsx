import {ScrollView, StyleSheet, View} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {FEEDBACK_ROOM} from '@/exercise/answers/feedbackLooks';
import {VerdictMotion} from '@/exercise/answers/VerdictMotion';
import {useLatestState} from '@/lib/useLatestState';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {POP_IN} from '../feedback/popIn';
import {useAnswerSound} from '../feedback/useAnswerSound';
import {useShake} from '../feedback/useShake';
import {FORM_FORGE_TITLE_KEY_BY_MODE, type FormForgeSection} from '../file/grammarGymFile';
import {GrammarGymGameTitle} from '../teach/GrammarGymGameTitle';
import {useGrammarGymTimer} from '../timer/GrammarGymTimerProvider';
import type {GrammarGymGameProps} from '../workout/gameContract';
import {FormForgeSheet} from './FormForgeSheet';
import {
  checkAnswer,
  clearTile,
  createFormForgeRound,
  type FormForgeRound,
  getAnswerInSentenceCase,
  getCurrentSentence,
  getFormForgeScore,
  nextSentence,
  pickTile,
  timeUpAnswer,
  tryAgain,
} from './formForgeRound';
import {GamesSentenceFill} from './GamesSentenceFill';
import {GamesSortingOptionsLarge} from './GamesSortingOptionsLarge';

/** While the verdict shows, the time stands still. */
const PANEL = 'formForgeAnswerPanel';

/** The learner puts the right form into the gap of a sentence. */
export function FormForgeGame(props: GrammarGymGameProps<FormForgeSection>) {
  const {section, isLocked, isDepleted, onSkip, onTipOpen, onFlagIconPress} = props;
  const text = useText();
  const {neutralsLight} = useTheme().colors;
  const {round, shakeX, ...actions} = useFormForge(props);
  const shaking = useAnimatedStyle(() => ({transform: [{translateX: shakeX.get()}]}));

  const sentence = getCurrentSentence(section, round);
  if (!sentence) return null;
  const {picked, verdict} = round;
  const answer = getAnswerInSentenceCase(sentence);
  const isInert = isLocked || verdict !== null;

  const bankVariant = (tile: string) => {
    if (round.isTimeUp && verdict === 'wrong' && tile === sentence.correct) return 'success';
    return tile === picked ? 'placeholder' : 'default';
  };

  return (
    <View style={styles.game}>
      <ScrollView
        style={styles.game}
        contentContainerStyle={[styles.board, verdict && {paddingBottom: FEEDBACK_ROOM}]}
      >
        <GrammarGymGameTitle
          title={text(FORM_FORGE_TITLE_KEY_BY_MODE[sentence.mode])}
          section={section}
          onTipOpen={onTipOpen}
        />
        <GamesSentenceFill
          testID="FormForge.Sentence"
          beforeGap={sentence.beforeGap}
          afterGap={sentence.afterGap}
          translation={sentence.promptTranslation}
          filledWord={verdict === 'right' ? answer : undefined}
        />
        <Animated.View style={[styles.gap, shaking]}>
          {picked === null ? (
            <View
              testID="FormForge.Gap.Empty"
              style={[styles.emptyGap, {borderColor: neutralsLight[300]}]}
            />
          ) : (
            <VerdictMotion verdict={verdict === 'right' ? 'success' : ''}>
              <Animated.View key={picked} style={POP_IN}>
                <GamesSortingOptionsLarge
                  testID="FormForge.Gap"
                  text={picked}
                  variant={verdict ? GAP_VARIANTS[verdict] : 'selected'}
                  isDisabled={isInert}
                  onPress={actions.clear}
                />
              </Animated.View>
            </VerdictMotion>
          )}
        </Animated.View>
        <View style={[styles.bank, {borderTopColor: neutralsLight[200]}]}>
          {round.tiles.map((tile, index) => (
            <GamesSortingOptionsLarge
              // biome-ignore lint/suspicious/noArrayIndexKey: a tile is its place; a form may stand twice
              key={`${round.solvedCount}.${index}`}
              testID={`FormForge.Tile.${tile}`}
              text={tile}
              variant={bankVariant(tile)}
              isDisabled={isInert}
              onPress={() => actions.pick(tile)}
            />
          ))}
        </View>
      </ScrollView>
      <FormForgeSheet
        exercise={sentence}
        round={round}
        answerSentence={sentence.beforeGap + answer + sentence.afterGap}
        isLocked={isLocked}
        isDepleted={isDepleted}
        onCheck={actions.check}
        onTryAgain={actions.tryAgain}
        onSkip={onSkip}
        onContinue={actions.goOn}
        onContinueAfterTimeUp={actions.goOnAfterTimeUp}
        onFlagIconPress={onFlagIconPress}
      />
    </View>
  );
}

function useFormForge({
  section,
  isLocked,
  onSlip,
  onSolve,
  onFinish,
  onTimeUp,
  onContinueAfterTimeUp,
}: GrammarGymGameProps<FormForgeSection>) {
  const {shown, read, update} = useLatestState(() => createFormForgeRound(section));
  const playAnswerSound = useAnswerSound();
  const {shakeX, shake} = useShake();

  /** Gives the new round, or nothing when nothing has changed. */
  const change = (next: FormForgeRound) => {
    if (next === read()) return;
    update(() => next);
    return next;
  };

  const timer = useGrammarGymTimer(() => {
    const judged = isLocked ? undefined : change(timeUpAnswer(section, read()));
    if (!judged) return;
    playAnswerSound(judged.verdict === 'right');
    if (judged.verdict === 'wrong') onTimeUp();
  });

  return {
    round: shown,
    shakeX,
    pick: (tile: string) => update(round => pickTile(round, tile)),
    clear: () => update(clearTile),
    check() {
      const judged = isLocked ? undefined : change(checkAnswer(section, read()));
      if (!judged) return;
      timer.pause(PANEL);
      playAnswerSound(judged.verdict === 'right');
      if (judged.verdict === 'wrong') {
        shake();
        onSlip();
      }
    },
    tryAgain() {
      update(tryAgain);
      timer.resume(PANEL);
    },
    goOn() {
      const next = change(nextSentence(section, read()));
      if (!next) return;
      timer.resume(PANEL);
      timer.restart();
      onSolve();
      if (!getCurrentSentence(section, next)) onFinish(getFormForgeScore(next));
    },
    goOnAfterTimeUp() {
      onContinueAfterTimeUp();
      update(tryAgain);
      timer.restart();
    },
  };
}

const GAP_VARIANTS = {right: 'success', wrong: 'error'} as const;

const styles = StyleSheet.create({
  game: {flex: 1},
  board: {paddingHorizontal: spacing.md, paddingBottom: spacing.lg},
  gap: {minHeight: 48, alignItems: 'center', marginVertical: spacing.lg},
  emptyGap: {
    width: 92,
    height: 48,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: radius.sm,
  },
  bank: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingTop: spacing.lg,
    borderTopWidth: 2,
  },
});
