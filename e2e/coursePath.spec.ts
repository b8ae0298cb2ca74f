import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {goOffline, startAsLearner, startWithTutorIslands} from './learner';
import {openLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;
declare const vantuDevice: {openLink(url: string): void};

const currentRoute = (page: Page) => page.evaluate(() => vantu.navigation.getCurrentRoute());

test('two taps on the path download a unit and open its next lesson', async ({page}) => {
  await startAsLearner(page);
  await page.getByTestId('CourseProgression.Unit.1.Lesson.1').click();
  const sheet = 'CourseProgression.LessonConfirmation.Modal';
  await expect(page.getByTestId(sheet)).toContainText('Lesson 1');
  await page.getByTestId(`${sheet}.PrimaryButton`).click();

  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({
      name: 'games',
      params: {gameType: 'lesson', unit: '01', lesson: '01', recommended: true},
    });
  expect(await page.evaluate(() => vantu.store.getState().offlineContent.downloadedUnits)).toEqual([
    '01',
  ]);
});

test('a lesson that was tapped does not stay for the next course', async ({page}) => {
  await startAsLearner(page);
  await page.getByTestId('CourseProgression.Unit.1.Lesson.1').click();
  const sheet = page.getByTestId('CourseProgression.LessonConfirmation.Modal');
  await expect(sheet).toBeVisible();
  // As a link or another device changes it.
  await page.evaluate(() =>
    vantu.store.dispatch({type: 'update_target_language', targetLanguage: 'es'}),
  );
  await expect(sheet).toBeHidden();
});

test('a link opens the search, which leads to a unit and its lessons', async ({page}) => {
  await startAsLearner(page);
  const find = async (text: string) => {
    await page.evaluate(() =>
      vantuDevice.openLink(
        'vantu://open?screen=unit-search&screen_param_isSearchUnit=true&status=active',
      ),
    );
    await page.getByTestId('LearnSearch.SearchBar.input').fill(text);
    await page.getByTestId('ListUnitLarge.2').click();
  };

  // What is not on the device is fetched, and its first lesson begins.
  await find('FOOD');
  await expect.poll(() => currentRoute(page)).toMatchObject({name: 'games', params: {unit: '02'}});
  await page.evaluate(() => vantu.navigation.navigate('home', undefined, {pop: true}));

  await find('food');
  await page.getByTestId('LessonOverview.UnitBottomSectionRow.4').click();
  await expect
    .poll(() => currentRoute(page))
    .toMatchObject({name: 'games', params: {unit: '02', lesson: '04'}});
});

test('after a lesson the path shows the next one, however far it is', async ({page}) => {
  await startAsLearner(page);
  const firstLessonOf = (unit: number) =>
    page.getByTestId(`CourseProgression.Unit.${unit}.Lesson.1`);
  await expect(firstLessonOf(1)).toBeInViewport();
  await page.evaluate(() => vantu.navigation.navigate('settings-root'));
  await expect(firstLessonOf(1)).toBeHidden();
  await page.evaluate(() => vantu.sdk?.progress.updateUserLessonCrowns('th', '01', '07', 3));
  await page.evaluate(() => vantu.navigation.navigate('home', undefined, {pop: true}));
  await expect(firstLessonOf(2)).toBeInViewport();
});

test('progress that comes late leaves a path that somebody looks around in where it is', async ({
  page,
}) => {
  await startAsLearner(page);
  const tile = (unit: number) => page.getByTestId(`CourseProgression.Unit.${unit}.Lesson.1`);
  await tile(1).hover();
  await page.mouse.wheel(0, 3000);
  await expect(tile(4)).toBeInViewport();

  await page.evaluate(() => vantu.sdk?.progress.updateUserLessonCrowns('th', '01', '07', 3));
  const crowns = () =>
    page.evaluate(() => vantu.store.getState().profileProgress.unitCrowns[1]?.[7]);
  await expect.poll(crowns).toBe(3);
  await expect(tile(4)).toBeInViewport();
});

test('a path that was left while it scrolled is still there afterwards', async ({page}) => {
  await startAsLearner(page);
  const tile = page.getByTestId('CourseProgression.Unit.1.Lesson.3');
  await expect(tile).toBeInViewport();

  await tile.evaluate(element => {
    element.scrollIntoView({block: 'center'});
    requestAnimationFrame(() => vantu.navigation.navigate('settings-root'));
  });
  await expect(tile).toBeHidden();
  // The browser tells the end of a scroll a moment after it.
  await page.waitForTimeout(300);
  await page.evaluate(() => vantu.navigation.navigate('home', undefined, {pop: true}));
  await expect(tile).toBeInViewport();
});

test('after a start without a network, a link opens the next lesson at once', async ({page}) => {
  await openLesson(page, {lesson: '02'});
  await goOffline(page);
  await page.goto('/?link=vantu://widget/next-lesson');

  await expect(page.getByTestId('GameContainer')).toBeVisible();
  expect(await currentRoute(page)).toMatchObject({params: {unit: '01', lesson: '01'}});
});

test('a sheet of the path does not stay over the lesson that a link opens', async ({page}) => {
  await startAsLearner(page);
  await page.getByTestId('CourseProgression.Unit.1.Lesson.2').click();
  const sheet = page.getByTestId('CourseProgression.SkipLesson.Modal');
  await expect(sheet).toBeVisible();

  await page.evaluate(() => vantuDevice.openLink('vantu://widget/next-lesson'));
  await expect(page.getByTestId('GameContainer')).toBeVisible();
  await expect(sheet).toBeHidden();
});

test("the tutor's island counts as seen once for each visit of the path", async ({page}) => {
  await startWithTutorIslands(page);
  await expect(page.getByTestId('CourseProgression.Unit.1.Lesson.1')).toBeVisible();
  const impressions = async () => {
    const {events} = await (await page.request.get('/_cloud/state')).json();
    return events.filter(
      ({service, name}: Record<string, string>) =>
        service === 'firebase' && name === 'view_ai_tutor_path_node',
    );
  };
  const island = page.getByTestId('CourseProgression.Unit.1.ai_tutor');
  await expect(island).toBeVisible();
  await expect
    .poll(impressions)
    .toMatchObject([{params: {lesson_id: 'th-u01', state: 'not_started', unit_id: 1}}]);

  // The tiles are built anew.
  await page.evaluate(() => vantu.sdk?.progress.updateUserLessonCrowns('th', '01', '01', 3));
  await expect(page.getByTestId('CourseProgression.UnitHeader.1')).toContainText('3/');
  await page.waitForTimeout(500);
  expect(await impressions()).toHaveLength(1);

  await page.getByRole('tab', {name: 'Profile'}).click();
  await page.getByRole('tab', {name: 'Learn'}).click();
  await expect.poll(impressions).toHaveLength(2);
});
