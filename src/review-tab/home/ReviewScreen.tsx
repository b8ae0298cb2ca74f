/*
 * Frames the review tab with its top bar and mounts the content one render later than the bar.
 * Each time the screen gains focus, it schedules a refresh of the learnt data and of the count of
 * terms to practise, which the rows below read from the store.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useDeferredValue} from 'react';
import {View} from 'react-native';
import {useShownSpan} from '@/backend/useShownSpan';
import {whenIdle} from '@/lib/whenIdle';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {fetchTermsToPracticeCount} from '@/review/terms-to-practice/weakVocabSync';
import {useAppDispatch} from '@/store/hooks';
import {shapedAllLearntData} from '@/store/learnerActions';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {ReviewContent} from './ReviewContent';

/** The way to everything that repeats what was learnt. */
export function ReviewScreen() {
  useShownSpan(VANTU_SCREENS.ReviewScene);
  const dispatch = useAppDispatch();
  const text = useText();
  const {common} = useTheme().colors;
  // The tab answers the tap that opens it first, and draws its rows right after.
  const hasAnswered = useDeferredValue(true, false);

  // The useCallback is needed: useFocusEffect runs again whenever it gets a new function while
  // focused, so an inline one would repeat the work on each render. What whenIdle returns becomes
  // the cleanup that runs on blur or unmount.
  useFocusEffect(
    useCallback(
      () =>
        whenIdle(() => {
          dispatch(shapedAllLearntData());
          // Not awaited, so nothing here waits for the count.
          void dispatch(fetchTermsToPracticeCount());
        }),
      [dispatch],
    ),
  );

  return (
    <View testID="ReviewScene" style={{flex: 1, backgroundColor: common[50]}}>
      <TopAppBar
        title={text('random_test_review_btn')}
        testID="ReviewScene.TopAppBar"
        hasStandardNavHeight
      />
      {hasAnswered ? <ReviewContent /> : null}
    </View>
  );
}
