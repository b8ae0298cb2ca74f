/** With a lesson to tap, the app is usable. */
export const LESSON = '[data-testid^="CourseProgression.Unit."][data-testid*=".Lesson."]';

/** Somebody who has learned all units, has them on the device, and has saved 2,000 words. */
export async function openAsLearner(context, url) {
  const account = {email: 'bench@example.org', password: 'a long secret'};
  // The ids run from a0101000 to a0102999. The same list gives the ids for the seeded document and
  // the full entries for the store.
  const words = Array.from({length: 2000}, (_, i) => [
    `a0${101000 + i}`,
    {
      assets: {
        one: {original: `word ${i}`, transcript: `transcript ${i}`, translated: `meaning ${i}`},
        two: {original: `sentence ${i}`, transcript: '', translated: `its meaning ${i}`},
      },
      soundFiles: {soundFileOne: `a0${101000 + i}.mp3`},
    },
  ]);
  // Keys count from 1: numbered(2, 3) gives {1: 3, 2: 3}. Nested below, it makes 20 units with
  // twelve entries of 3 each.
  const numbered = (count, value) =>
    Object.fromEntries(Array.from({length: count}, (_, i) => [i + 1, value]));
  const learner = {
    ...account,
    profile: {nativeLanguage: 'en', targetLanguage: 'th'},
    documents: {
      'languageProgress/th': {progress: numbered(20, numbered(12, 3))},
      'favoriteWords/en_th': {favoriteWords: Object.fromEntries(words.map(([id]) => [id, true]))},
    },
  };
  // The account must be in the cloud before the page signs in with it.
  await context.request.post(`${url}/_cloud/seed`, {data: {learners: [learner]}});

  const page = await context.newPage();
  await page.goto(url);
  // The steps below reach into the app through its global vantu object, so they wait until its
  // navigation has a route.
  await page.waitForFunction(() => globalThis.vantu?.navigation?.getCurrentRoute());
  await page.evaluate(({email, password}) => {
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    return vantu.firebase.auth.signIn(email, password);
  }, account);
  await page.locator(LESSON).first().waitFor({timeout: 60_000});
  // The seeded document holds only the ids of the favourites; their texts go straight into the
  // store.
  await page.evaluate(favoriteWords => {
    vantu.store.dispatch({type: 'FETCH_FAVORITE_WORDS', payload: favoriteWords});
    vantu.store.dispatch({type: 'offline_mode/download_all', payload: true});
  }, Object.fromEntries(words));
  await page.waitForFunction(
    () => {
      // On an empty list, every() is true, so without the check of the length the wait could end
      // before any unit is listed.
      const units = Object.values(vantu.store.getState().offlineMode.normalUnits);
      return units.length > 0 && units.every(({status}) => status === 'completed');
    },
    null,
    {timeout: 180_000, polling: 500},
  );
  return page;
}
