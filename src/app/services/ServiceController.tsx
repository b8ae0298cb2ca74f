import {AppsFlyer} from '@/config/attribution/AppsFlyer';
import {useDebugRemoteConfig} from '@/config/remote/useDebugRemoteConfig';
import {StreakSyncService} from '@/motivation/streak/sync/StreakSyncService';
import {PushNotifications} from '@/notifications/schedule/PushNotifications';
import {isIOS} from '@/platform/platformConstant';
import {TermsToPracticeListener} from '@/review/terms-to-practice/TermsToPracticeListener';
import {isInternationalUniversalApp} from '@/store/edition';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {downloadAllUnits} from '@/store/slices/offlineMode';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {openOrHoldDeepLink} from '../deep-links/openOrHoldDeepLink';
import {useDeepLinkNavigation} from '../deep-links/useDeepLinkNavigation';
import {MigrationModal} from '../retirement/MigrationModal';
import {useMigrationModal} from '../retirement/useMigrationModal';
import {useWidgetDeepLink} from '../widget/useWidgetDeepLink';
import {isWidgetDeepLink} from '../widget/widgetLink';
import {AppStateListener} from './AppStateListener';
import {AppUpdateListener} from './AppUpdateListener';
import {ATTService} from './ATTService';
import {AuthListener} from './AuthListener';
import {AzureService} from './AzureService';
import {InAppReviewModal} from './InAppReviewModal';
import {LeaderBoard} from './LeaderBoard';
import {NetworkHandler} from './NetworkHandler';
import {OfflineModeService} from './OfflineModeService';
import {OneSignalService} from './OneSignalService';
import {ProfileListener} from './ProfileListener';
import {SPInAppUpdateService} from './SPInAppUpdateService';
import {SpeakingGameUsageService} from './SpeakingGameUsageService';
import {WordpressContentService} from './WordpressContentService';

/**
 * Starts the app's background work, in this order, and keeps it for as long as the app runs. A
 * service that must not run in China is taken out there, and lets go of what it holds.
 */
export function ServiceController() {
  const isAppInChina = useAppSelector(getIsAppInChina);

  useDebugRemoteConfig();
  useWidgetDeepLink();
  const {isVisible: isRetired, retirementDate} = useMigrationModal();

  return (
    <>
      <OneSignalService />
      {isIOS ? <ATTService /> : null}
      {isInternationalUniversalApp() ? <Attribution /> : null}
      <StreakSyncService />
      <NetworkHandler />
      <WordpressContentService />
      <OfflineModeService />
      <AppUpdateListener />
      {isAppInChina ? null : <AuthListener />}
      {isAppInChina ? null : <AzureService />}
      <ProfileListener />
      <TermsToPracticeListener />
      <SPInAppUpdateService />
      <AppStateListener />
      <InAppReviewModal />
      <SpeakingGameUsageService />
      <PushNotifications />
      {isAppInChina ? null : <LeaderBoard />}
      {isRetired ? <MigrationModal retirementDate={retirementDate} /> : null}
      <InsufficientStorageSheet />
    </>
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

/** The download of a whole course did not fit. */
function InsufficientStorageSheet() {
  const dispatch = useAppDispatch();
  const text = useText();
  if (!useAppSelector(uiSelectors.selectIsShowInsufficientStorageModal)) return null;

  const close = () => dispatch(uiActions.setIsShowInsufficientStorageModal(false));
  return (
    <LearnBottomSheetOptions
      variant="basic"
      title={text('txt_insufficient_storage')}
      content={text('txt_insufficient_storage_desc')}
      primaryBtnText={text('btt_retry')}
      secondaryBtnText={text('btn_cancel')}
      onPress={() => {
        dispatch(downloadAllUnits(true));
        close();
      }}
      onClose={close}
    />
  );
}
