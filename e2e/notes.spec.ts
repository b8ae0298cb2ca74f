import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {openLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test('grammar that did not come with its unit is fetched at the next try, and read to its end', async ({
  page,
}) => {
  await page.route('**/wp-json/**', route => route.abort());
  await openLesson(page, {gameType: 'grammar', unit: '01'});
  const retry = page.getByText('Retry', {exact: true});
  await expect(retry).toBeVisible();
  await page.unroute('**/wp-json/**');
  await retry.click();

  const note = page.frameLocator('iframe');
  await expect(note.getByRole('heading', {level: 2})).toContainText('Polite words');
  await page.getByTestId('GrammarNavigation.Next').click();
  await expect(note.getByRole('heading', {level: 2})).toContainText('to be');
  await page.getByTestId('GrammarNavigation.Done').click();
  await expect(page.getByTestId('ResultScene')).toBeVisible();
});

test('a long culture note ends below its last line, a short one at once', async ({page}) => {
  await page.setViewportSize({width: 360, height: 500});
  await openLesson(page, {gameType: 'culture_note', unit: '01'});
  const end = page.getByTestId('CultureNoteLesson.ContinueButton');
  const lastLine = page.frameLocator('iframe').locator('p').last();
  await expect(lastLine).toBeAttached();
  await expect(end).toBeHidden();
  await lastLine.scrollIntoViewIfNeeded();
  await end.click();
  await expect(page.getByTestId('ResultScene')).toBeVisible();

  await page.setViewportSize({width: 412, height: 1200});
  await page.evaluate(() => {
    vantu.navigation.goBack();
    vantu.navigation.navigate('games', {
      screen: 'games',
      params: {gameType: 'culture_note', unit: '01'},
    });
  });
  await expect(end).toBeVisible();
});

test('"back" leaves a note without a question, the cross asks', async ({page}) => {
  const note = {gameType: 'culture_note', unit: '01'} as const;
  await openLesson(page, note);
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('GameContainer')).toBeHidden();
  await page.evaluate(
    params => vantu.navigation.navigate('games', {screen: 'games', params}),
    note,
  );
  await page.getByTestId('CultureNoteLesson.BackButton').click();
  await expect(page.getByTestId('GameQuitModal')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('GameQuitModal')).toBeHidden();
  await expect(page.getByTestId('GameContainer')).toBeVisible();
});

test('a link to a place within a note scrolls there', async ({page}) => {
  await openLesson(page, {gameType: 'culture_note', unit: '01'});
  const note = page.frameLocator('iframe');
  await expect(note.locator('p').last()).toBeAttached();
  await note.locator('body').evaluate(body => {
    body.innerHTML = '<a href="#end">Skip</a><p id="end" style="margin-top:3000px">The end</p>';
  });
  await note.getByText('Skip').click();
  await expect(note.getByText('The end')).toBeInViewport();
});
