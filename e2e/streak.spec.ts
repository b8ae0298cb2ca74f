import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {addDaysToDateKey} from '@/lib/dateKeys';
import {holdBack, readCultureNote, signInWithProfile} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const DAY_MS = 86_400_000;
const MORNING = Date.parse('2026-03-09T08:00:00Z');

/** Learned on the six days before, and earns the next streak saver today. */
const profile = {
  targetLanguage: 'th',
  nativeLanguage: 'en',
  streaks: {
    currentStreak: 6,
    longestStreak: 6,
    dateLastPlayed: (MORNING - DAY_MS) / 1000,
    streakRecords: [6, 5, 4, 3, 2, 1].map(ago => addDaysToDateKey('2026-03-09', -ago)),
    streakSaver: {
      appliedDates: [],
      earnedDates: [],
      earnedStreakSaver: 1,
      realConsecutiveDays: 13,
    },
  },
};

test.use({timezoneId: 'UTC'});

test('a week of learning is celebrated; savers keep the streak until there are too few', async ({
  page,
}) => {
  await page.clock.install({time: MORNING});
  await signInWithProfile(page, profile);
  await expectStreak(page, 6);

  await readCultureNote(page);
  await page.getByTestId('ResultScene.ContinueButton').click();
  await expect(page.getByText('A whole week!')).toBeVisible();
  await page.getByTestId('StreakMilestonesProgressScreen.ContinueButton').click();
  await expect(page.getByText("You've earned 2000 Banana Points")).toBeVisible();
  await page.getByTestId('RewardScreen.ContinueButton').click();
  await expect(page.getByTestId('StreakSaverEarned.InfoButton')).toContainText('2');
  await page.getByTestId('StreakSaverEarned.ContinueButton').click();
  await page.getByTestId('ChallengeInviteScreen.DismissButton').click();
  await page.getByTestId('NotificationPermissionPromptLaterBtn').click();
  await expect(page.getByTestId('ResultScene')).toBeHidden();

  // Two days missed, and two savers for them; then one more.
  for (const [days, streak] of [
    [3, 7],
    [5, 0],
  ] as const) {
    await page.clock.setSystemTime(MORNING + days * DAY_MS);
    await page.reload();
    await expectStreak(page, streak);
  }
});

test('a lost streak shows also while the push channel is closed', async ({page}) => {
  await page.clock.install({time: MORNING});
  await page.routeWebSocket(/socket\.io/, socket => socket.close());
  await signInWithProfile(page, profile);
  await expectStreak(page, 6);

  // The backend judges the streak after the profile was read.
  await page.route(/syncStreakState/, async route => {
    await page.waitForTimeout(2000);
    await route.continue();
  });
  await page.clock.setSystemTime(MORNING + 3 * DAY_MS);
  await page.reload();
  await expectStreak(page, 0);
});

test('a day counts while the backend still has to hear of it, whatever else it tells', async ({
  page,
}) => {
  await page.clock.install({time: MORNING});
  await signInWithProfile(page, profile);
  await expectStreak(page, 6);
  const letThrough = await holdBack(page, /recordStreakActivity/);
  await readCultureNote(page);
  await page.getByTestId('ResultScene.ContinueButton').click();
  await expect(page.getByText('A whole week!')).toBeVisible();

  const news = page.evaluate(
    () =>
      new Promise<void>(resolve => {
        vantu.sdk?.websocket.addRoutedListener({userDocument: () => resolve()});
      }),
  );
  await page.evaluate(() => vantu.sdk?.profile.updateName('Ann'));
  await news;
  const streak = () =>
    page.evaluate(() => vantu.store.getState().currentStreak.streaks?.currentStreak);
  expect(await streak()).toBe(7);
  letThrough();
  const savers = () =>
    page.evaluate(() => vantu.store.getState().currentStreak.streaks?.streakSaver?.earnedDates);
  await expect.poll(savers).toEqual(['2026-03-09']);
  expect(await streak()).toBe(7);
});

const expectStreak = (page: Page, days: number) =>
  expect(page.getByTestId('CourseProgression.NavigationBar.Streak')).toHaveText(`${days}`);
