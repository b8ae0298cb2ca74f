import {FlashList} from '@shopify/flash-list';
import type {ComponentType} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageName} from '@/store/selectors/languages';
import {selectCurrentUserID, selectUserName, selectUserPhotoURL} from '@/store/slices/auth';
import {
  type LeaderboardEntry,
  selectMonthlyLeaderBoard,
  selectOwnMonthlyEntry,
} from '@/store/slices/leaderBoard';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {ListRanking} from './ListRanking';

const UNNAMED = 'Vantuer';

type LeaderBoardViewProps = {
  /** This month's without one. */
  leaderBoardList?: readonly LeaderboardEntry[];
  /** Says above the ranking where the learner stands this month. */
  topSectionVisible?: boolean;
  onSeeMore?: () => void;
  testID?: string;
};

/** A ranking. It fills its place and scrolls in it. */
export function LeaderBoardView({
  leaderBoardList,
  topSectionVisible = true,
  onSeeMore,
  testID,
}: LeaderBoardViewProps) {
  const text = useText();
  return (
    <View testID={testID} style={{flex: 1, width: '100%'}}>
      <ContentRanking
        leaderBoardList={leaderBoardList}
        header={topSectionVisible ? MonthlyRank : null}
      />
      {onSeeMore ? (
        <ButtonLarge
          testID="LeaderBoardView.SeeFullLeaderboard"
          onPress={onSeeMore}
          style={{alignSelf: 'center', width: '90%', marginTop: spacing.md}}
        >
          {text('btn_see_leaderboard')}
        </ButtonLarge>
      ) : null}
    </View>
  );
}

type ContentRankingProps = Pick<LeaderBoardViewProps, 'leaderBoardList'> & {
  header?: ComponentType | null;
};

export function ContentRanking({leaderBoardList, header}: ContentRankingProps) {
  const uid = useAppSelector(selectCurrentUserID);
  const userName = useAppSelector(selectUserName);
  const photo = useAppSelector(selectUserPhotoURL);
  const monthly = useAppSelector(selectMonthlyLeaderBoard);
  return (
    <FlashList
      // On Android a list within a scrolling sheet would stand still.
      nestedScrollEnabled
      data={leaderBoardList ?? monthly}
      keyExtractor={(entry, index) => entry.uid || String(index)}
      ListHeaderComponent={header}
      ListEmptyComponent={NobodyYet}
      renderItem={({item: entry, index}) => {
        const isCurrentUser = entry.uid === uid;
        // What the learner has changed on this device shows at once.
        const name = isCurrentUser ? userName : entry.userName;
        return (
          <ListRanking
            position={entry.rank || index + 1}
            name={name || UNNAMED}
            photoURL={(isCurrentUser ? photo : entry.photoURL) ?? ''}
            bananas={entry.bananas}
            isCurrentUser={isCurrentUser}
          />
        );
      }}
    />
  );
}

function MonthlyRank() {
  const text = useText();
  const {common} = useTheme().colors;
  const language = useAppSelector(selectTargetLanguageName);
  const rank = useAppSelector(selectOwnMonthlyEntry)?.rank;
  const title = fillPlaceholder(text('txt_title_month_rank'), '%s', rank ?? '');
  return (
    <View style={{gap: spacing.xs, paddingHorizontal: spacing.md, paddingBottom: spacing.md}}>
      {rank ? (
        <VUText variant="title.sm" color={common[700]} accessibilityRole="header">
          {fillPlaceholder(title, '%d', language)}
        </VUText>
      ) : null}
      <VUText variant="body.md.default" color={common[700]}>
        {text('txt_desc_month_rank')}
      </VUText>
    </View>
  );
}

function NobodyYet() {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <View style={{alignItems: 'center', gap: spacing.lg, padding: spacing.xl}}>
      <ImageBase
        source={ImageAssets.NEW_LEADERBOARD_1ST}
        alt=""
        resizeMode="contain"
        style={{width: 96, height: 96}}
      />
      <VUText variant="body.lg.default" color={common[700]} style={{textAlign: 'center'}}>
        {text('txt_desc_month_rank')}
      </VUText>
    </View>
  );
}
