import {GAME_TYPES} from '@/lib/gameTypes';
import {
  AITutorTabBarScreen,
  COURSE_DOWNLOAD_SCREEN,
  COURSE_SELECTOR_SCREEN,
  CourseProgressionRoute,
  CourseSelectorScreen,
  DialogTabBarScreen,
  DOWNLOAD_SCREEN,
  LANGUAGE_SELECTOR_SCREEN,
  MainTabBarScreen,
  NEXT_LESSON_SCREEN,
  ONBOARDING_SCREEN,
  ProfileScreens,
  ReviewTabBarScreen,
  SettingScreen,
  StackScreen,
  SubTabBarScreen,
  UNIT_SCREEN,
} from '@/navigation/routeNames';
import type {MainTabRoutes} from '@/navigation/routeParams';
import type {RootState} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectHasSpeakingEnabled} from '@/store/selectors/speech';

/** What a link may name. Lessons and the year-end story are opened by the app alone. */
const DEEP_LINK_ROUTES: ReadonlySet<string> = new Set([
  ...[
    StackScreen,
    MainTabBarScreen,
    SubTabBarScreen,
    AITutorTabBarScreen,
    ReviewTabBarScreen,
    DialogTabBarScreen,
    ProfileScreens,
    SettingScreen,
    CourseProgressionRoute,
    CourseSelectorScreen,
  ].flatMap((table: Readonly<Record<string, string>>) => Object.values(table)),
  ONBOARDING_SCREEN,
  UNIT_SCREEN,
  COURSE_SELECTOR_SCREEN,
  LANGUAGE_SELECTOR_SCREEN,
  DOWNLOAD_SCREEN,
  COURSE_DOWNLOAD_SCREEN,
  NEXT_LESSON_SCREEN,
]);

/** Stacks whose screens a link may also name alone. */
const STACKS: readonly [stack: string, screens: readonly string[]][] = [
  [ReviewTabBarScreen.REVIEW_ROOT, Object.values(ReviewTabBarScreen)],
  [SettingScreen.ROOT_SETTINGS, Object.values(SettingScreen)],
  [ProfileScreens.ROOT_PROFILE, [ProfileScreens.PROFILE_SCREEN]],
  [DialogTabBarScreen.DIALOG_ROOT, Object.values(DialogTabBarScreen)],
  [COURSE_SELECTOR_SCREEN, [LANGUAGE_SELECTOR_SCREEN]],
  [AITutorTabBarScreen.AI_TUTOR_SCREEN, [AITutorTabBarScreen.AI_TUTOR_LESSON_LIST_SCREEN]],
];

/** The stack that has to be opened to reach the screen; nothing for a screen that stands by itself. */
export const stackOf = (screen: string): string | undefined =>
  STACKS.find(([stack, screens]) => stack !== screen && screens.includes(screen))?.[0];

const MAIN_TABS: ReadonlySet<string> = new Set(Object.values(MainTabBarScreen));
const AI_TUTOR_ROUTES: ReadonlySet<string> = new Set([
  ...Object.values(AITutorTabBarScreen),
  MainTabBarScreen.AI_TUTOR_SCREEN,
]);

export const isDeepLinkRoute = (screen: string): boolean => DEEP_LINK_ROUTES.has(screen);
export const isAITutorRoute = (screen: string): boolean => AI_TUTOR_ROUTES.has(screen);
export const isMainTab = (screen: string): screen is keyof MainTabRoutes => MAIN_TABS.has(screen);

const ALWAYS_AVAILABLE: ReadonlySet<unknown> = new Set([
  GAME_TYPES.EXAM,
  GAME_TYPES.REVIEW_EXAM,
  GAME_TYPES.TERMS_TO_PRACTICE,
  GAME_TYPES.TUTORIAL,
  GAME_TYPES.LESSON,
  GAME_TYPES.GRAMMAR,
  GAME_TYPES.CULTURE_NOTE,
]);

/** Whether a link may start such a lesson; not every language is written or spoken in lessons. */
export function isLessonTypeAvailableForDeepLink(state: RootState, gameType: unknown): boolean {
  if (gameType === GAME_TYPES.WRITING) return selectHasWriting(state);
  if (gameType === GAME_TYPES.SPEAKING) return selectHasSpeakingEnabled(state);
  return ALWAYS_AVAILABLE.has(gameType);
}
