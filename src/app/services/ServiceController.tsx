import {useState} from 'react';
import {AppsFlyer} from '@/config/attribution/AppsFlyer';
import {useDebugRemoteConfig} from '@/config/remote/useDebugRemoteConfig';
import {PushNotifications} from '@/notifications/schedule/PushNotifications';
import {isIOS} from '@/platform/platformConstant';
import {isInternationalUniversalApp} from '@/store/edition';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentUserData} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {lazyPart} from '@/ui/navigation/lazyPart';
import {OneByOne} from '@/ui/OneByOne';
import {openOrHoldDeepLink} from '../deep-links/openOrHoldDeepLink';
import {useDeepLinkNavigation} from '../deep-links/useDeepLinkNavigation';
import {useMigrationModal} from '../retirement/useMigrationModal';
import {isWidgetDeepLink} from '../widget/widgetLink';
import {AppStateListener} from './AppStateListener';
import {AppUpdateListener} from './AppUpdateListener';
import {ATTService} from './ATTService';
import {AuthListener} from './AuthListener';
import {InAppReviewModal} from './InAppReviewModal';
import {NetworkHandler} from './NetworkHandler';
import {OneSignalService} from './OneSignalService';
import {SPInAppUpdateService} from './SPInAppUpdateService';
import {SpeakingGameUsageService} from './SpeakingGameUsageService';

const InsufficientStorageSheet = lazyPart(
  async () => (await import('./InsufficientStorageSheet')).InsufficientStorageSheet,
);
const LearnerServices = lazyPart(async () => (await import('./LearnerServices')).LearnerServices);
const MigrationModal = lazyPart(
  async () => (await import('../retirement/MigrationModal')).MigrationModal,
);

/** Events of newcomers, too, wait for the network. */
const selectNeedsLearnerServices = (state: RootState): boolean => {
  const {uid, isUserLoggedIn} = selectCurrentUserData(state);
  return isUserLoggedIn || uid !== '' || state.offlineMode.analytics.length > 0;
};

/**
 * Starts the app's background work once the first screen is there, in this order, and keeps it for as
 * long as the app runs. A service that must not run in China is taken out there, and lets go of what
 * it holds.
 */
export function ServiceController() {
  const isAppInChina = useAppSelector(getIsAppInChina);

  const isStorageFull = useAppSelector(uiSelectors.selectIsShowInsufficientStorageModal);
  // They stay when the learner has left, and tidy up after them.
  const needsLearnerServices = useAppSelector(selectNeedsLearnerServices);
  const [hasLearner, setHasLearner] = useState(needsLearnerServices);
  if (needsLearnerServices && !hasLearner) setHasLearner(true);

  useDebugRemoteConfig();
  const {isVisible: isRetired, retirementDate} = useMigrationModal();

  return (
    <OneByOne>
      <OneSignalService />
      {isIOS ? <ATTService /> : null}
      {isInternationalUniversalApp() ? <Attribution /> : null}
      <NetworkHandler />
      {/* Before the next one stores the new version: it goes by the one that was updated. */}
      <SPInAppUpdateService />
      <AppUpdateListener />
      {isAppInChina ? null : <AuthListener />}
      <AppStateListener />
      <InAppReviewModal />
      <SpeakingGameUsageService />
      <PushNotifications />
      {isRetired ? <MigrationModal retirementDate={retirementDate} /> : null}
      {isStorageFull ? <InsufficientStorageSheet /> : null}
      {hasLearner ? <LearnerServices /> : null}
    </OneByOne>
  );
}

function Attribution() {
  const dispatch = useAppDispatch();
  const service = useDeepLinkNavigation();
  return (
    <AppsFlyer
      router={{
        openDeepLink: payload => openOrHoldDeepLink(payload, dispatch, service),
        isWidgetDeepLink,
      }}
    />
  );
}
