import {localStorage} from '@/store/localStorage';
import {lazyScreen} from '@/ui/navigation/lazyScreen';

/** What a signed-in learner sees. Newcomers don't wait for its code. */
export const LearnerHome = lazyScreen(
  async () => (await import('../navigators/HomeRoute')).HomeRoute,
);

/** `shareCode.mjs` has the page look here, too. */
const OPENS_HOME = 'opensHome';

/** Whether the next start will open home can only be asked at once if it is kept beside the store. */
export function noteNextStart(opensHome: boolean): void {
  if (opensHome) localStorage.set(OPENS_HOME, 'true');
  else localStorage.delete(OPENS_HOME);
}

/** Fetches home's code while the device is still being read. */
export function preloadExpectedHome(): void {
  if (localStorage.getString(OPENS_HOME)) void LearnerHome.preload();
}
