import {useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {getFillWidth, type MilestoneBarVariant} from './milestoneBar';

type StreakMilestonesProgressProps = {
  nextMilestone: number;
  progressPercentage: number;
  variant?: MilestoneBarVariant;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

const REACHED = ImageAssets.ICON_STREAK_CHALLENGE_STROKE_32_LIGHT;
const AHEAD = ImageAssets.ICON_STREAK_CHALLENGE_DISABLED_STROKE_32_LIGHT;

/** The way from one milestone to the next. */
export function StreakMilestonesProgress({
  nextMilestone,
  progressPercentage,
  variant = 'inProgress',
  style,
  testID,
}: StreakMilestonesProgressProps) {
  const {background, blueLight, neutralsDark, neutralsLight} = useTheme().colors;
  const [trackWidth, setTrackWidth] = useState(0);
  const flag = {position: 'absolute', width: icon.lg, height: icon.lg} as const;
  return (
    <View testID={testID} style={[{width: '100%'}, style]}>
      <View style={{height: icon.lg, justifyContent: 'center'}}>
        <View
          onLayout={({nativeEvent}) => setTrackWidth(nativeEvent.layout.width)}
          style={{
            height: spacing.base,
            borderRadius: radius.round,
            overflow: 'hidden',
            backgroundColor: background[50],
          }}
        >
          <View
            style={{
              width: getFillWidth(variant, progressPercentage, trackWidth),
              height: '100%',
              borderRadius: radius.round,
              backgroundColor: blueLight[300],
            }}
          />
        </View>
        <ImageBase
          source={variant === 'unstarted' ? AHEAD : REACHED}
          alt="Current streak milestone icon"
          style={[flag, {left: 0}]}
        />
        <ImageBase
          source={variant === 'complete' ? REACHED : AHEAD}
          alt="Next streak milestone icon"
          style={[flag, {right: 0}]}
        />
      </View>
      <VUText
        variant="label.md"
        color={variant === 'complete' ? neutralsDark[200] : neutralsLight[400]}
        style={{textAlign: 'right'}}
      >
        {nextMilestone}
      </VUText>
    </View>
  );
}
