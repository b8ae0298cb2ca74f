import {useEffect} from 'react';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {SettingScreen} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {type DeepLinkPayload, uiActions, uiSelectors} from '@/store/slices/ui';
import {isHomeReadyForDeepLink, useIsHomeShown} from './openOrHoldDeepLink';
import {useDeepLinkNavigation} from './useDeepLinkNavigation';

const opensReminderSettings = ({status, screen, sub_screen}: DeepLinkPayload) =>
  status === 'active' &&
  screen === SettingScreen.ROOT_SETTINGS &&
  sub_screen === SettingScreen.NOTIFICATIONS_SCREEN;

/** Opens the held link as soon as home is ready. It has a turn among the modals, but shows nothing. */
export function PendingDeepLinkTurn() {
  const dispatch = useAppDispatch();
  const service = useDeepLinkNavigation();
  const link = useAppSelector(uiSelectors.selectPendingDeepLink);
  const isHomeShown = useIsHomeShown();
  const isHomeReady = useAppSelector(isHomeReadyForDeepLink) && isHomeShown;

  useEffect(() => {
    if (!link || !isHomeReady) return;
    // First, so that nothing that the link sets off can open it again.
    dispatch(uiActions.setPendingDeepLink(null));
    if (!service.processPendingDeepLink(link)) {
      const {campaign, media_source} = link;
      leaveBreadcrumb('AppsFlyer UDL navigation not handled', {campaign, media_source});
    } else if (opensReminderSettings(link)) {
      dispatch(uiActions.setIsWelcomeHeldForDeepLink(true));
    }
  }, [link, isHomeReady, dispatch, service]);

  return null;
}
