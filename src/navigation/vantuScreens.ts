/** Names of screens in performance spans. */
export const VANTU_SCREENS = Object.freeze({
  AITutorLessonListScreen: 'AITutorLessonListScreen',
  CourseSelector: 'CourseSelector',
  DownloadScreen: 'DownloadScreen',
  GameContainerView: 'GameContainerView',
  IntroScreen: 'IntroScreen',
  LanguageSelector: 'LanguageSelector',
  LearnScreen: 'LearnScreen',
  LessonOverview: 'LessonOverview',
  ProfileScene: 'ProfileScene',
  ReviewDetailScene: 'ReviewDetailScene',
  ReviewScene: 'ReviewScene',
  SettingInGameModal: 'SettingInGameModal',
  TermsToPracticeUnit: 'TermsToPracticeUnit',
});
