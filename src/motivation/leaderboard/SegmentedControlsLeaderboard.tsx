import {View} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {getPoliticallyCorrectFlag} from '@/ui/pictures/flags';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SegmentedControlsRegular} from './SegmentedControlsRegular';

type SegmentedControlsLeaderboardProps = {
  leaderboardTitle: readonly string[];
  /** The place of the shown ranking. */
  leaderBoardType: number;
  onChangePage: (page: number) => void;
  langCode?: string;
  lang: string;
  testID?: string;
};

/** Which ranking is shown, and the language that it is about. */
export function SegmentedControlsLeaderboard({
  leaderboardTitle,
  leaderBoardType,
  onChangePage,
  langCode,
  lang,
  testID,
}: SegmentedControlsLeaderboardProps) {
  const {background, common} = useTheme().colors;
  const isAppInChina = useAppSelector(getIsAppInChina);
  return (
    <View>
      <SegmentedControlsRegular
        testID={testID}
        options={leaderboardTitle}
        currentOption={leaderBoardType}
        onOptionChange={onChangePage}
      />
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.sm,
          paddingVertical: spacing.base,
          borderBottomWidth: 1,
          borderBottomColor: background[100],
        }}
      >
        <ImageBase
          source={getPoliticallyCorrectFlag(isAppInChina, langCode)}
          alt={`${langCode} flag`}
          style={{width: icon.lg, height: icon.lg}}
        />
        <VUText variant="label.sm" color={common[700]}>
          {lang}
        </VUText>
      </View>
    </View>
  );
}
