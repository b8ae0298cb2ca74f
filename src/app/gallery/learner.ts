import {rootReducer} from '@/store/rootReducer';

/** The state of a learner in the middle of a Thai course. */
export function learner(nativeLanguage: string) {
  const state = rootReducer(undefined, {type: 'start'});
  const course = {lang: 'Thai', langCode: 'th'};
  return {
    ...state,
    auth: {...state.auth, nativeLanguage, targetLanguage: 'th', userName: 'Somchai'},
    global: {...state.global, languageCourses: {th: course}},
    currentStreak: {...state.currentStreak, currentStreak: 12},
    profile: {...state.profile, bananas: 1250},
  };
}
