import type {NavigatorScreenParams} from '@react-navigation/native';
import type {LOGIN, SIGN_UP} from './routeNames';

/** What the lesson screen reads; without a value it takes its own default. */
export type LessonParams = {
  gameType?: string;
  /** Two digits, "01"; false for a newcomer's questions when nothing was fetched for them. */
  unit?: string | false;
  /** Two digits, "01" to "04". */
  lesson?: string;
  recommended?: boolean;
  isPostSignupFirstLesson?: boolean;
  /** How many words the lesson has; some callers know it. */
  vocabulary?: number;
};

/** A unit of a flashcard review with its learnt lessons. */
type FlashcardUnit = {unit: string; learntLessonIDs?: string[]};

/**
 * The download screen hands these on to the screen that it opens next. From a deep link every value
 * is a text, so a flag may hold "false".
 */
export type DownloadParams = LessonParams & {
  unit?: string;
  chatbot?: string;
  title?: string;
  localizedTitle?: string;
  learntLessonIDs?: string[];
  isUniqueCourse?: boolean | string;
  isLessonRelated?: boolean | string;
  isVocabulary?: boolean | string;
  isGrammar?: boolean | string;
  isDialog?: boolean | string;
  isCulture?: boolean | string;
  isFlashCard?: boolean | string;
  isReviewExam?: boolean | string;
  isSavedWord?: boolean | string;
  /** The unit may be on the device, but lacks what is wanted: it is fetched anew. */
  isIncomplete?: boolean;
  isShuffleEnabled?: boolean;
  randomLearntExamUnits?: string[];
  favoriteWordsUnits?: string[];
  favoriteWordsCourses?: string[];
  flashcardUnits?: FlashcardUnit[];
  returnToLearnPath?: boolean;
  pathUnitId?: string;
  /** Only the review scenes read these two. */
  units?: FlashcardUnit[];
  isHTMLGrammar?: boolean;
};

export type ReviewListParams = {title?: string; type?: string};

/** The lesson stack. */
export type GameRoutes = {games: LessonParams | undefined; 'achievements-scene': undefined};

export type CourseSelectorRoutes = {
  course: {source_screen?: string} | undefined;
  languages: {source_screen?: string} | undefined;
};

export type DialogRoutes = {
  /** The dialogue's place in the list, from 0; a link writes it as text. */
  dialog: {chatbot?: number | string; title?: string; isUniqueCourse?: boolean} | undefined;
  'dialog-list': undefined;
};

export type MainTabRoutes = {
  learn_screen: undefined;
  script_screen: undefined;
  review_screen: undefined;
  ai_tutor_screen: undefined;
  profile_screen: undefined;
};

export type UnitTabRoutes = {
  learn_screen: undefined;
  review_screen: undefined;
  chat_bot_screen: undefined;
  ai_tutor_screen: undefined;
};

export type ReviewRoutes = {
  'review-screen': undefined;
  'grammar-review': ReviewListParams | undefined;
  'dialogue-review-scene': DownloadParams | undefined;
  'grammar-review-scene': DownloadParams | undefined;
  'vocabulary-review-scene': DownloadParams | undefined;
  'culture-note-review-scene': DownloadParams | undefined;
  'culture-note-review-list': ReviewListParams | undefined;
  'dialogue-review-list': ReviewListParams | undefined;
  'vocabulary-review-list': ReviewListParams | undefined;
  'grammar-review-list': ReviewListParams | undefined;
  'flash-card-review-list': ReviewListParams | undefined;
  'flash-card-review-scene': DownloadParams | undefined;
  'terms-to-practice-list': ReviewListParams | undefined;
  'terms-to-practice-unit': {unitId?: string; title?: string} | undefined;
  'grammar-gym-list': ReviewListParams | undefined;
};

export type ProfileRoutes = {
  'profile-details': undefined;
  'edit-profile': undefined;
  leaderboard: undefined;
  'achievements-scene': undefined;
};

export type SettingRoutes = {
  'settings-details': undefined;
  'settings-sound': undefined;
  'notifications-screen': undefined;
  'settings-sound-speed': undefined;
  'about-us': undefined;
  'privacy-policy': undefined;
  'term-of-use': undefined;
  'settings-offline-screen': undefined;
};

export type AITutorRoutes = {'ai-tutor-lesson-list': undefined};

/** The stack of a signed-out learner. */
export type AuthRoutes = {
  onboarding: {isNavigateLogin?: boolean; isNavigateSignUp?: boolean} | undefined;
  auth: {mode?: typeof LOGIN | typeof SIGN_UP} | undefined;
  'download-screen': DownloadParams | undefined;
  games: NavigatorScreenParams<GameRoutes> | undefined;
  course: NavigatorScreenParams<CourseSelectorRoutes> | undefined;
};

/** For which unit the gym is open, and from where. */
export type GrammarGymScene = {
  /** The unit's place on the course path, from 1: by it the gym is found. */
  pathUnitId: string;
  source: string;
  /** The unit's id in the curriculum: it gets the crowns. */
  unitId: string;
};

/** The stack of a signed-in learner. */
export type HomeRoutes = {
  home: NavigatorScreenParams<MainTabRoutes> | undefined;
  'ai-tutor': NavigatorScreenParams<AITutorRoutes> | undefined;
  unit: {unit?: string; isUniqueCourse?: boolean} | undefined;
  games: NavigatorScreenParams<GameRoutes> | undefined;
  'review-root': NavigatorScreenParams<ReviewRoutes> | undefined;
  'course-progression-flashcard-scene': DownloadParams | undefined;
  'course-progression-grammar-gym-scene': Partial<GrammarGymScene> | undefined;
  'dialog-root': NavigatorScreenParams<DialogRoutes> | undefined;
  course: NavigatorScreenParams<CourseSelectorRoutes> | undefined;
  'profile-root': NavigatorScreenParams<ProfileRoutes> | undefined;
  'achievements-scene': undefined;
  'edit-profile': undefined;
  leaderboard: undefined;
  'unit-search': {isSearchUnit?: boolean} | undefined;
  'download-screen': DownloadParams | undefined;
  'course-download-screen': DownloadParams | undefined;
  'vantu-wrapped-story': {entryPoint?: string} | undefined;
  'settings-root': NavigatorScreenParams<SettingRoutes> | undefined;
  'ai-tutor-onboarding': {lesson?: string; skipToPermission?: boolean} | undefined;
  'ai-tutor-room': {lessonId?: string; source?: string; token?: string; url?: string} | undefined;
};

export type RootRoutes = AuthRoutes & HomeRoutes;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootRoutes {}
  }
}
