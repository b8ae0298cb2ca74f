import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {readCultureNote, signInWithProfile} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;
declare const vantuDevice: {
  allowNotifications(isAllowed: boolean): void;
  notifications: {timestamp: number; body: string}[];
};

test.use({timezoneId: 'UTC'});

/** "03-10T08:15" for each reminder to come. */
async function pending(page: Page) {
  // They come with the services, after the first screen.
  await page.waitForFunction(() => 'notifications' in vantuDevice);
  return page.evaluate(() =>
    vantuDevice.notifications
      .map(({timestamp}) => new Date(timestamp).toISOString().slice(5, 16))
      .sort(),
  );
}

test('reminders begin after a lesson, and what one device changes holds on the other', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.clock.install({time: Date.parse('2026-03-09T08:20:00Z')});
  await signInWithProfile(page, {targetLanguage: 'th', nativeLanguage: 'en'});
  await page.evaluate(() => vantu.navigation.navigate('home'));
  await readCultureNote(page);
  await page.getByTestId('AchievementModal.CloseButton').click();
  await page.getByTestId('ResultScene.ContinueButton').click();
  await page.getByTestId('StreakMilestonesProgressScreen.ContinueButton').click();
  await page.getByTestId('ChallengeInviteScreen.DismissButton').click();
  await page.getByRole('button', {name: 'Yes, remind me'}).click();
  await page.getByRole('button', {name: 'Allow', exact: true}).click();
  await expect(page.getByText("We'll nudge you tomorrow at 8:15 am.")).toBeVisible();
  await page.getByTestId('Toast.ActionButton').click();
  expect((await pending(page)).slice(0, 2)).toEqual(['03-10T08:15', '03-11T08:15']);

  // What is planned already speaks another language, too.
  const byId = {push_notification_message: {content: 'ได้เวลาเรียนแล้ว'}};
  await page.evaluate(byId => {
    const content = {allIds: Object.keys(byId), byId};
    vantu.store.dispatch({type: 'fetch_global_labels', payload: {content}});
  }, byId);
  await expect
    .poll(() => page.evaluate(() => vantuDevice.notifications.map(({body}) => body)))
    .toContain('ได้เวลาเรียนแล้ว');

  const other = await browser.newPage({baseURL, timezoneId: 'UTC'});
  await other.clock.install({time: Date.parse('2026-03-09T09:00:00Z')});
  await other.goto('/');
  await other.waitForFunction(() => 'allowNotifications' in vantuDevice);
  await other.evaluate(() => vantuDevice.allowNotifications(true));
  await other.evaluate(() => vantu.firebase.auth.signIn('ann@example.org', 'secret-of-ann'));
  await expect.poll(async () => (await pending(other))[0]).toBe('03-10T08:15');

  await page.getByTestId('ReminderConfirmationToast.Modal.timePicker.Hour').press('ArrowDown');
  await page.getByRole('button', {name: 'Save'}).click();
  for (const device of [page, other]) {
    await expect.poll(async () => (await pending(device))[0]).toBe('03-10T09:15');
  }

  await other.evaluate(() => {
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    vantu.navigation.navigate('settings-root');
  });
  await other.getByTestId('ProfileSettings.Notifications').click();
  await other.getByTestId('ProfileNotifications.NotificationToggle.Switch').click();
  for (const device of [page, other]) await expect.poll(() => pending(device)).toEqual([]);
  await page.reload();
  await expect.poll(() => page.evaluate(() => vantu.sdk !== null)).toBe(true);
  await page.waitForTimeout(1000);
  for (const device of [page, other]) expect(await pending(device)).toEqual([]);
});
