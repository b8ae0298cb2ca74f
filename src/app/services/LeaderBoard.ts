import dayjs from 'dayjs';
import {useEffect} from 'react';
import {createFirebaseListener} from '@/backend/firebase/nodes';
import type {DateKey} from '@/lib/dateKeys';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import {fetchLeaderBoardData} from '@/motivation/leaderboard/leaderBoards';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID, selectIsUserLoggedIn, selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {uiSelectors} from '@/store/slices/ui';

/** Where the learner's points of a day stand. Months have their English names. */
function dailyPointsPath(targetLanguage: string, uid: string, today: DateKey): string {
  const day = dayjs(today).locale('en');
  return `/vantu/leaderBoard/daily/${day.format('YYYY/MMMM')}/${targetLanguage}/${day.date()}/allUsers/${uid}/bananas`;
}

/** Fetches the leaderboards anew each day, and whenever the learner's points of the day change. */
export function LeaderBoard() {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const hasCourse = useAppSelector(state => !!selectLanguageCourses(state)[targetLanguage]);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const today = useTodayDateKey();

  useEffect(() => {
    if (!isUserLoggedIn || !uid || !isInternetReachable || !hasCourse) return;
    return createFirebaseListener(dailyPointsPath(targetLanguage, uid, today), () => {
      void dispatch(fetchLeaderBoardData(targetLanguage, uid));
    });
  }, [isUserLoggedIn, uid, isInternetReachable, hasCourse, targetLanguage, today, dispatch]);

  return null;
}
