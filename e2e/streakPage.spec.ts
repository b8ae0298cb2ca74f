import {readFile} from 'node:fs/promises';
import {expect} from '@playwright/test';
import {goOffline, signInWithProfile} from './learner';
import {test} from './test';

declare const vantuDevice: {openLink(url: string): void};

// There it is still the evening of 8 March.
test.use({timezoneId: 'America/Los_Angeles'});
const NOW = Date.parse('2026-03-09T04:00:00Z');

test('a link opens the streak without a network: its days by the local date, and a picture to share', async ({
  page,
}) => {
  await page.clock.install({time: NOW});
  const streaks = {
    currentStreak: 2,
    longestStreak: 2,
    dateLastPlayed: NOW / 1000,
    streakRecords: ['2026-03-06', '2026-03-08'],
    streakSaver: {appliedDates: ['2026-03-07'], earnedStreakSaver: 0, realConsecutiveDays: 9},
  };
  await signInWithProfile(page, {targetLanguage: 'th', nativeLanguage: 'en', streaks});
  await expect(page.getByTestId('CourseProgression.NavigationBar.Streak')).toHaveText('2');
  await goOffline(page);
  await page.evaluate(() =>
    vantuDevice.openLink('vantu://open?screen=learn_screen&sub_screen=streak&status=active'),
  );

  await expect(page.getByTestId('ItemWidgetStreak')).toContainText('done your lesson for today');
  await page.getByTestId('CalendarButtonSmall.2026-03-07').click();
  await expect(page.getByTestId('StreakCalendar.Note')).toContainText('protected your streak');
  await page.keyboard.press('Escape');

  await page.getByTestId('Streak.NavigationBar.ProfileIcon').click();
  const download = page.waitForEvent('download');
  await page.getByTestId('StreakShare.ShareButton').click();
  const picture = await readFile(await (await download).path());
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([540, 960]);
});
