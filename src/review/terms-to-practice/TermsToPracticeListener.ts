import {useEffect, useRef} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {termsToPracticeActions} from '@/store/slices/termsToPractice';
import {uiSelectors} from '@/store/slices/ui';
import {fetchTermsToPracticeCount} from './weakVocabSync';

/** Loads the weak words once for each learner and course, so that the Review tab can point to them. */
export function TermsToPracticeListener() {
  const dispatch = useAppDispatch();
  const isEnabled = useFeatureFlag('termsToPracticeEnabled') === true;
  const uid = useAppSelector(selectCurrentUserID);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable) === true;
  // At the start of the app the learner is known before their client is ready.
  const canFetch = useIsSdkReady() && isReachable;
  const last = useRef({key: '', isFetched: false});

  useEffect(() => {
    if (!isEnabled) return;
    const key = uid && targetLanguage ? `${uid}:${targetLanguage}` : '';
    if (key !== last.current.key) {
      if (key && last.current.key) dispatch(termsToPracticeActions.reset());
      last.current = {key, isFetched: false};
    }
    if (!key || !canFetch || last.current.isFetched) return;
    last.current.isFetched = true;
    void dispatch(fetchTermsToPracticeCount());
  }, [isEnabled, uid, targetLanguage, canFetch, dispatch]);

  return null;
}
