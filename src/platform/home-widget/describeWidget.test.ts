import {describeWidget} from './describeWidget';

const MORNING = new Date(2026, 2, 1, 9);
const EVENING = new Date(2026, 2, 1, 20);

test.each([
  ['practiced_today', '2026-03-01', EVENING, [], 0],
  ['not_practiced', '2026-02-28', MORNING, [], 0],
  ['practice_tonight', '2026-02-28', EVENING, [], 0],
  ['saver_used', '2026-02-27', MORNING, ['2026-02-28'], 0],
  ['saver_used', '2026-02-26', MORNING, ['2026-02-27'], 1],
  ['streak_lost', '2026-02-27', MORNING, ['2026-02-20'], 0],
  ['streak_lost', '2026-02-26', MORNING, [], 1],
])('%s when last played on %s (%#)', (state, lastDayPlayed, now, saverDays, savers) => {
  const face = describeWidget(
    {
      isUserLoggedIn: 'true',
      currentStreak: '12',
      lastDayPlayedISO: JSON.stringify(lastDayPlayed),
      streakSaverDays: JSON.stringify(saverDays),
      streakSaversAvailable: String(savers),
    },
    now,
  );
  expect(face).toMatchObject({state, streak: state === 'streak_lost' ? 0 : 12});
});

test('a logged-out learner sees nothing of the streak that is still stored', () => {
  const face = describeWidget({isUserLoggedIn: 'false', currentStreak: '12'}, MORNING);
  expect(face).toMatchObject({streak: 0, link: 'vantu://widget/sign-in?state=logged_out'});
});
