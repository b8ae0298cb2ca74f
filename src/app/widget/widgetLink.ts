import {MainTabBarScreen, NEXT_LESSON_SCREEN} from '@/navigation/routeNames';
import type {DeepLinkPayload} from '@/store/slices/ui';

type WidgetAction = {kind: 'none'} | {kind: 'signIn'} | {kind: 'deepLink'; data: DeepLinkPayload};
export type WidgetLink = {action: WidgetAction; state?: string};

const LINK = /^[a-z][a-z0-9+.-]*:\/\/widget\/([a-z-]+)\/?(?:\?state=([a-z_]+))?$/;

const ACTIONS: ReadonlyMap<string | undefined, WidgetAction> = new Map<string, WidgetAction>([
  ['home', {kind: 'none'}],
  ['next-lesson', {kind: 'deepLink', data: {screen: NEXT_LESSON_SCREEN, status: 'active'}}],
  ['sign-in', {kind: 'signIn'}],
  [
    'streak',
    {
      kind: 'deepLink',
      data: {screen: MainTabBarScreen.LEARN_SCREEN, status: 'active', sub_screen: 'streak'},
    },
  ],
]);

/** What the widget was showing when it was tapped. */
const STATES: ReadonlySet<string | undefined> = new Set([
  'not_practiced',
  'practice_tonight',
  'practiced_today',
  'saver_used',
  'streak_lost',
  'logged_out',
  'no_data',
]);

/** Reads a link of the home-screen widget, such as "vantu://widget/streak?state=streak_lost". */
export function parseWidgetUrl(url: string | null | undefined): WidgetLink | null {
  const [, destination, state] = url?.match(LINK) ?? [];
  const action = ACTIONS.get(destination);
  if (!action) return null;
  return STATES.has(state) ? {action, state} : {action};
}

export const isWidgetDeepLink = ({host, link}: DeepLinkPayload): boolean =>
  host === 'widget' || parseWidgetUrl(link) !== null;
