import {configureStore} from '@reduxjs/toolkit';
import {fetchMiddleware} from '@/store/listeners';
import {type RootState, rootReducer} from '@/store/rootReducer';

/** A store of its own for one test: the app's reducers over the given parts of the state. */
export function createLearnerStore(parts: {[Key in keyof RootState]?: Partial<RootState[Key]>}) {
  const start = rootReducer(undefined, {type: 'start'});
  const merged = Object.fromEntries(
    Object.entries(parts).map(([key, part]) => [
      key,
      Array.isArray(part) ? part : {...start[key as keyof RootState], ...part},
    ]),
  );
  return configureStore({
    reducer: rootReducer,
    preloadedState: {...start, ...merged} as RootState,
    middleware: defaults =>
      defaults({serializableCheck: false, immutableCheck: false}).concat(fetchMiddleware),
  });
}

export const signedIn = (uid = 'u1') => ({
  currentUser: {
    ...rootReducer(undefined, {type: 'start'}).auth.currentUser,
    uid,
    isAnonymous: false,
  },
  isUserLoggedIn: true,
  nativeLanguage: 'en',
  targetLanguage: 'th',
});
