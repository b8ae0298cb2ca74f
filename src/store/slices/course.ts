import {createAction, createReducer} from '@reduxjs/toolkit';
import {assignChanged} from './assignChanged';
import type {UnitContentMap, UnitContentRecord} from './contentData';
import {type CourseProgress, shapeCourseProgress} from './courseProgress';
import type {LanguageCourse} from './global';
import type {WordpressNotes} from './grammarAndCulture';
import type {UnitCrowns} from './profileProgress';

export const UNIQUE_COURSE_ACTIONS = {
  GET_TARGET_UNIT_WORDS: 'GET_TARGET_UNIT_WORDS',
  GET_NATIVE_UNIT_WORDS: 'GET_NATIVE_UNIT_WORDS',
  GET_TARGET_UNIT_SENTENCES: 'GET_TARGET_UNIT_SENTENCES',
  GET_NATIVE_UNIT_SENTENCES: 'GET_NATIVE_UNIT_SENTENCES',
  GET_TARGET_UNIT_DIALOGUES: 'GET_TARGET_UNIT_DIALOGUES',
  GET_NATIVE_UNIT_DIALOGUES: 'GET_NATIVE_UNIT_DIALOGUES',
  GET_TARGET_UNIT_IMAGES: 'GET_TARGET_UNIT_IMAGES',
  GET_TARGET_UNIT_SOUNDS: 'GET_TARGET_UNIT_SOUNDS',
  SHAPE_DOWNLOADED_COURSE: 'SHAPE_DOWNLOADED_COURSE',
  REMOVE_SPECIFIC_COURSE_DOWNLOADED_UNIT: 'REMOVE_SPECIFIC_COURSE_DOWNLOADED_UNIT',
  RESET_DOWNLOADED_COURSE: 'RESET_DOWNLOADED_COURSE',
  FETCH_COURSE_CROWNS: 'FETCH_COURSE_CROWNS',
  SHAPE_COURSE_CROWNS: 'SHAPE_COURSE_CROWNS',
  FETCH_COURSE_GRAMMAR_SUCCESS: 'FETCH_COURSE_GRAMMAR_SUCCESS',
  FETCH_COURSE_CULTURE_NOTE_SUCCESS: 'FETCH_COURSE_CULTURE_NOTE_SUCCESS',
  CLEAR_COURSE_WORDPRESS_DATA: 'CLEAR_COURSE_WORDPRESS_DATA',
  IS_UNIQUE_COURSE_MODAL_SHOWN: 'IS_UNIQUE_COURSE_MODAL_SHOWN',
  RESET_COURSE_CONTENT: 'RESET_COURSE_CONTENT',
  REMOVE_COURSE_CONTENT: 'REMOVE_COURSE_CONTENT',
  CLEAR_COURSE_DATA: 'CLEAR_COURSE_DATA',
} as const;

/** The course that some language pairs have beside the normal one: its content, crowns and pages. */
type CourseState = CourseProgress & {
  targetWords: UnitContentMap;
  nativeWords: UnitContentMap;
  targetSentences: UnitContentMap;
  nativeSentences: UnitContentMap;
  targetDialogues: UnitContentMap;
  nativeDialogues: UnitContentMap;
  courseImages: UnitContentMap;
  courseSounds: UnitContentMap;
  courseCrowns: UnitCrowns;
  /** Units whose eight records are all on the device. */
  downloadedCourse: string[];
  courseWordpressGrammars: WordpressNotes | null;
  courseWordpressCultureNote: WordpressNotes | null;
  isUniqueCourseModalShown: boolean;
};

export const UNIQUE_COURSE_INIT_STATE: CourseState = {
  targetWords: {},
  nativeWords: {},
  targetSentences: {},
  nativeSentences: {},
  targetDialogues: {},
  nativeDialogues: {},
  courseImages: {},
  courseSounds: {},
  courseCrowns: {},
  shapedCourseCrowns: {},
  shapedCourseCrownsProgress: {},
  shapedCourseSectionProgress: null,
  progressModifier: 15,
  learntCourse: {},
  learntCourseIDs: [],
  learntCourseGrammarsIDs: [],
  learntCourseCultureNotesIDs: [],
  learntCourseExamsIDs: [],
  downloadedCourse: [],
  courseWordpressGrammars: null,
  courseWordpressCultureNote: null,
  isUniqueCourseModalShown: true,
};

const ACTION = UNIQUE_COURSE_ACTIONS;

export const getTargetUnitWords = createAction<UnitContentRecord>(ACTION.GET_TARGET_UNIT_WORDS);
export const getNativeUnitWords = createAction<UnitContentRecord>(ACTION.GET_NATIVE_UNIT_WORDS);
export const getTargetUnitSentences = createAction<UnitContentRecord>(
  ACTION.GET_TARGET_UNIT_SENTENCES,
);
export const getNativeUnitSentences = createAction<UnitContentRecord>(
  ACTION.GET_NATIVE_UNIT_SENTENCES,
);
export const getTargetUnitDialogues = createAction<UnitContentRecord>(
  ACTION.GET_TARGET_UNIT_DIALOGUES,
);
export const getNativeUnitDialogues = createAction<UnitContentRecord>(
  ACTION.GET_NATIVE_UNIT_DIALOGUES,
);
export const getUnitImages = createAction<UnitContentRecord>(ACTION.GET_TARGET_UNIT_IMAGES);
export const getUnitSounds = createAction<UnitContentRecord>(ACTION.GET_TARGET_UNIT_SOUNDS);
export const shapeDownloadedCourse = createAction(ACTION.SHAPE_DOWNLOADED_COURSE);
export const removeSpecificDownloadedCourse = createAction<string>(
  ACTION.REMOVE_SPECIFIC_COURSE_DOWNLOADED_UNIT,
);
export const resetDownloadedCourse = createAction(ACTION.RESET_DOWNLOADED_COURSE);
export const fetchCourseCrowns = createAction<UnitCrowns>(ACTION.FETCH_COURSE_CROWNS);
export const shapeCourseCrowns = createAction<{
  courseCrowns: UnitCrowns;
  isSpeakingEnabled: boolean;
  languageFeature?: LanguageCourse;
}>(ACTION.SHAPE_COURSE_CROWNS);
export const fetchWordpressGrammarSuccess = createAction<WordpressNotes>(
  ACTION.FETCH_COURSE_GRAMMAR_SUCCESS,
);
export const fetchWordpressCultureNoteSuccess = createAction<WordpressNotes>(
  ACTION.FETCH_COURSE_CULTURE_NOTE_SUCCESS,
);
export const clearCourseWordpressData = createAction(ACTION.CLEAR_COURSE_WORDPRESS_DATA);
export const updateIsUniqueCourseModalShown = createAction<boolean>(
  ACTION.IS_UNIQUE_COURSE_MODAL_SHOWN,
);
export const resetUniqueCourse = createAction(ACTION.RESET_COURSE_CONTENT);
/** What was learned stays. */
export const removeCourseContent = createAction(ACTION.REMOVE_COURSE_CONTENT);
export const clearCourseData = createAction(ACTION.CLEAR_COURSE_DATA);

const CONTENT = [
  [getTargetUnitWords, 'targetWords'],
  [getNativeUnitWords, 'nativeWords'],
  [getTargetUnitSentences, 'targetSentences'],
  [getNativeUnitSentences, 'nativeSentences'],
  [getTargetUnitDialogues, 'targetDialogues'],
  [getNativeUnitDialogues, 'nativeDialogues'],
  [getUnitImages, 'courseImages'],
  [getUnitSounds, 'courseSounds'],
] as const;

export const courseReducer = createReducer(UNIQUE_COURSE_INIT_STATE, on => {
  for (const [action, map] of CONTENT) {
    on.addCase(action, (state, {payload}) => {
      state[map][payload.unit ?? ''] = payload;
    });
  }
  on.addCase(shapeDownloadedCourse, state => {
    state.downloadedCourse = Object.keys(state.nativeDialogues ?? {}).filter(unit =>
      CONTENT.every(([, map]) => state[map] && unit in state[map]),
    );
  });
  on.addCase(removeSpecificDownloadedCourse, (state, {payload}) => {
    state.downloadedCourse = state.downloadedCourse.filter(unit => unit !== payload);
  });
  on.addCase(resetDownloadedCourse, state => {
    state.downloadedCourse = [];
  });
  on.addCase(fetchCourseCrowns, (state, {payload}) => {
    state.courseCrowns = payload;
  });
  on.addCase(shapeCourseCrowns, (state, {payload}) => {
    assignChanged(state, shapeCourseProgress(payload.courseCrowns, payload.isSpeakingEnabled));
  });
  on.addCase(fetchWordpressGrammarSuccess, (state, {payload}) => {
    state.courseWordpressGrammars = {...state.courseWordpressGrammars, ...payload};
  });
  on.addCase(fetchWordpressCultureNoteSuccess, (state, {payload}) => {
    state.courseWordpressCultureNote = {...state.courseWordpressCultureNote, ...payload};
  });
  on.addCase(clearCourseWordpressData, state => {
    state.courseWordpressGrammars = null;
    state.courseWordpressCultureNote = null;
  });
  on.addCase(updateIsUniqueCourseModalShown, (state, {payload}) => {
    state.isUniqueCourseModalShown = payload;
  });
  on.addCase(resetUniqueCourse, ({isUniqueCourseModalShown}) => ({
    ...UNIQUE_COURSE_INIT_STATE,
    isUniqueCourseModalShown,
  }));
  on.addCase(removeCourseContent, state => {
    for (const [, map] of CONTENT) state[map] = {};
    state.downloadedCourse = [];
  });
  on.addCase(clearCourseData, () => UNIQUE_COURSE_INIT_STATE);
});
