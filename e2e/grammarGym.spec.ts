import {readFileSync} from 'node:fs';
import {expect, type Locator, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {
  getGymForUnit,
  parseGrammarGymFile,
  toWorkoutGames,
} from '@/grammar-gym/file/grammarGymFile';
import {signInAgain, signInWithProfile} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;
declare const vantuDevice: {openLink: (link: string) => void};

const file = readFileSync('sample-course/content/grammar-gym/es.json', 'utf8');
const games = toWorkoutGames(
  getGymForUnit(parseGrammarGymFile(JSON.parse(file)), 1)?.sections ?? [],
  2,
);

const goOn = (sheet: Locator) => sheet.getByText('Continue', {exact: true}).click();

async function playAll(page: Page) {
  for (const game of games) {
    if (game.type === 'form_forge') {
      for (const {correct} of game.exercises) {
        await page.getByTestId(`FormForge.Tile.${correct}`).click();
        await page.getByTestId('FormForge.Check').getByText('Check').click();
        await goOn(page.getByTestId('FormForge.Excellent'));
      }
    } else {
      const card = page.getByTestId('LaneSort.Card');
      for (let left = game.exercises.length; left > 0; left--) {
        await expect(card).toContainText(`${left} of ${game.exercises.length}`);
        const words = (await card.innerText()).split('\n');
        const correct = game.exercises.find(({prompt}) => words.includes(prompt))?.correct;
        const lane = game.lanes.findIndex(({label}) => label === correct);
        const target = page.getByTestId(`LaneSort.Lane.${lane}`);
        await (left % 2 ? target.click() : drag(card, target));
      }
      await goOn(page.getByTestId('LaneSort.Done'));
    }
  }
}

async function drag(card: Locator, lane: Locator) {
  const {mouse} = card.page();
  const place = await lane.boundingBox();
  if (!place) throw new Error('There is no such lane');
  await card.hover();
  await mouse.down();
  await mouse.move(place.x + place.width / 2, place.y + place.height / 2, {steps: 5});
  await mouse.up();
}

async function expectNoTimePassesUnderLink(page: Page) {
  const time = page.getByTestId('GrammarGym.Timer');
  await expect(time).toBeVisible();
  await page.evaluate(() =>
    vantuDevice.openLink('vantu://open?screen=settings-sound&status=active'),
  );
  await expect(time).toBeHidden();
  const left = await time.textContent();
  await page.waitForTimeout(2000);
  expect(await time.textContent()).toBe(left);
  await page.evaluate(() => vantu.navigation.goBack());
}

/** Out of the lesson that the app begins with. */
const openTab = (page: Page, screen: 'learn_screen' | 'review_screen') =>
  page.evaluate(screen => vantu.navigation.navigate('home', {screen}, {pop: true}), screen);

test('a grammar workout leaves its mark on the path and in the review, on every device', async ({
  page,
  browser,
  baseURL,
}) => {
  await signInWithProfile(page, {targetLanguage: 'es', nativeLanguage: 'en'});
  await openTab(page, 'learn_screen');
  await page.getByTestId('CourseProgression.Unit.1.grammar_gym').click();
  await page.getByTestId('CourseProgression.SkipLesson.Modal.PrimaryButton').click();
  await page.getByTestId('GrammarGym.Rule.Next').click();
  await page.getByTestId('GrammarGym.Rule.StartPractice').click();
  await page.getByTestId('GrammarGym.Start.Button').click();
  await expectNoTimePassesUnderLink(page);
  await playAll(page);
  await expect(page.getByTestId('GrammarGym.Results.txt_grammar_gym_accuracy')).toContainText(
    '100%',
  );
  await page.getByTestId('GrammarGym.Results.Continue').click();
  await page.getByTestId('GrammarGym.Complete.Continue').click();

  const other = await browser.newPage({baseURL, serviceWorkers: 'block'});
  await signInAgain(other);
  for (const device of [page, other]) {
    await openTab(device, 'review_screen');
    await device.getByTestId('ReviewScene.GrammarGym').click();
    await device.getByTestId('GrammarGymList.Unit.1').click();
    await expect(device.getByTestId('GrammarGym.Rule')).toBeVisible();
  }
});
