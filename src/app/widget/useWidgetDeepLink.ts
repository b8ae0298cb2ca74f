import {useEffect, useEffectEvent, useRef} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {navigationRef} from '@/navigation/navigationRef';
import {ONBOARDING_SCREEN} from '@/navigation/routeNames';
import {addAppStateListener} from '@/platform/app/appState';
import {addUrlListener, getInitialUrl} from '@/platform/system/links';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {openOrHoldDeepLink} from '../deep-links/openOrHoldDeepLink';
import {useDeepLinkNavigation} from '../deep-links/useDeepLinkNavigation';
import {parseWidgetUrl} from './widgetLink';

/** On a first start the splash screen comes before any navigator. */
function openSignIn(): void {
  // Back to the first screen, which goes on from there, instead of a second one above.
  const open = () =>
    navigationRef.navigate(ONBOARDING_SCREEN, {isNavigateLogin: true}, {pop: true});
  if (navigationRef.isReady()) {
    open();
    return;
  }
  const stop = navigationRef.addListener('ready', () => {
    stop();
    open();
  });
}

/** Opens the links of the home-screen widget; all others are left to their own listeners. */
export function useWidgetDeepLink(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const service = useDeepLinkNavigation();
  /** The system may deliver one tap twice. */
  const lastLoggedUrl = useRef<string | null>(null);

  const open = useEffectEvent((url: string | null): boolean => {
    const link = parseWidgetUrl(url);
    if (!link) return false;
    const {action, state} = link;
    if (url !== lastLoggedUrl.current) {
      lastLoggedUrl.current = url;
      dispatch(logEvent(AnalyticsEventName.TAP_WIDGET, state ? {widget_state: state} : undefined));
    }
    if (action.kind === 'deepLink') {
      openOrHoldDeepLink(action.data, dispatch, service);
    } else if (action.kind === 'signIn' && !selectIsUserLoggedIn(store.getState())) {
      openSignIn();
    }
    return true;
  });

  useEffect(() => {
    let isLaunchUrlWanted = true;
    const stopLinks = addUrlListener(url => {
      if (open(url)) isLaunchUrlWanted = false;
    });
    const stopAppState = addAppStateListener(state => {
      if (state === 'background') lastLoggedUrl.current = null;
    });
    getInitialUrl().then(
      url => {
        if (isLaunchUrlWanted) open(url);
      },
      () => {},
    );
    return () => {
      isLaunchUrlWanted = false;
      stopLinks();
      stopAppState();
    };
  }, []);
}
