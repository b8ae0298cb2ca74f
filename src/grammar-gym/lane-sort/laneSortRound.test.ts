/*
 * Plays a two-card round through the pure round functions, wrong lanes and an empty pile included.
 */
import type {LaneSortSection} from '../file/grammarGymFile';
import {answerLane, createLaneSortRound, getCurrentCard, getLaneSortScore} from './laneSortRound';

const section = {
  lanes: [{label: 'el'}, {label: 'la'}],
  exercises: [
    {id: 'house', correct: 'la'},
    {id: 'cat', correct: 'el'},
  ],
} as LaneSortSection;

test('a card stays on top until it is in its lane, and counts as wrong once', () => {
  // The cat comes first, although it is second in the exercises.
  let round = createLaneSortRound([1, 0]);
  const put = (lane: number) => {
    const answer = answerLane(section, round, lane);
    round = answer?.state ?? round;
    return answer?.isRight;
  };
  // Lane 7 does not exist, so its label matches no card and it counts as wrong.
  expect([put(1), put(1), put(7)]).toEqual([false, false, false]);
  expect(getCurrentCard(section, round)?.id).toBe('cat');
  expect(getLaneSortScore(section, round)).toEqual({correct: 1, total: 2});
  // The second right card empties the pile, so the third try gets no answer.
  expect([put(0), put(1), put(1)]).toEqual([true, true, undefined]);
  expect(getLaneSortScore(section, round)).toEqual({correct: 1, total: 2});
});
