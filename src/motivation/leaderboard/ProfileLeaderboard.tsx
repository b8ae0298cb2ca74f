import {useNavigation} from '@react-navigation/native';
import {useDeferredValue, useRef, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {capitalizeFirst} from '@/lib/text';
import {useWindowSize} from '@/platform/device/windowSize';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData, selectTargetLanguageName} from '@/store/selectors/languages';
import {
  selectAllTimeLeaderBoard,
  selectDailyLeaderBoard,
  selectMonthlyLeaderBoard,
} from '@/store/slices/leaderBoard';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SettingsNavigationBar} from '../top-bar/SettingsNavigationBar';
import {LeaderBoardView} from './LeaderBoardView';
import {getRestingPage} from './restingPage';
import {SegmentedControlsLeaderboard} from './SegmentedControlsLeaderboard';

const TITLES = ['leaderboard_today_txt', 'leader_txt_thisMonth', 'leader_txt_allTime'] as const;
const THIS_MONTH = 1;

/** The rankings of today, this month and all time. A tap or a swipe leads from one to the other. */
export function ProfileLeaderboard() {
  const navigation = useNavigation();
  const text = useText();
  const {width} = useWindowSize();
  const {langCode} = useAppSelector(selectTargetLanguageData);
  const language = useAppSelector(selectTargetLanguageName);
  const lists = [
    useAppSelector(selectDailyLeaderBoard),
    useAppSelector(selectMonthlyLeaderBoard),
    useAppSelector(selectAllTimeLeaderBoard),
  ];
  const pager = useRef<ScrollView>(null);
  const [page, setPage] = useState(THIS_MONTH);
  // The other pages are drawn once this one is there.
  const hasNeighbours = useDeferredValue(true, false);
  // A tap chooses the page before the pager leaves the old one.
  const restedOn = useRef(THIS_MONTH);
  const goTo = (next: number) => {
    setPage(next);
    pager.current?.scrollTo({x: next * width});
  };
  return (
    <VUSafeContainerView testID="ProfileLeaderboard" ignoreBottomPadding>
      <SettingsNavigationBar
        testID="ProfileLeaderboard.NavigationBar"
        title={text('profile_txt_leaderboard')}
        goPreviousScene={() => navigation.goBack()}
      />
      <View style={{paddingHorizontal: spacing.md}}>
        <SegmentedControlsLeaderboard
          testID="ProfileLeaderboard.Segmented"
          leaderboardTitle={TITLES.map(title => text(title))}
          leaderBoardType={page}
          onChangePage={goTo}
          langCode={langCode}
          lang={capitalizeFirst(language)}
        />
      </View>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        // Also after the window has changed its size.
        onContentSizeChange={() => pager.current?.scrollTo({x: page * width, animated: false})}
        scrollEventThrottle={16}
        onScroll={event => {
          const resting = getRestingPage(event, lists.length);
          if (resting === undefined || resting === restedOn.current) return;
          restedOn.current = resting;
          setPage(resting);
        }}
        style={{flex: 1}}
        // In a browser the pages would grow with their lists, which then could not scroll.
        contentContainerStyle={{height: '100%'}}
      >
        {lists.map((list, index) => (
          <View key={TITLES[index]} style={{width, height: '100%'}}>
            {hasNeighbours || index === page ? (
              <LeaderBoardView topSectionVisible={false} leaderBoardList={list} />
            ) : null}
          </View>
        ))}
      </ScrollView>
    </VUSafeContainerView>
  );
}
