import {shuffle} from '@/lib/lists';
import type {LaneSortExercise, LaneSortSection} from '../file/grammarGymFile';

export type LaneSortRound = {
  /** The places of the exercises, in the order in which their cards come. */
  order: readonly number[];
  /** Cards sorted, and so the place of the top one in the order. */
  position: number;
  /** The ids of cards that were put into a wrong lane, however often. */
  slipped: readonly string[];
};

type Cards = Pick<LaneSortSection, 'exercises' | 'lanes'>;

export const shuffledOrder = ({exercises}: Pick<Cards, 'exercises'>): number[] =>
  shuffle([...exercises.keys()]);

export const createLaneSortRound = (order: readonly number[]): LaneSortRound => ({
  order,
  position: 0,
  slipped: [],
});

export const getCurrentCard = (
  {exercises}: Pick<Cards, 'exercises'>,
  {order, position}: LaneSortRound,
): LaneSortExercise | undefined => exercises[order[position] ?? -1];

/** Puts the top card into a lane; a wrong one gives it back. Nothing when no card is left. */
export function answerLane(
  section: Cards,
  round: LaneSortRound,
  laneIndex: number,
): {isRight: boolean; state: LaneSortRound} | undefined {
  const card = getCurrentCard(section, round);
  if (!card) return;
  if (section.lanes[laneIndex]?.label === card.correct) {
    return {isRight: true, state: {...round, position: round.position + 1}};
  }
  const {slipped} = round;
  return {
    isRight: false,
    state: slipped.includes(card.id) ? round : {...round, slipped: [...slipped, card.id]},
  };
}

/** Right are the cards that were so the first time. */
export function getLaneSortScore(
  {exercises}: Pick<Cards, 'exercises'>,
  {slipped}: LaneSortRound,
): {correct: number; total: number} {
  return {correct: exercises.length - slipped.length, total: exercises.length};
}

/** What to remember for the next time. */
export const getLaneSortNote = ({teach}: Pick<LaneSortSection, 'teach'>): string =>
  teach.tips[0] || teach.rule;
