import {expect} from '@playwright/test';
import {test} from './test';

test('the buttons of a search field empty it, and the outer one leaves it', async ({page}) => {
  await page.goto('/?gallery=buttons');
  const field = page.getByTestId('Gallery.Search.input');
  await field.fill('thai');
  await page.getByTestId('InputFieldSearch.Clear').click({delay: 80});
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();

  await field.fill('thai');
  await page.getByTestId('InputFieldSearch.close').click({delay: 80});
  await expect(field).toHaveValue('');
  await expect(field).not.toBeFocused();
});
