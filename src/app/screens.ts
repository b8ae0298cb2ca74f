import type {ComponentType} from 'react';
import {IntroScreen} from '@/account/intro/IntroScreen';
import type {MainTabRoutes, RootRoutes, UnitTabRoutes} from '@/navigation/routeParams';
import {lazyScreen} from '@/ui/navigation/lazyScreen';

const ProfileScreen = lazyScreen<object>(
  async () => (await import('@/profile/ProfileScreen')).ProfileScreen,
);

type Route = Exclude<
  keyof RootRoutes | keyof MainTabRoutes | keyof UnitTabRoutes,
  'home' | 'ai-tutor' | 'unit'
>;

/**
 * What each route shows. A screen comes with `import()`, for learners in an idle moment, else when it first opens:
 *
 *     'unit-search': lazyScreen(async () => (await import('@/course/search/LearnSearch')).LearnSearch),
 *
 * Only what a newcomer sees first is imported with the app.
 */
export const screens = {
  // Signed out
  onboarding: IntroScreen,
  auth: lazyScreen(async () => (await import('@/account/sign-in/AuthScreen')).AuthScreen),

  // In both stacks
  'download-screen': lazyScreen(async () => (await import('./DownloadRoute')).DownloadRoute),
  games: lazyScreen<object>(async () => (await import('@/lesson/run/GameRoute')).GameRoute),
  course: lazyScreen<object>(
    async () =>
      (await import('@/onboarding/course-selector/CourseSelectorRoute')).CourseSelectorRoute,
  ),

  // Tabs
  script_screen: lazyScreen<object>(
    async () => (await import('@/script/ScriptTabRoute')).ScriptTabRoute,
  ),
  review_screen: lazyScreen<object>(
    async () => (await import('@/review-tab/home/ReviewScreen')).ReviewScreen,
  ),
  profile_screen: ProfileScreen,

  // Signed in
  'unit-search': lazyScreen(async () => (await import('@/course/search/LearnSearch')).LearnSearch),
  'course-download-screen': lazyScreen(
    async () => (await import('@/downloads/CourseDownloadScreen')).CourseDownloadScreen,
  ),
  'course-progression-flashcard-scene': lazyScreen<object>(
    async () =>
      (await import('@/review-tab/flashcards/FlashCardReviewScreen')).FlashCardReviewScreen,
  ),
  'course-progression-grammar-gym-scene': lazyScreen<object>(
    async () => (await import('@/grammar-gym/GrammarGymScreen')).GrammarGymScreen,
  ),
  'review-root': lazyScreen<object>(
    async () => (await import('@/review-tab/ReviewRoute')).ReviewRoute,
  ),
  'dialog-root': lazyScreen(
    async () => (await import('@/games/dialogue-trainer/DialogRoute')).DialogRoute,
  ),
  chat_bot_screen: lazyScreen<object>(
    async () => (await import('@/games/dialogue-trainer/DialogScreen')).DialogScreen,
  ),
  'profile-root': lazyScreen<object>(
    async () => (await import('@/profile/ProfileRoute')).ProfileRoute,
  ),
  'achievements-scene': lazyScreen(
    async () => (await import('@/motivation/achievements/AchievementsScreen')).AchievementsScreen,
  ),
  'edit-profile': lazyScreen<object>(
    async () => (await import('@/profile/identity/EditProfileScreen')).EditProfileScreen,
  ),
  leaderboard: lazyScreen(
    async () => (await import('@/motivation/leaderboard/LeaderboardScreen')).LeaderboardScreen,
  ),
  'settings-root': lazyScreen<object>(
    async () => (await import('@/profile/settings/SettingRoute')).SettingRoute,
  ),
  'vantu-wrapped-story': lazyScreen<object>(
    async () =>
      (await import('@/year-end-story/screen/VantuWrappedStoryScreen')).VantuWrappedStoryScreen,
  ),
  'ai-tutor-onboarding': lazyScreen(
    async () =>
      (await import('@/ai-tutor/onboarding/AITutorOnboardingScreen')).AITutorOnboardingScreen,
  ),
  'ai-tutor-room': lazyScreen<object>(
    async () => (await import('@/ai-tutor/room/AITutorRoomScreen')).AITutorRoomScreen,
  ),
} satisfies Record<Exclude<Route, 'learn_screen' | 'ai_tutor_screen'>, ComponentType<never>>;
