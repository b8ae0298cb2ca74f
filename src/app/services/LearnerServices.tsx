import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {StreakSyncService} from '@/motivation/streak/sync/StreakSyncService';
import {TermsToPracticeListener} from '@/review/terms-to-practice/TermsToPracticeListener';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {OneByOne} from '@/ui/OneByOne';
import {AzureService} from './AzureService';
import {LeaderBoard} from './LeaderBoard';
import {OfflineModeService} from './OfflineModeService';
import {ProfileListener} from './ProfileListener';
import {recordWhatWasLeft} from './recordWhatWasLeft';
import {WordpressContentService} from './WordpressContentService';

/** The background work that somebody who has not signed in yet has no use for, in this order. */
export function LearnerServices() {
  const dispatch = useAppDispatch();
  const isAppInChina = useAppSelector(getIsAppInChina);
  // Elsewhere this waits for the learner's database client.
  useEffect(() => {
    if (isAppInChina) dispatch(recordWhatWasLeft()).catch(BugTracker.notify);
  }, [isAppInChina, dispatch]);
  return (
    <OneByOne>
      <StreakSyncService />
      <WordpressContentService />
      <OfflineModeService />
      {isAppInChina ? null : <AzureService />}
      <ProfileListener />
      <TermsToPracticeListener />
      {isAppInChina ? null : <LeaderBoard />}
    </OneByOne>
  );
}
