import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {holdBack, startWithWelcome} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test('the welcome comes with the path, and its button waits for the progress', async ({page}) => {
  const answer = await holdBack(page, /getUserLanguageProgress/);
  await startWithWelcome(page);
  const button = page.getByTestId('Welcome.ContinueButton');
  await expect(button).toBeDisabled();
  answer();
  await expect(button).toBeEnabled();
  // Another reading must not swallow the tap.
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'profileProgress/setHydratingLanguageProgress', payload: true});
    return new Promise(drawn => setTimeout(drawn, 100));
  });

  await button.click();
  await expect(page.getByTestId('FlashCard.TextRow.1.a0101000')).toBeVisible();
  const routes = await page.evaluate(() => vantu.navigation.getRootState()?.routes);
  expect(routes?.map(({name}) => name)).toEqual(['home', 'games']);
});
