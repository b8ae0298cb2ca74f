import {GAME_TYPES} from '@/lib/gameTypes';
import {MAX_FAVORITE_UNITS_TO_SHOW} from '@/lib/reviewTypes';
import {CourseProgressionRoute, GameScreen, ReviewTabBarScreen} from '@/navigation/routeNames';
import {courseUnitId, isDownloadId, type ReadDownloadParams} from './downloadParams';

/** The screen that the download screen makes way for. */
type NextScreen = {name: string; params: Record<string, unknown>};

export type UnitStep =
  | {type: 'open'; next: NextScreen; startsLesson?: boolean}
  /** The units are on the device, but it is not known yet how to go on. */
  | {type: 'wait'}
  | {type: 'download'; units: string[]; courseUnits: string[]}
  /** The unit has no id that could be downloaded. */
  | {type: 'refuse'; unit: string};

export type UnitCheckState = {
  downloadedUnits: readonly string[];
  downloadedCourses: readonly string[];
  nativeLanguage: string;
  targetLanguage: string;
  isUserLoggedIn: boolean;
  /** Whether a download of this screen is under way. */
  isBusy: boolean;
  isStartFirstLesson: boolean;
  /** Undefined until it is known whether the lesson is the recommended one. */
  recommended: boolean | undefined;
};

const {REVIEW_ROOT} = ReviewTabBarScreen;

const nested = (name: string, screen: string, params: Record<string, unknown>): UnitStep => ({
  type: 'open',
  next: {name, params: {screen, params}},
});
const openGame = (params: Record<string, unknown>) =>
  nested(GameScreen.GAMES_SCREEN, GameScreen.GAMES_SCREEN, params);
const openReview = (scene: string, params: Record<string, unknown>) =>
  nested(REVIEW_ROOT, scene, params);

/** What the download screen has to do about the units it was opened for; nothing gives undefined. */
export function checkUnits(
  params: ReadDownloadParams,
  state: UnitCheckState,
): UnitStep | undefined {
  const {isSavedWord, isReviewExam, isFlashCard, flashcardUnits, unit} = params;
  if (isSavedWord) return checkSavedWords(params, state);
  if (isReviewExam) return checkReviewExam(params, state);
  if (isFlashCard && flashcardUnits.length > 0) return checkFlashcards(params, state);
  return unit ? checkUnit(params, state) : undefined;
}

/** A few units are enough to show saved words, so not all of them are fetched. */
function checkSavedWords(params: ReadDownloadParams, state: UnitCheckState): UnitStep | undefined {
  const {favoriteWordsUnits, favoriteWordsCourses, title} = params;
  const {downloadedUnits, downloadedCourses} = state;
  const units = favoriteWordsUnits.filter(unit => !downloadedUnits.includes(unit));
  const courseUnits = favoriteWordsCourses
    .map(key => courseUnitId(key, state))
    .filter(unit => !downloadedCourses.includes(unit));
  const onDevice = downloadedUnits.length + downloadedCourses.length;
  const isAllThere = units.length + courseUnits.length === 0;
  if (onDevice >= MAX_FAVORITE_UNITS_TO_SHOW || isAllThere) {
    return openReview(ReviewTabBarScreen.VOCABULARY_REVIEW_SCENE, {
      isSavedWord: true,
      isUniqueCourse: false,
      isVocabulary: true,
      title,
    });
  }
  if (state.isBusy) return undefined;
  const quota = Math.max(0, MAX_FAVORITE_UNITS_TO_SHOW - onDevice - courseUnits.length);
  return {type: 'download', units: units.slice(0, quota), courseUnits};
}

function checkReviewExam(params: ReadDownloadParams, state: UnitCheckState): UnitStep | undefined {
  const {randomLearntExamUnits: units, unit} = params;
  if (units.every(id => state.downloadedUnits.includes(id))) {
    return openGame({gameType: GAME_TYPES.REVIEW_EXAM, unit});
  }
  if (state.isBusy) return undefined;
  return {type: 'download', units, courseUnits: []};
}

function checkFlashcards(params: ReadDownloadParams, state: UnitCheckState): UnitStep | undefined {
  const {flashcardUnits, isShuffleEnabled, title} = params;
  const units = flashcardUnits
    .map(({unit}) => unit)
    .filter(unit => !state.downloadedUnits.includes(unit));
  if (units.length === 0) {
    return openReview(ReviewTabBarScreen.FLASHCARD_REVIEW_SCENE, {
      isShuffleEnabled,
      learntLessonIDs: flashcardUnits[0]?.learntLessonIDs,
      title,
      unit: flashcardUnits[0]?.unit,
      units: flashcardUnits,
    });
  }
  return state.isBusy ? undefined : {type: 'download', units, courseUnits: []};
}

function checkUnit(params: ReadDownloadParams, state: UnitCheckState): UnitStep | undefined {
  const {isUniqueCourse} = params;
  const unit = isUniqueCourse ? courseUnitId(params.unit, state) : params.unit;
  const onDevice = isUniqueCourse ? state.downloadedCourses : state.downloadedUnits;
  if (onDevice.includes(unit)) return goOnWithUnit(params, state);
  if (state.isBusy) return undefined;
  if (!isDownloadId(unit)) return {type: 'refuse', unit: params.unit};
  return isUniqueCourse
    ? {type: 'download', units: [], courseUnits: [unit]}
    : {type: 'download', units: [unit], courseUnits: []};
}

/** The order decides: a route may fit several screens. */
function goOnWithUnit(params: ReadDownloadParams, state: UnitCheckState): UnitStep {
  const {gameType, learntLessonIDs, lesson, title, unit} = params;
  const {isShuffleEnabled, pathUnitId} = params;
  if (!state.isUserLoggedIn) {
    return openGame({gameType: GAME_TYPES.TUTORIAL, lesson: '01', unit});
  }
  if (gameType === GAME_TYPES.TERMS_TO_PRACTICE) return openGame({gameType, unit});
  if (params.isFlashCard && params.returnToLearnPath) {
    return {
      type: 'open',
      next: {
        name: CourseProgressionRoute.FLASHCARD_SCENE,
        params: {isShuffleEnabled, learntLessonIDs, pathUnitId, title, unit},
      },
    };
  }
  const {isVocabulary, isGrammar, isCulture, isDialog, isFlashCard} = params;
  if (title || isVocabulary || isGrammar || isCulture || isDialog || isFlashCard) {
    return openReview(...reviewSceneOf(params));
  }
  const {isStartFirstLesson, recommended} = state;
  if ((!lesson && !params.isLessonRelated) || recommended === undefined) return {type: 'wait'};
  const step = openGame({
    ...(gameType && {gameType}),
    ...(lesson && {lesson}),
    ...(isStartFirstLesson && {isPostSignupFirstLesson: true}),
    recommended,
    unit,
  });
  return {...step, startsLesson: true} as UnitStep;
}

/** The scene of a review with its parameters. */
export function reviewSceneOf(
  params: ReadDownloadParams,
): [scene: string, params: Record<string, unknown>] {
  const {learntLessonIDs, lesson, localizedTitle, title, unit} = params;
  const note = {isHTMLGrammar: false, lesson, localizedTitle, title, unit};
  const words = {learntLessonIDs, title, unit};
  if (params.isFlashCard) return [ReviewTabBarScreen.FLASHCARD_REVIEW_SCENE, words];
  if (params.isGrammar) return [ReviewTabBarScreen.GRAMMAR_REVIEW_SCENE, note];
  if (params.isCulture) return [ReviewTabBarScreen.CULTURE_NOTE_REVIEW_SCENE, note];
  if (params.isVocabulary) {
    return [ReviewTabBarScreen.VOCABULARY_REVIEW_SCENE, {isVocabulary: true, ...words}];
  }
  return [ReviewTabBarScreen.DIALOGUE_REVIEW_SCENE, words];
}
