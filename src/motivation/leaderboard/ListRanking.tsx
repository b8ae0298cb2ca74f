import {type StyleProp, View, type ViewStyle} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {formatNumberWithK} from '@/lib/numbers';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {AvatarPicture} from '../avatar/AvatarPicture';

type ListRankingProps = {
  name: string;
  bananas: number;
  photoURL: string;
  /** None for a learner without points. */
  position?: number;
  testID?: string;
  isCurrentUser?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Stands in the place of a rank. */
export const NO_RANK = '–';

const MEDALS = [
  ImageAssets.NEW_LEADERBOARD_1ST,
  ImageAssets.NEW_LEADERBOARD_2ND,
  ImageAssets.NEW_LEADERBOARD_3RD,
];

/** One learner on a leaderboard. */
export function ListRanking({
  name,
  bananas,
  photoURL,
  position,
  testID,
  isCurrentUser = false,
  containerStyle,
}: ListRankingProps) {
  const {background, common, secondary} = useTheme().colors;
  const detailColor = isCurrentUser ? secondary[650] : common[550];
  const medal = position && MEDALS[position - 1];
  return (
    <View style={{width: '100%'}}>
      <View
        testID={testID}
        style={[
          {
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.base,
            paddingHorizontal: spacing.md,
            paddingVertical: spacing.sm,
            backgroundColor: isCurrentUser ? secondary[20] : 'transparent',
          },
          containerStyle,
        ]}
      >
        <View style={{minWidth: 32, alignItems: 'center'}}>
          {medal ? (
            <ImageBase
              source={medal}
              alt={`${position} ranking icon`}
              style={{width: icon.lg, height: icon.lg}}
            />
          ) : (
            <VUText
              variant="body.sm.emphasized"
              color={detailColor}
              numberOfLines={1}
              style={{textAlign: 'center'}}
            >
              {position ? formatNumberWithK(position) : NO_RANK}
            </VUText>
          )}
        </View>
        <AvatarPicture
          photo={photoURL}
          alt={`${name}'s profile avatar`}
          style={{
            width: icon.xxl,
            height: icon.xxl,
            borderRadius: icon.xxl / 2,
            borderWidth: 1,
            borderColor: background[50],
          }}
        />
        <View style={{flex: 1}}>
          <VUText
            variant="body.md.emphasized"
            color={isCurrentUser ? secondary[800] : common[700]}
            numberOfLines={2}
          >
            {name}
          </VUText>
          <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}}>
            <ImageBase
              source={ImageAssets.NEW_ICON_BANANA_BIG}
              alt="banana icon"
              style={{width: icon.sm, height: icon.sm}}
            />
            <VUText variant="body.sm.default" color={detailColor}>
              {bananas}
            </VUText>
          </View>
        </View>
      </View>
      <View style={[{paddingHorizontal: spacing.md}, containerStyle]}>
        <View style={{height: 1, backgroundColor: background[100]}} />
      </View>
    </View>
  );
}
