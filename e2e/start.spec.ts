import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const expectRoute = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()?.name)).toBe(name);

test.use({serviceWorkers: 'allow'});

test('the first start fetches texts and courses; the next one needs no network', async ({
  context,
  page,
}) => {
  await page.goto('/');
  await expect(page.getByTestId('SplashScene')).toBeVisible();
  await expectRoute(page, 'onboarding');

  // From then on the browser has the app's own files, as a phone has.
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await expectRoute(page, 'onboarding');
  await expect(page.getByTestId('SplashScene')).toHaveCount(0);
});
