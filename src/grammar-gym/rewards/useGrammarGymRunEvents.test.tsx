/** @jest-environment ./jest.browser.js */
import {NavigationContext} from '@react-navigation/native';
import {QueryClientProvider} from '@tanstack/react-query';
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {updateProfileData} from '@/progress/updateProfileData';
import {queryClient} from '@/store/queryClient';
import type {GrammarGymSection} from '../file/grammarGymFile';
import {useGrammarGymSession} from '../session/useGrammarGymSession';
import {useGrammarGymRunEvents} from './useGrammarGymRunEvents';

const goBack = jest.fn();
/**
 * Jest lifts the jest.mock calls above these lines and lets their factories use outside variables
 * only if the names begin with "mock".
 */
const mockEvents = jest.fn();
const mockCrowns = jest.fn(async () => {});
// The arrow function looks up mockCrowns only when it is called, by which time the constant
// exists.
jest.mock('@/backend/sdk/lifecycle', () => ({
  sdk: {progress: {updateUserLessonCrowns: (...crowns: []) => mockCrowns(...crowns)}},
}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: (name: string, parameters: object) => () => mockEvents(name, parameters),
  updateUserProperties: jest.fn(),
}));
// Refuses every time, so the tests also show that a failed award does not disturb the run.
jest.mock('@/progress/updateProfileData', () => ({
  updateProfileData: jest.fn(() => async () => {
    throw new Error('refused');
  }),
}));
jest.mock('@/motivation/leaderboard/leaderBoards', () => ({updateAllLeaderBoards: jest.fn()}));
jest.mock('@/exercise/sounds/playFile', () => ({playResultGameSound: jest.fn()}));

/**
 * Two games of each type in turn, with the ids game0 to game3.
 */
const GAMES = ['form_forge', 'lane_sort', 'form_forge', 'lane_sort'].map((type, index) => ({
  id: `game${index}`,
  type,
})) as GrammarGymSection[];

/**
 * Runs the real session hook and the events hook together on a real store, so the tests act
 * through the same functions as the screen.
 */
function openGym(unitId = '12', sections = GAMES) {
  const store = createLearnerStore({auth: signedIn()});
  const navigation = {goBack} as never;
  const wrapper = ({children}: {children: ReactNode}) => (
    <NavigationContext value={navigation}>
      <Provider store={store}>
        <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
      </Provider>
    </NavigationContext>
  );
  const {result} = renderHook(
    () => {
      const session = useGrammarGymSession({gameCount: sections.length, lives: 3});
      const scene = {pathUnitId: '3', source: 'path', unitId};
      return {session, run: useGrammarGymRunEvents({session, sections, rulePageCount: 2, scene})};
    },
    {wrapper},
  );
  // play gets the values of the latest render. Calls within one play share that render, like two
  // quick taps, while a new gym call sees the state that came of the last one.
  const gym = (play: (now: typeof result.current) => void) => act(async () => play(result.current));
  return {gym, store};
}
const eventNames = () => mockEvents.mock.calls.map(([name]) => name);
const SCORE = {correct: 1, total: 1};

// Clears the recorded calls but keeps the implementations, so the refusal above stays in force.
beforeEach(() => jest.clearAllMocks());

test('each run gives crowns, the visit gives points once and for the day of its first run', async () => {
  // Months count from 0, so this is in May, at 23:51 local time. The clock moves on 5 minutes
  // after each run: the second ends at 23:56 and the third at 00:01, on the next day.
  const evening = new Date(2026, 4, 20, 23, 51).getTime();
  jest.useFakeTimers({now: evening});
  const {gym, store} = openGym('12', GAMES.slice(0, 1));
  await gym(({session}) => session.start());
  for (const time of [1, 2, 3]) {
    // The first two calls come from one render and the one after from a later render; neither
    // repeat may count as another run.
    await gym(({run}) => {
      run.finishGame('game0', SCORE);
      run.finishGame('game0', SCORE);
    });
    await gym(({run}) => run.finishGame('game0', SCORE));
    jest.advanceTimersByTime(5 * 60_000);
    if (time < 3) await gym(({run}) => run.trainAgain());
  }
  // Nine calls of finishGame, but one set of crowns for each of the three runs.
  expect(mockCrowns.mock.calls).toEqual(Array(3).fill(['th', 12, 11, 3, false]));
  expect(store.getState().profileProgress.unitCrowns[12]?.[11]).toBe(3);
  // The lesson is complete once for the visit, while each run sends its own event with the number
  // of repeats before it.
  expect(mockEvents.mock.calls.map(([name, {train_again}]) => [name, train_again])).toEqual([
    ['lesson_complete', undefined],
    ['complete_grammar_gym', 0],
    ['complete_grammar_gym', 1],
    ['complete_grammar_gym', 2],
  ]);

  // All three calls come from one render. The visit is over with the first, so trainAgain must not
  // bring the games back and the points must not be asked for twice.
  await gym(({run}) => {
    run.showComplete();
    run.trainAgain();
    run.showComplete();
  });
  await gym(({session}) => expect(session.state.step).toBe('complete'));
  // The time is that of the first run, although the points are given only after midnight.
  expect(jest.mocked(updateProfileData).mock.calls).toMatchObject([
    [{addedPoints: 100, info: {finishedAtUtc: evening}}],
  ]);
});

// None of these is a whole number above zero. The run is still reported as complete.
test.each(['undefined', '', '0', '1.5'])('nobody gets crowns for the unit "%s"', async unitId => {
  const {gym} = openGym(unitId, GAMES.slice(0, 1));
  await gym(({run}) => run.finishGame('game0', SCORE));
  expect(eventNames()).toContain('complete_grammar_gym');
  expect(mockCrowns).not.toHaveBeenCalled();
});

test('tells how each game of the run went', async () => {
  const {gym} = openGym();
  await gym(({session}) => {
    session.start();
    session.slip();
    session.openTip('form_forge');
  });
  await gym(({run}) => run.finishGame('game0', SCORE));
  // Running out of time costs one life, which is the 1 expected for lane_sort_1.
  await gym(({session}) => session.timeUp());
  await gym(({run}) => run.continueAfterTimeUp('game1', 4));
  // A skipped game counts as all 3 lives lost, though nothing slipped in it.
  await gym(({run}) => run.skipGame('game2', 4));
  await gym(({run}) => run.finishGame('game3', SCORE));
  expect(mockEvents).toHaveBeenLastCalledWith('complete_grammar_gym', {
    form_forge_1_lives_lost: 1,
    form_forge_2_lives_lost: 3,
    form_forge_timeouts: 0,
    form_forge_tip_opens: 1,
    lane_sort_1_lives_lost: 1,
    lane_sort_2_lives_lost: 0,
    lane_sort_timeouts: 1,
    lane_sort_tip_opens: 0,
    train_again: 0,
  });
});

test('the events say where a learner quits', async () => {
  const {gym} = openGym();
  await gym(({session}) => session.readRule());
  // The second quit comes before any new render and must neither go back nor send events again.
  await gym(({run}) => {
    run.quit();
    run.quit();
  });
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(eventNames()).toEqual(['lesson_end', 'quit_grammar_gym']);
  // With the rule read but no game begun, the learner is at the intro: 2 rule pages + 1 = 3.
  expect(mockEvents.mock.lastCall?.[1]).toMatchObject({game_type: 'game_intro', step_index: 3});
});

test('a quit in a game tells of the lives lost so far', async () => {
  const {gym} = openGym();
  await gym(({session}) => session.start());
  await gym(({run}) => run.finishGame('game0', SCORE));
  // The slip falls in the second game, which has no result yet, so its lost life must come from
  // the running session.
  await gym(({session}) => session.slip());
  await gym(({run}) => run.quit());
  // 2 rule pages + 2 + game index 1 = 5.
  expect(mockEvents.mock.lastCall?.[1]).toMatchObject({
    game_type: 'lane_sort',
    step_index: 5,
    lane_sort_1_lives_lost: 1,
  });
});
