import {useEffect} from 'react';
import {navigationRef} from '@/navigation/navigationRef';
import {useAppDispatch} from '@/store/hooks';
import {DeepLinkNavigationService, type LinkNavigationRef} from './deepLinkNavigationService';

/** The service that opens links, bound to the app's navigation and store. */
export function useDeepLinkNavigation(): DeepLinkNavigationService {
  const dispatch = useAppDispatch();
  const service = DeepLinkNavigationService.getInstance();
  useEffect(() => {
    service.setNavigationRef(navigationRef as unknown as LinkNavigationRef);
    service.setDispatch(dispatch);
  }, [service, dispatch]);
  return service;
}
