/**
 * The app's navigation vocabulary. Deep links, notification taps and widget links carry the same
 * texts, so a value never changes, its hyphens and underscores included.
 */
export const ONBOARDING_SCREEN = 'onboarding';
export const UNIT_SCREEN = 'unit';
export const COURSE_SELECTOR_SCREEN = 'course';
export const LANGUAGE_SELECTOR_SCREEN = 'languages';
export const DOWNLOAD_SCREEN = 'download-screen';
export const COURSE_DOWNLOAD_SCREEN = 'course-download-screen';
/** No navigator holds it: the deep-link service opens the recommended lesson. */
export const NEXT_LESSON_SCREEN = 'next_lesson';

export const STACK_ANIMATION = {
  SLIDE_FROM_BOTTOM: 'slide_from_bottom',
  SLIDE_FROM_RIGHT: 'slide_from_right',
} as const;

export const StackScreen = {
  LOGIN_SIGN_UP_SCREEN: 'auth',
  HOME_SCREEN: 'home',
  SEARCH_UNIT_SCREEN: 'unit-search',
} as const;

/** The two modes of the auth screen. */
export const LOGIN = 'login';
export const SIGN_UP = 'signUp';

export const MainTabBarScreen = {
  LEARN_SCREEN: 'learn_screen',
  SCRIPT_SCREEN: 'script_screen',
  REVIEW_SCREEN: 'review_screen',
  AI_TUTOR_SCREEN: 'ai_tutor_screen',
  PROFILE_SCREEN: 'profile_screen',
} as const;

/** The tabs of the unit screen. */
export const SubTabBarScreen = {
  LEARN_SCREEN: 'learn_screen',
  REVIEW_SCREEN: 'review_screen',
  CHAT_BOT_SCREEN: 'chat_bot_screen',
  AI_TUTOR_SCREEN: 'ai_tutor_screen',
} as const;

export const VantuWrappedScreen = {STORY: 'vantu-wrapped-story'} as const;

export const ReviewTabBarScreen = {
  REVIEW_ROOT: 'review-root',
  REVIEW_SCREEN: 'review-screen',
  REVIEW_LIST: 'review-list',
  REVIEW_GRAMMAR_SCREEN: 'grammar-review',
  DOWNLOAD_SCREEN: 'download_screen',
  DIALOGUE_REVIEW_SCENE: 'dialogue-review-scene',
  REVIEW_DETAIL_SCENE: 'review-detail-scene',
  GRAMMAR_REVIEW_SCENE: 'grammar-review-scene',
  VOCABULARY_REVIEW_SCENE: 'vocabulary-review-scene',
  CULTURE_NOTE_REVIEW_SCENE: 'culture-note-review-scene',
  CULTURE_NOTE_REVIEW_LIST: 'culture-note-review-list',
  DIALOGUE_REVIEW_LIST: 'dialogue-review-list',
  VOCABULARY_REVIEW_LIST: 'vocabulary-review-list',
  GRAMMAR_REVIEW_LIST: 'grammar-review-list',
  FLASHCARD_REVIEW_LIST: 'flash-card-review-list',
  FLASHCARD_REVIEW_SCENE: 'flash-card-review-scene',
  TERMS_TO_PRACTICE_LIST: 'terms-to-practice-list',
  TERMS_TO_PRACTICE_UNIT: 'terms-to-practice-unit',
  GRAMMAR_GYM_LIST: 'grammar-gym-list',
} as const;

export const DialogTabBarScreen = {
  DIALOG_ROOT: 'dialog-root',
  DIALOG_SCREEN: 'dialog',
  DIALOG_LIST_SCREEN: 'dialog-list',
} as const;

export const AITutorTabBarScreen = {
  AI_TUTOR_SCREEN: 'ai-tutor',
  AI_TUTOR_ONBOARDING_SCREEN: 'ai-tutor-onboarding',
  AI_TUTOR_LESSON_LIST_SCREEN: 'ai-tutor-lesson-list',
  AI_TUTOR_ROOM_SCREEN: 'ai-tutor-room',
} as const;

export const CourseSelectorScreen = {
  COURSE_SELECTOR_SCREEN: 'course',
  LANGUAGE_SELECTOR_SCREEN: 'languages',
} as const;

export const ProfileScreens = {
  ROOT_PROFILE: 'profile-root',
  PROFILE_SCREEN: 'profile-details',
  EDIT_PROFILE_SCREEN: 'edit-profile',
  LEADER_BOARD_SCREEN: 'leaderboard',
  ACHIEVEMENTS_SCENE: 'achievements-scene',
} as const;

export const SettingScreen = {
  ROOT_SETTINGS: 'settings-root',
  SETTINGS_SCREEN: 'settings-details',
  SETTINGS_SOUND_SCREEN: 'settings-sound',
  NOTIFICATIONS_SCREEN: 'notifications-screen',
  SETTINGS_SOUND_SPEED_SCREEN: 'settings-sound-speed',
  ABOUT_US_SCREEN: 'about-us',
  PRIVACY_POLICY: 'privacy-policy',
  TERM_OF_USE: 'term-of-use',
  SETTINGS_OFFLINE_SCREEN: 'settings-offline-screen',
} as const;

export const GameScreen = {GAMES_SCREEN: 'games'} as const;

/** Screens that open from the course path. */
export const CourseProgressionRoute = {
  FLASHCARD_SCENE: 'course-progression-flashcard-scene',
  GRAMMAR_GYM_SCENE: 'course-progression-grammar-gym-scene',
} as const;
