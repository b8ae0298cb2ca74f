/** @jest-environment ./jest.browser.js */
import {render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {getCurrentWeekNumber} from '@/lib/dates';
import {createLearnerStore} from '@/progress/testing';
import {DailyBars} from './DailyBars';

test.each([
  ['this week', 0, 1],
  ['an old week, as of a course that was left then', 1, 0],
])('shows the points of %s', (_, weeksAgo, bars) => {
  const userPreference = {
    weekNumber: getCurrentWeekNumber() - weeksAgo,
    weeklyGraph: [0, 400, 0, 0, 0, 0, 0],
  };
  render(
    <Provider store={createLearnerStore({userPreference})}>
      <DailyBars />
    </Provider>,
  );
  expect(screen.queryAllByText('400')).toHaveLength(bars);
});
