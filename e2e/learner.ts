import {expect, type Locator, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';

declare const vantu: AppConsoleHandle;

/** Opens the app for a new learner of Thai, past the welcome. */
export async function startAsLearner(page: Page) {
  await startWithWelcome(page, false);
}

/** The welcome leads a new learner into the first lesson. */
export async function startWithWelcome(page: Page, isWelcomeDue = true) {
  await page.goto('/');
  await page.waitForFunction(
    () => Object.keys(vantu.store.getState().global.languageCourses).length > 0,
  );
  await page.evaluate(async isWelcomeDue => {
    await vantu.firebase.auth.createUser(`${crypto.randomUUID()}@example.org`, 'secret-of-ann');
    await vantu.initializeSdk();
    const {dispatch} = vantu.store;
    dispatch({type: 'update_native_language', nativeLanguage: 'en'});
    dispatch({type: 'update_target_language', targetLanguage: 'th'});
    dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: isWelcomeDue});
    dispatch({type: 'save_auth'});
  }, isWelcomeDue);
  await waitForHome(page);
  // The service that takes the account over follows the first screen. Until then nobody is known.
  await page.waitForFunction(() => vantu.store.getState().auth.currentUser.uid);
}

/** The tutor's lessons stand on the path instead of in a tab. */
export async function startWithTutorIslands(page: Page) {
  const entries = {
    isAITutorCoursePathEnabled: 'true',
    aiTutorCoursePathRolloutPct: '{"en_th":100}',
  };
  await page.route(/firebase:fetch/, route =>
    route.fulfill({json: {entries, state: 'UPDATE', templateVersion: '1'}, headers: {etag: '1'}}),
  );
  await startAsLearner(page);
}

/** Its code comes after the sign-in, and nothing opens before. */
export async function waitForHome(page: Page) {
  await page.waitForFunction(() =>
    vantu.navigation.getRootState()?.routeNames.some(name => name === 'home'),
  );
}

const ann = {email: 'ann@example.org', password: 'secret-of-ann'};

/** Signs in on a new device with an account that has this profile. */
export async function signInWithProfile(page: Page, profile: Record<string, unknown>) {
  await page.request.post('/_cloud/seed', {data: {learners: [{...ann, profile}]}});
  await signInAgain(page);
}

/** The same learner on another device. */
export async function signInAgain(page: Page, email = ann.email) {
  await page.goto('/');
  await expect.poll(() => page.evaluate(() => vantu.navigation.isReady())).toBe(true);
  const account = {...ann, email};
  await page.evaluate(({email, password}) => {
    // Newcomers among them would be led into a first lesson.
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    return vantu.firebase.auth.signIn(email, password);
  }, account);
  await waitForHome(page);
}

/** The shortest lesson there is: it ends with a tap. */
export async function readCultureNote(page: Page) {
  await waitForHome(page);
  await page.evaluate(() =>
    vantu.navigation.navigate('games', {
      screen: 'games',
      params: {gameType: 'culture_note', unit: '01'},
    }),
  );
  await page.getByTestId('CultureNoteLesson.ContinueButton').click();
}

/** Leaves the result of a first lesson, past its badge, the streak and both offers. */
export async function leaveFirstResult(page: Page) {
  for (const button of [
    'AchievementModal.CloseButton',
    'ResultScene.ContinueButton',
    'StreakMilestonesProgressScreen.ContinueButton',
    'ChallengeInviteScreen.DismissButton',
    'NotificationPermissionPromptLaterBtn',
  ]) {
    await page.getByTestId(button).click();
  }
  await expect(page.getByTestId('ResultScene')).toBeHidden();
}

/** Without a backend, while the app itself still loads, as it does on a phone. */
export async function goOffline(page: Page) {
  await page.context().route(
    url => /\/(health|ipInfo)$/.test(url.pathname) || url.hostname.includes('-service.'),
    route => route.abort('internetdisconnected'),
  );
  // The monitor looks again when the browser says that something has changed.
  await page.evaluate(() => dispatchEvent(new Event('offline')));
  await expect.poll(() => page.evaluate(() => vantu.sdk?.offline.isOnline)).toBe(false);
}

export async function goOnline(page: Page) {
  await page.context().unrouteAll();
  await page.evaluate(() => dispatchEvent(new Event('online')));
}

/** Keeps what the page asks for here waiting; gives what lets it through. */
export async function holdBack(page: Page, address: RegExp): Promise<() => void> {
  let letThrough = () => {};
  const held = new Promise<void>(resolve => {
    letThrough = resolve;
  });
  await page.route(address, async route => {
    await held;
    await route.continue();
  });
  return letThrough;
}

/** The questions to a newcomer who has chosen a course. The plan follows them. */
export async function answerSurvey(page: Page) {
  const goOn = () => page.getByTestId('SurveyScreen.ContinueButton').click();
  const answer = async (id: string) => {
    await page.getByTestId(`SurveyScreen.Option.${id}`).click();
    await goOn();
  };
  // One newcomer in ten would be asked here whether to be reminded, not after the first lesson.
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'UPDATE_PUSH_ASK_BUCKET', payload: 0});
    vantu.store.dispatch({type: 'UPDATE_PUSH_ASK_VARIANT', payload: 'new_after_lesson'});
  });
  await page.getByTestId('SurveyScreen.NameInput').fill('Ann');
  await goOn();
  await page.getByText('We will ask you a few questions').waitFor();
  await goOn();
  await answer('beginner');
  await page.getByText('86% of our users are beginners!').waitFor();
  await goOn();
  await answer('speaking');
  await answer('30s');
  await answer('10_min');
  await expect(page.getByTestId('GoalEstimatorScreen')).toContainText('in ~9 weeks');
  await goOn();
  await answer('i_live_abroad');
  await answer('Podcast');
}

/** From the personal plan to the sign-up, with the promise in between. */
export async function commitToPlan(page: Page) {
  await expect(page.getByTestId('PersonalizedPlanScreen.Title')).toContainText('Ann');
  await page.getByTestId('PersonalizedPlanScreen.ContinueButton').click();
  await page.getByTestId('TopFeaturesScreen.ContinueButton').click();
  await page.getByTestId('HoldPledgeScreen.HoldTarget').hover();
  await page.mouse.down();
  await page.getByText('Committed!!').waitFor();
  await page.mouse.up();
}

/** Reports what is on the screen with the flag that stands there, and gives the mail that arrives. */
export async function reportError(
  page: Page,
  flag: Locator,
  words = '',
): Promise<{text: string; attachment: string}> {
  const readMails = async () => (await (await page.request.get('/_cloud/state')).json()).mails;
  const before = (await readMails()).length;
  await flag.click();
  await page.getByTestId('ErrorReportModal.reportButton').click();
  await page.getByText('Mistranslation').click();
  await page.getByTestId('ErrorReportOptions.ContinueButton').click();
  await expect(page.getByRole('img', {name: 'error report screenshot'})).toBeVisible();
  await page.getByRole('textbox').fill(words);
  await page.getByTestId('ErrorReportForm.SendFeedbackButton').click();
  await expect(page.getByTestId('ErrorReportModal')).toBeHidden();
  const mails = await readMails();
  expect(mails).toHaveLength(before + 1);
  return mails.at(-1);
}
