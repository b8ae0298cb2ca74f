import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const expectRoute = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()?.name)).toBe(name);

test('the first start fetches texts and courses; the next one needs no network', async ({page}) => {
  await page.goto('/');
  await expect(page.getByTestId('SplashScene')).toBeVisible();
  await expectRoute(page, 'onboarding');

  // The app's own files are on a phone from the start.
  const ownFiles = ['document', 'font', 'image', 'script', 'stylesheet'];
  await page.route('**', route =>
    ownFiles.includes(route.request().resourceType())
      ? route.continue()
      : route.abort('internetdisconnected'),
  );
  await page.reload();
  await expectRoute(page, 'onboarding');
  await expect(page.getByTestId('SplashScene')).toHaveCount(0);
});
