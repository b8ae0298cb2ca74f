import {StreakSyncService} from '@/motivation/streak/sync/StreakSyncService';
import {TermsToPracticeListener} from '@/review/terms-to-practice/TermsToPracticeListener';
import {useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {AzureService} from './AzureService';
import {LeaderBoard} from './LeaderBoard';
import {OfflineModeService} from './OfflineModeService';
import {ProfileListener} from './ProfileListener';
import {WordpressContentService} from './WordpressContentService';

/** The background work that somebody who has not signed in yet has no use for, in this order. */
export function LearnerServices() {
  const isAppInChina = useAppSelector(getIsAppInChina);
  return (
    <>
      <StreakSyncService />
      <WordpressContentService />
      <OfflineModeService />
      {isAppInChina ? null : <AzureService />}
      <ProfileListener />
      <TermsToPracticeListener />
      {isAppInChina ? null : <LeaderBoard />}
    </>
  );
}
