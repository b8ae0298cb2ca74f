/*
 * Runs one round of sorting: useLaneSort holds the round, the flash and the time-up state, and
 * LaneSortGame draws them as a title, the pile, a row of lanes and the sheet at the bottom. A drop
 * and a tap both end in the same answer function, which asks laneSortRound for the next state and
 * then sets off flash, sound, shake and slip. Sorting the last card pauses the timer, and the
 * sheet's button then reports the score. If the time runs out first, answers are refused until the
 * learner goes on and the timer restarts.
 */
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {useTimers} from '@/games/useTimers';
import {useLatestState} from '@/lib/useLatestState';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {useAnswerSound} from '../feedback/useAnswerSound';
import type {LaneSortSection} from '../file/grammarGymFile';
import {GrammarGymGameTitle} from '../teach/GrammarGymGameTitle';
import {useGrammarGymTimer} from '../timer/GrammarGymTimerProvider';
import type {GrammarGymGameProps} from '../workout/gameContract';
import {LaneSortCard, PILE_HEIGHT} from './LaneSortCard';
import {type LaneFlash, LaneSortLane} from './LaneSortLane';
import {LaneSortSheet} from './LaneSortSheet';
import {
  answerLane,
  createLaneSortRound,
  getCurrentCard,
  getLaneSortNote,
  getLaneSortScore,
  shuffledOrder,
} from './laneSortRound';
import {useLaneSortCardMotion} from './useLaneSortCardMotion';

/** Once the pile is gone, the lanes take its place. */
const MOVE_UP = {
  animationName: {from: {marginTop: PILE_HEIGHT}},
  animationDuration: 250,
} as const;

/**
 * In milliseconds. The wrong state of the card hangs on the same flash as the lane, so both end
 * together.
 */
const FLASH_MS = {right: 400, wrong: 700};

/** The learner sorts cards with words into lanes, by dragging them there or by tapping on a lane. */
export function LaneSortGame(props: GrammarGymGameProps<LaneSortSection>) {
  const {section, onTipOpen, onFlagIconPress} = props;
  const {exercises, lanes} = section;
  const text = useText();
  const {card, flash, isTimeUp, motion, round, ...actions} = useLaneSort(props);

  // The order holds places in exercises, so with order [1, 0] and position 1 only exercises[1] is
  // sorted. The empty array drops a place that has no exercise.
  const sorted = round.order.slice(0, round.position).flatMap(index => exercises[index] ?? []);
  // The top card is included: with 5 exercises and position 3 there are 2 left, and so 1 behind
  // the top one.
  const cardsLeft = exercises.length - round.position;
  // In one lane the answer wins over the hover; another lane can show its hover meanwhile.
  const flashOf = (lane: number): LaneFlash | undefined => {
    if (flash?.laneIndex === lane) return flash.isRight ? 'right' : 'wrong';
    return motion.hoverLane === lane ? 'hover' : undefined;
  };

  return (
    <View style={styles.game}>
      <View style={styles.board}>
        <GrammarGymGameTitle
          title={text('txt_grammar_gym_lane_sort_title')}
          section={section}
          onTipOpen={onTipOpen}
        />
        {card ? (
          <LaneSortCard
            word={card.prompt}
            translation={card.promptTranslation}
            wrongLabel={text('txt_grammar_gym_lane_sort_wrong_lane')}
            countLabel={text('txt_grammar_gym_lane_sort_left', cardsLeft, exercises.length)}
            cardsBehind={Math.min(cardsLeft - 1, 2)}
            isWrong={flash?.isRight === false}
            gesture={motion.gesture}
            cardStyle={motion.cardStyle}
            cardRef={motion.setCardView}
          />
        ) : null}
        <Animated.View style={[styles.lanes, !card && MOVE_UP]}>
          {lanes.map(({label, subtitle}, index) => (
            <LaneSortLane
              key={label}
              testID={`LaneSort.Lane.${index}`}
              label={label}
              subtitle={subtitle}
              sortedCards={sorted.filter(({correct}) => correct === label)}
              dropHint={text('txt_grammar_gym_lane_sort_drop_here')}
              flash={flashOf(index)}
              onPress={() => actions.answer(index)}
              viewRef={motion.setLaneView(index)}
              onLayout={motion.measureFrames}
            />
          ))}
        </Animated.View>
      </View>
      <LaneSortSheet
        isPlaying={card !== undefined}
        isTimeUp={isTimeUp}
        {...getLaneSortScore(section, round)}
        sorted={round.position}
        note={getLaneSortNote(section)}
        onContinue={actions.finish}
        onContinueAfterTimeUp={actions.goOnAfterTimeUp}
        onFlagIconPress={onFlagIconPress}
      />
    </View>
  );
}

/**
 * isLocked and isTimeUp shut off both ways to answer: dragging through isEnabled, tapping through
 * the check in answer.
 */
function useLaneSort({
  section,
  isLocked,
  onSlip,
  onFinish,
  onTimeUp,
  onContinueAfterTimeUp,
}: GrammarGymGameProps<LaneSortSection>) {
  const {shown, read, update} = useLatestState(() => createLaneSortRound(shuffledOrder(section)));
  const [flash, setFlash] = useState<{isRight: boolean; laneIndex: number}>();
  const [isTimeUp, setIsTimeUp] = useState(false);
  const playAnswerSound = useAnswerSound();
  const later = useTimers();
  const stopFlash = useRef<() => void>(undefined);
  // A ref changes at once, so a second press before the next render already finds it true and
  // onFinish runs once.
  const isFinished = useRef(false);
  const card = getCurrentCard(section, shown);

  const timer = useGrammarGymTimer(() => {
    // With the pile empty there is nothing left to be late for, so the time is not up after the
    // last card.
    if (isLocked || !getCurrentCard(section, read())) return;
    setIsTimeUp(true);
    playAnswerSound(false);
    onTimeUp();
  });

  const answer = (laneIndex: number) => {
    // A lock, the time being up and an empty pile all end here, before any sound or change of
    // state.
    const given = isLocked || isTimeUp ? undefined : answerLane(section, read(), laneIndex);
    if (!given) return;
    const {isRight, state} = given;
    update(() => state);
    // Without this the old timer would cut the new flash short: after a wrong answer at 0 ms and a
    // right one at 500 ms, the green would go at 700 ms instead of 900 ms.
    stopFlash.current?.();
    setFlash({isRight, laneIndex});
    stopFlash.current = later(() => setFlash(undefined), FLASH_MS[isRight ? 'right' : 'wrong']);
    playAnswerSound(isRight);
    // Looks at the new state, because card still belongs to the render in which answer was made.
    if (!getCurrentCard(section, state)) timer.pause('laneSortAllSorted');
    if (!isRight) {
      motion.shake();
      onSlip();
    }
  };

  // answer and motion need each other. answer may use motion before this line because it runs only
  // after the render, when motion is set.
  const motion = useLaneSortCardMotion({
    isEnabled: card !== undefined && !isLocked && !isTimeUp,
    onDrop: answer,
  });

  return {
    card,
    flash,
    isTimeUp,
    motion,
    round: shown,
    answer,
    finish() {
      if (isFinished.current) return;
      isFinished.current = true;
      onFinish(getLaneSortScore(section, read()));
    },
    // The round stays as it was: sorted cards keep their lanes and the same card is on top.
    goOnAfterTimeUp() {
      onContinueAfterTimeUp();
      setIsTimeUp(false);
      timer.restart();
    },
  };
}

const styles = StyleSheet.create({
  game: {flex: 1},
  board: {flex: 1, paddingHorizontal: spacing.md, paddingBottom: spacing.md},
  lanes: {flex: 1, flexDirection: 'row', gap: spacing.sm},
});
