import {selectAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {BugTracker} from '@/backend/errors/bugTracker';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {reportAcquisitionSourceFromDeepLink} from '@/config/attribution/acquisitionSource';
import {extractPrefixedParams, getFormattedScreenParams} from '@/config/attribution/deepLinkParams';
import {normalizeUnitId, padUnitId} from '@/lib/unitIds';
import {
  AITutorTabBarScreen,
  COURSE_DOWNLOAD_SCREEN,
  CourseProgressionRoute,
  DOWNLOAD_SCREEN,
  MainTabBarScreen,
  NEXT_LESSON_SCREEN,
  ReviewTabBarScreen,
  StackScreen,
  UNIT_SCREEN,
} from '@/navigation/routeNames';
import type {AppDispatch} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {type DeepLinkPayload, uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {
  isBarred,
  isDownloadOffered,
  isReviewOffered,
  readGrammarGym,
  readUnitReview,
} from './linkContent';
import {isAITutorRoute, isDeepLinkRoute, isMainTab, stackOf} from './linkRoutes';

type Params = Record<string, unknown>;
type Outcome = 'successful' | 'fallback' | 'failed' | 'held';

/** A link names its screen by a text, which no type can check; `isDeepLinkRoute` does. */
type LinkNavigation = {navigate(screen: string, params?: Params): void};
export type LinkNavigationRef = {readonly current: LinkNavigation | null};

const PROCESSING = 'deep_link_processing';
const {LEARN_SCREEN, REVIEW_SCREEN} = MainTabBarScreen;
const {GRAMMAR_GYM_SCENE} = CourseProgressionRoute;

const STREAK_MODALS: Readonly<Record<string, (isShown: boolean) => Parameters<AppDispatch>[0]>> = {
  streak: uiActions.updateShowStreakModal,
  'streak-share': uiActions.updateShowStreakShareModal,
  'streak-saver': uiActions.updateShowStreakSaverModal,
};

const isDownloadScreen = (screen: unknown) =>
  screen === DOWNLOAD_SCREEN || screen === COURSE_DOWNLOAD_SCREEN;
const screenParamsOf = (payload: DeepLinkPayload): Params =>
  extractPrefixedParams(payload, 'screen_param_');
const targetOf = ({screen, sub_screen}: DeepLinkPayload) =>
  sub_screen ? `${screen}/${sub_screen}` : (screen ?? '');
const withParams = (screen: string, params: Params): Params =>
  Object.keys(params).length > 0 ? {screen, params} : {screen};

/**
 * Links count units by their place on the course path, screens go by the curriculum's unit id. There
 * is none for a place beyond the path. The units of a unique course are not on it, so their
 * downloads go by the link's own count.
 */
function translateDisplayUnitToStorageId(params: Params, {screen}: DeepLinkPayload): Params {
  const isOnPath =
    screen === UNIT_SCREEN || (isDownloadScreen(screen) && params.isUniqueCourse !== 'true');
  if (!isOnPath || params.unit === undefined) return params;
  const unitId = selectCurrentCurriculumUnitIds(store.getState())[Number(params.unit) - 1];
  return {...params, unit: unitId && padUnitId(unitId)};
}

/** The course path has taken the place of the course download. */
function transformCourseDownloadForCourseProgression(payload: DeepLinkPayload): DeepLinkPayload {
  return payload.screen === COURSE_DOWNLOAD_SCREEN
    ? {...payload, screen: DOWNLOAD_SCREEN, screen_param_isUniqueCourse: 'false'}
    : payload;
}

/** Older links name screens that are now parts of the Review tab. */
function leadToReviewTab(payload: DeepLinkPayload): DeepLinkPayload {
  const {REVIEW_LIST, DOWNLOAD_SCREEN: LIST_DOWNLOAD, REVIEW_DETAIL_SCENE} = ReviewTabBarScreen;
  const {screen = '', sub_screen = screen} = payload;
  return [REVIEW_LIST, LIST_DOWNLOAD, REVIEW_DETAIL_SCENE].some(gone => gone === sub_screen)
    ? {...payload, screen: REVIEW_SCREEN, sub_screen: undefined}
    : payload;
}

/** What the route gets of a link. */
function routeParamsOf(payload: DeepLinkPayload): Params {
  const params = translateDisplayUnitToStorageId(getFormattedScreenParams(payload), payload);
  if (payload.screen === AITutorTabBarScreen.AI_TUTOR_ROOM_SCREEN) {
    // Never the address or the token of a room: a forged link could connect the microphone anywhere.
    const {lessonId} = params;
    return {...(lessonId !== undefined && {lessonId}), source: 'deep_link'};
  }
  if (payload.screen === GRAMMAR_GYM_SCENE) return readGrammarGym(store.getState(), params);
  return {
    ...params,
    ...('isUniqueCourse' in params && {isUniqueCourse: params.isUniqueCourse === 'true'}),
    // Without it the download screen would not start a lesson that has no number.
    ...(payload.screen === DOWNLOAD_SCREEN && 'gameType' in params && {isLessonRelated: true}),
  };
}

/** Turns links into navigation. Every source hands its links to `openOrHoldDeepLink`. */
export class DeepLinkNavigationService {
  private static instance: DeepLinkNavigationService | undefined;

  private navigationRef: LinkNavigationRef = {current: null};
  private dispatch: AppDispatch | undefined;
  private isReplay = false;

  static getInstance(): DeepLinkNavigationService {
    DeepLinkNavigationService.instance ??= new DeepLinkNavigationService();
    return DeepLinkNavigationService.instance;
  }

  setNavigationRef(navigationRef: LinkNavigationRef): void {
    this.navigationRef = navigationRef;
  }

  setDispatch(dispatch: AppDispatch): void {
    this.dispatch = dispatch;
  }

  /** Opens a link, or the Learn tab in its place. False when nothing could be opened. */
  processDeepLink(payload: DeepLinkPayload): boolean {
    reportAcquisitionSourceFromDeepLink(payload.media_source);
    const navigation = this.navigationRef.current;
    if (!navigation) {
      const error = new Error('Navigation ref not available for deep link');
      this.handleNavigationError(PROCESSING, error);
      return false;
    }
    try {
      return this.openLink(payload, navigation);
    } catch (error) {
      this.handleNavigationError(PROCESSING, error);
      return false;
    }
  }

  /** The same for a link that was held until now. */
  processPendingDeepLink(payload: DeepLinkPayload): boolean {
    this.isReplay = true;
    try {
      return this.processDeepLink(payload);
    } finally {
      this.isReplay = false;
    }
  }

  logHeldDeepLink(payload: DeepLinkPayload): void {
    this.logDeepLinkEvent(payload, 'held');
  }

  private openLink(payload: DeepLinkPayload, navigation: LinkNavigation): boolean {
    const {screen, sub_screen, status} = payload;
    const {dispatch} = this;
    if (!screen || status !== 'active' || !dispatch) {
      return this.openLearnTabInstead(payload, navigation);
    }
    // A streak page stands above all screens: it would cover what a later link opens.
    const page = (screen === LEARN_SCREEN && sub_screen) || '';
    for (const [name, show] of Object.entries(STREAK_MODALS)) dispatch(show(name === page));
    const isWaitedFor = isDownloadScreen(screen) || Object.hasOwn(STREAK_MODALS, page);
    dispatch(uiActions.setIsDeepLinkClicked(isWaitedFor));
    if (screen === NEXT_LESSON_SCREEN) {
      this.navigateToTab(navigation, LEARN_SCREEN);
      dispatch(uiActions.setIsNavigateNextLesson(true));
      this.logDeepLinkEvent(payload, 'successful', NEXT_LESSON_SCREEN);
      return true;
    }
    if (screen === UNIT_SCREEN) return this.navigateToLearnUnit(payload, navigation, dispatch);
    if (isAITutorRoute(screen) && !selectAITutorEntryPoint(store.getState()).isTutorTabActive) {
      return this.openLearnTabInstead(payload, navigation);
    }
    return this.navigateToStackScreenWithSubScreen(payload, navigation, dispatch);
  }

  private navigateToTab(navigation: LinkNavigation, tab: string, params: Params = {}): void {
    navigation.navigate(StackScreen.HOME_SCREEN, withParams(tab, params));
  }

  private openLearnTabInstead(payload: DeepLinkPayload, navigation: LinkNavigation): true {
    this.navigateToTab(navigation, LEARN_SCREEN);
    this.logDeepLinkEvent(payload, 'fallback', LEARN_SCREEN);
    return true;
  }

  /** The course path scrolls to the unit. */
  private navigateToLearnUnit(
    payload: DeepLinkPayload,
    navigation: LinkNavigation,
    dispatch: AppDispatch,
  ): true {
    const params = getFormattedScreenParams(payload);
    const {unit} = translateDisplayUnitToStorageId(params, payload);
    if (typeof unit !== 'string') return this.openLearnTabInstead(payload, navigation);
    this.navigateToTab(navigation, LEARN_SCREEN);
    dispatch(uiActions.setDeepLinkUnitId(normalizeUnitId(unit)));
    this.logDeepLinkEvent(payload, 'successful', UNIT_SCREEN);
    return true;
  }

  private navigateToStackScreenWithSubScreen(
    received: DeepLinkPayload,
    navigation: LinkNavigation,
    dispatch: AppDispatch,
  ): boolean {
    const payload = leadToReviewTab(transformCourseDownloadForCourseProgression(received));
    const {screen = '', sub_screen} = payload;
    if (!isDeepLinkRoute(screen)) return this.openLearnTabInstead(payload, navigation);

    const state = store.getState();
    const innerParams = extractPrefixedParams(received, 'sub_screen_param_');
    const params = routeParamsOf(payload);
    const shown = sub_screen ? innerParams : params;
    const review = readUnitReview(state, sub_screen ?? screen, shown);
    if (
      isBarred(state, sub_screen ?? screen, shown) ||
      (screen === DOWNLOAD_SCREEN && !isDownloadOffered(state, params)) ||
      (screen === GRAMMAR_GYM_SCENE && !params.unitId) ||
      (review && !isReviewOffered(state, review))
    ) {
      dispatch(uiActions.setIsDeepLinkClicked(false));
      return this.openLearnTabInstead(payload, navigation);
    }

    try {
      this.performScreenAction(payload, dispatch);
      // The unit screen has tabs of the same names, so the main tabs are reached through home.
      const target = sub_screen ? withParams(sub_screen, innerParams) : params;
      const stack = stackOf(screen);
      if (review) navigation.navigate(DOWNLOAD_SCREEN, review);
      else if (isMainTab(screen)) this.navigateToTab(navigation, screen, target);
      else if (stack) navigation.navigate(stack, withParams(screen, target));
      else navigation.navigate(screen, target);
      this.logDeepLinkEvent(payload, 'successful');
      return true;
    } catch (error) {
      this.handleNavigationError(targetOf(received), error);
      return this.openWithoutParams(received, navigation);
    }
  }

  private openWithoutParams(payload: DeepLinkPayload, navigation: LinkNavigation): boolean {
    const {screen = ''} = payload;
    try {
      this.logDeepLinkEvent(payload, 'fallback', screen);
      navigation.navigate(screen);
      return true;
    } catch (error) {
      this.logDeepLinkEvent(payload, 'failed');
      this.handleNavigationError(screen, error);
      return false;
    }
  }

  /** What the opened screen reads from the state. */
  private performScreenAction(payload: DeepLinkPayload, dispatch: AppDispatch): void {
    if (payload.screen !== DOWNLOAD_SCREEN) return;
    const {unit, lesson, isUniqueCourse} = screenParamsOf(payload);
    if (typeof unit === 'string') dispatch(uiActions.updateCurrentSelectedUnit(unit));
    if (typeof lesson === 'string') dispatch(uiActions.updateCurrentSelectedLesson(lesson));
    if (isUniqueCourse === 'true') dispatch(uiActions.setIsUniqueCourseSelected(true));
  }

  private logDeepLinkEvent(
    payload: DeepLinkPayload,
    navigation: Outcome,
    destination = targetOf(payload),
  ): void {
    const {campaign, link, media_source} = payload;
    const replay = this.isReplay && {is_replay: true};
    this.dispatch?.(
      logEvent(
        AnalyticsEventName.CLICK_DEEPLINK,
        {
          ...replay,
          campaign_name: campaign,
          navigation,
          ...(media_source && {source: media_source}),
          target_screen: targetOf(payload),
          url: link,
        },
        {
          ...(campaign && {campaign_name: campaign, click_deeplink: campaign}),
          ...(link && {deeplink_url: link}),
        },
      ),
    );
    this.dispatch?.(
      logEvent(AnalyticsEventName.DEEP_LINK_CLICKED, {
        ...replay,
        campaign_name: campaign,
        destination,
        navigation,
      }),
    );
  }

  private handleNavigationError(target: string, error: unknown): void {
    console.log(`The deep link to ${target} could not be opened`);
    BugTracker.notify(error);
  }
}
