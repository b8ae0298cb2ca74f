import {expect} from '@playwright/test';
import {test} from './test';

test('the app starts', async ({page}) => {
  await page.goto('/');
  await expect(page.getByText('Vantu')).toBeVisible();
});
