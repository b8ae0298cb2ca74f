import type {Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';

declare const vantu: AppConsoleHandle;

/** Opens the app for a new learner of Thai. */
export async function startAsLearner(page: Page) {
  await page.goto('/');
  await page.waitForFunction(
    () => Object.keys(vantu.store.getState().global.languageCourses).length > 0,
  );
  await page.evaluate(async () => {
    await vantu.firebase.auth.createUser(`${crypto.randomUUID()}@example.org`, 'secret-of-ann');
    await vantu.initializeSdk();
    const {dispatch} = vantu.store;
    dispatch({type: 'update_native_language', nativeLanguage: 'en'});
    dispatch({type: 'update_target_language', targetLanguage: 'th'});
    dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    dispatch({type: 'save_auth'});
  });
}
