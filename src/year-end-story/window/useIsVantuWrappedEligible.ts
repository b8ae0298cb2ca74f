import {useState} from 'react';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {selectIsLearnerLoading} from '../figures/resync';
import {useVantuWrappedStats} from '../figures/useVantuWrappedStats';
import {isWithinVantuWrappedWindow, selectVantuWrappedWindow} from './vantuWrappedWindow';

/** Whether the learner is offered the story of the year now. */
export function useIsVantuWrappedEligible(): boolean {
  const isInWindow = isWithinVantuWrappedWindow(
    useAppSelector(selectVantuWrappedWindow),
    useTodayDateKey(),
  );
  const {isReady, lessonsFinished} = useVantuWrappedStats({enabled: isInWindow});
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable) === true;
  const isLoading = useAppSelector(selectIsLearnerLoading);
  const isQualifiedNow = isReady && lessonsFinished > 0;
  // While the learner's data is loaded anew, the way to the story must not vanish and come back.
  const [isQualified, setIsQualified] = useState(isQualifiedNow);
  if (!isLoading && isQualified !== isQualifiedNow) setIsQualified(isQualifiedNow);
  return isInWindow && isReachable && (isLoading ? isQualified : isQualifiedNow);
}
