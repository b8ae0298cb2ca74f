import {expect, type Page} from '@playwright/test';
import {readCultureNote, signInAgain, signInWithProfile} from './learner';
import {test} from './test';

const DAY_MS = 86_400_000;
/** The question that follows a grown streak. */
const REMIND_LATER = 'NotificationPermissionPromptLaterBtn';
const MORNING = Date.parse('2026-03-09T08:00:00Z');

test.use({timezoneId: 'UTC'});

const press = (page: Page, ...buttons: string[]) =>
  buttons.reduce(
    (before, button) => before.then(() => page.getByTestId(button).click()),
    Promise.resolve(),
  );

const streakCounter = (page: Page) => page.getByTestId('CourseProgression.NavigationBar.Streak');

async function startDay(page: Page, day: number) {
  await page.clock.setSystemTime(MORNING + (day - 1) * DAY_MS);
  await page.reload();
  await expect(streakCounter(page)).toBeVisible();
}

async function learn(page: Page) {
  await readCultureNote(page);
  await press(page, 'ResultScene.ContinueButton', 'StreakMilestonesProgressScreen.ContinueButton');
}

async function openStreak(page: Page, days: number) {
  await expect(streakCounter(page)).toHaveText(`${days}`);
  await streakCounter(page).click();
  await expect(page.getByTestId('StreakPage')).toBeVisible();
}

const offer = (page: Page) => page.getByTestId('ChallengeWidgetCard');
const progress = (page: Page) => page.getByTestId('ChallengeWidgetProgressRow');

test('who learns on each day of a challenge wins its prize, once on all devices', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.clock.install({time: MORNING});
  await signInWithProfile(page, {targetLanguage: 'th', nativeLanguage: 'en'});
  await readCultureNote(page);
  await press(
    page,
    'AchievementModal.CloseButton',
    'ResultScene.ContinueButton',
    'StreakMilestonesProgressScreen.ContinueButton',
    'ChallengeInviteScreen.AcceptButton',
    REMIND_LATER,
  );
  await openStreak(page, 1);
  await expect(progress(page)).toContainText('1/3');

  await startDay(page, 2);
  await learn(page);
  await press(page, REMIND_LATER);
  await expect(page.getByTestId('ResultScene')).toBeHidden();

  await startDay(page, 3);
  await learn(page);
  await press(
    page,
    'RewardScreen.ContinueButton',
    'ChallengeRewardScreen.ContinueButton',
    REMIND_LATER,
  );
  await openStreak(page, 3);
  await expect(offer(page).or(progress(page))).toBeHidden();

  const context = await browser.newContext({baseURL, timezoneId: 'UTC'});
  const other = await context.newPage();
  await other.clock.install({time: MORNING + 2 * DAY_MS});
  await signInAgain(other);
  await openStreak(other, 3);
  await expect(offer(other)).toBeHidden();
  await context.close();
});

test('a challenge is over after a missed day that no streak saver covers', async ({page}) => {
  await page.clock.install({time: MORNING});
  const streaks = {
    currentStreak: 1,
    longestStreak: 1,
    dateLastPlayed: MORNING / 1000,
    streakRecords: ['2026-03-09'],
    streakSaver: {earnedStreakSaver: 0, realConsecutiveDays: 1},
  };
  await signInWithProfile(page, {targetLanguage: 'th', nativeLanguage: 'en', streaks});
  await openStreak(page, 1);
  await press(page, 'ChallengeWidgetCard.AcceptButton');
  await expect(progress(page)).toContainText('1/3');

  await startDay(page, 3);
  await openStreak(page, 0);
  await expect(offer(page).or(progress(page))).toBeHidden();
});
