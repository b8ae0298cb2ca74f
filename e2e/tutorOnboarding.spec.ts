import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {startAsLearner} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test.use({
  permissions: [],
  launchOptions: async ({launchOptions}, use) => {
    const args = [...(launchOptions.args ?? []), '--use-fake-device-for-media-stream'];
    await use({...launchOptions, args});
  },
});

test('the first visit of the tutor leads to her first lesson, once she may hear the learner', async ({
  context,
  page,
}) => {
  await startAsLearner(page);
  const tab = page.getByTestId('BottomNavigationBar.AiTutorTab');
  await expect(tab).toContainText('New!');
  await tab.click();
  await page.getByTestId('onboarding-get-started-button').click();
  await page.getByTestId('AITutorOnboardingPreference.listening').click();
  await page.getByTestId('ai-tutor-preference-continue-button').click();

  // The system has refused the microphone before, and the learner allows it there.
  const allow = page.getByTestId('onboarding-permission-enable-button');
  await expect(allow).toHaveText('Device settings');
  await context.grantPermissions(['microphone']);
  await allow.click();
  await expect
    .poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()))
    .toMatchObject({name: 'ai-tutor-room', params: {lessonId: 'th-u01'}});
  expect(await page.evaluate(() => vantu.store.getState().aiTutor)).toMatchObject({
    hasCompletedOnboarding: true,
    learningPreference: 'listening',
  });

  await page.evaluate(() => vantu.navigation.goBack());
  await expect(page.getByTestId('UnitRow.pressable').first()).toBeVisible();
  await expect(tab).not.toContainText('New!');
});
