import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {answerSurvey, commitToPlan, holdBack, signInWithProfile, startAsLearner} from './learner';
import {listenIn, playLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const ann = {name: 'Ann', email: 'ann@example.org', password: 'secret-of-ann'};

/** From the auth screen on. At a computer the keyboard leads from field to field. */
async function enterByEmail(page: Page, {name, email, password}: Partial<typeof ann>) {
  await page.getByTestId('AuthScene.EmailSignupButton').click();
  if (name) await page.getByTestId('AuthScene.NameInput').fill(name);
  await page.getByTestId('AuthScene.EmailInput').fill(email ?? '');
  await page.keyboard.press('Tab');
  await page.keyboard.type(password ?? '');
  await page.getByTestId('AuthScene.LoginButton').click();
}

/** The welcome leads into the first lesson. */
async function startFirstLesson(page: Page) {
  await page.getByTestId('Welcome.ContinueButton').click();
  await page.getByTestId('GameContainer').waitFor();
}

const readCrowns = (page: Page) =>
  page.evaluate(() => vantu.store.getState().profileProgress.unitCrowns);
const expectCrowns = (page: Page, crowns: object) =>
  expect.poll(() => readCrowns(page)).toEqual(crowns);

async function openSettings(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', {name: 'Profile'}).click();
  await page.getByTestId('ProfileScene.NavigationBar.RightIcon').click();
}

async function changeCourse(page: Page, language: string) {
  await page.getByTestId('CourseProgression.NavigationBar.FlagIcon').click();
  await page.getByTestId(`ListOption-${language}`).click();
  await page.getByTestId('LearnWithVantuScreen.ContinueButton').click();
}

test('an account keeps its crowns on every device until it is deleted', async ({
  page,
  browser,
  baseURL,
}) => {
  await listenIn(page);
  await page.goto('/');
  await page.getByTestId('IntroScreen.StartButton').click();
  await page.getByTestId('ListOption-th').click();
  await page.getByTestId('LearnWithVantuScreen.ContinueButton').click();
  await answerSurvey(page);
  await commitToPlan(page);
  await enterByEmail(page, ann);
  await startFirstLesson(page);
  await playLesson(page, '01');
  await page.getByTestId(/^LessonReview.+\.ContinueButton$/).click();
  await expect.poll(() => readCrowns(page)).toHaveProperty('1.1');
  const crowns = await readCrowns(page);

  await openSettings(page);
  await page.getByTestId('ProfileSettings.Logout').click();
  await page.getByTestId('LogoutModal').getByRole('button', {name: 'Log out'}).click();
  await expect(page.getByTestId('IntroScreen')).toBeVisible();
  await expectCrowns(page, {});

  const otherDevice = await browser.newContext({baseURL});
  const other = await otherDevice.newPage();
  await other.goto('/');
  await other.getByTestId('IntroScreen.haveAccountText').click();
  await enterByEmail(other, {email: ann.email, password: ann.password});
  await expectCrowns(other, crowns);
  await expect(other.getByTestId('Welcome')).toBeHidden();

  await changeCourse(other, 'es');
  await expectCrowns(other, {});
  await changeCourse(other, 'th');
  await expectCrowns(other, crowns);

  await openSettings(other);
  await other.getByTestId('ProfileSettings.DeleteAccount').click();
  await other.getByTestId('DeleteAccountModal').getByRole('button', {name: 'Delete'}).click();
  await expect(other.getByTestId('IntroScreen')).toBeVisible();
  const {learners, documents, realtime} = await (await other.request.get('/_cloud/state')).json();
  expect({learners, documents, realtime}).toEqual({learners: [], documents: {}, realtime: {}});
  await otherDevice.close();
});

test('a device forgets the learner whose account was deleted elsewhere', async ({page}) => {
  const streaks = {currentStreak: 9, longestStreak: 9, dateLastPlayed: Date.now()};
  await signInWithProfile(page, {name: 'Ann', targetLanguage: 'th', streaks});
  const readLearner = () =>
    page.evaluate(() => {
      const {auth, currentStreak} = vantu.store.getState();
      return {name: auth.userName, streak: currentStreak.streaks?.currentStreak};
    });
  await expect.poll(readLearner).toEqual({name: 'Ann', streak: 9});

  const idToken = await page.evaluate(() => vantu.firebase.auth.get().currentUser?.getIdToken());
  await page.request.post('/identitytoolkit.googleapis.com/v1/accounts:delete', {data: {idToken}});
  await page.reload();
  await expect(page.getByTestId('IntroScreen')).toBeVisible();
  await expect.poll(readLearner).toEqual({name: '', streak: undefined});
});

test('who signs in while the backend is slow is told so, and keeps their course and its progress', async ({
  page,
}) => {
  const profile = {targetLanguage: 'es', nativeLanguage: 'en', longestStreak: 5};
  await page.request.post('/_cloud/seed', {data: {learners: [{...ann, profile}]}});
  await page.goto('/');
  await page.route(/getUserData/, route => route.fulfill({status: 503}));
  await page.getByTestId('IntroScreen.haveAccountText').click();
  await enterByEmail(page, {email: ann.email, password: ann.password});
  await expect(page.getByText('We are still looking for your course')).toBeVisible();
  const answer = await holdBack(page, /getUserLanguageProgress/);
  await page.unroute(/getUserData/);
  await expect(page.getByTestId('CourseProgression.NavigationBar.Streak')).toBeVisible();
  await expect(page.getByLabel('Loading')).toBeVisible();
  answer();
  await expect(page.getByLabel('Loading')).toBeHidden();
  await expect(page.getByTestId('Welcome')).toBeHidden();
  expect(await page.evaluate(() => vantu.store.getState().auth.targetLanguage)).toBe('es');
});

test('a change of course says so and goes on when the progress is late', async ({page}) => {
  await startAsLearner(page);
  await page.getByTestId('CourseProgression.NavigationBar.FlagIcon').click();
  await page.route(/getUserLanguageProgress/, () => {});
  await page.getByTestId('ListOption-es').click();
  await expect(page.getByText('The connection is slow')).toBeVisible();
  await page.getByTestId('LearnWithVantuScreen.ContinueButton').click();
  await expect(page.getByTestId('CourseProgression.Unit.1.Lesson.1')).toBeInViewport();
});

test("a learner's photo doesn't tell others where it was taken", async ({page}) => {
  await startAsLearner(page);
  const drawn = await page.evaluate(() => document.createElement('canvas').toDataURL('image/jpeg'));
  const jpeg = Buffer.from(drawn.split(',')[1] ?? '', 'base64');
  const place = Buffer.from('\xff\xe1\0\x18Exif\0\0at home in Paris', 'latin1');
  const buffer = Buffer.concat([jpeg.subarray(0, 2), place, jpeg.subarray(2)]);

  await page.evaluate(() => vantu.navigation.navigate('profile-root', {screen: 'edit-profile'}));
  await page.getByTestId('EditProfileScene.ChangeAvatarButton').click();
  await page.getByTestId('ChangeAvatar.ICON_PROFILE_CAMMER').click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Gallery').click();
  await (await chooser).setFiles({name: 'photo.jpg', mimeType: 'image/jpeg', buffer});
  const readAddress = () => page.evaluate(() => String(vantu.store.getState().auth.photoURL));
  await expect.poll(readAddress).toContain('profile');
  const uploaded = await (await page.request.get(await readAddress())).body();
  expect(uploaded.subarray(0, 2)).toEqual(jpeg.subarray(0, 2));
  expect(uploaded.includes('Paris')).toBe(false);
});
