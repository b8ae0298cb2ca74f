import {View, type ViewStyle} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import type {ProgressIndicator} from '../tiles/nodeLook';
import {MAX_CROWNS_PER_LESSON} from '../tiles/pathTiles';
import {Crowns} from './CrownIcon';

export const ProgressCrownsSmall = ({progress, isGhost}: {progress: number; isGhost?: boolean}) => (
  <Crowns size="small" earned={progress} total={MAX_CROWNS_PER_LESSON} isGhost={isGhost} />
);

export function GhostCheckmarkSmall({size = icon.sm}: {size?: number}) {
  const {background, common} = useTheme().colors;
  return (
    <Svg width={size} height={size} viewBox="0 0 40 40" fill="none" aria-hidden>
      <Circle cx={20} cy={20} r={20} fill={background[300]} />
      <Path
        d="M11.5 20.5 17.5 26.5 28.5 14.5"
        stroke={common[50]}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** What a finished tile wears. */
export function ProgressBadgeSmall({
  variant,
  progress = 0,
  isGhost = false,
}: {
  variant: ProgressIndicator;
  progress?: number;
  isGhost?: boolean;
}) {
  const {background, common} = useTheme().colors;
  const frame: ViewStyle = {
    backgroundColor: common[50],
    borderColor: background[50],
    borderWidth: 1,
  };
  if (variant === 'crowns') {
    return (
      <View
        style={[
          frame,
          {borderRadius: radius.lg, paddingHorizontal: spacing.sm, paddingVertical: spacing.xs},
        ]}
      >
        <ProgressCrownsSmall progress={progress} isGhost={isGhost} />
      </View>
    );
  }
  return (
    <View style={[frame, {borderRadius: radius.md, padding: spacing.xs}]}>
      {isGhost ? (
        <GhostCheckmarkSmall />
      ) : (
        <ImageBase
          source={ImageAssets.BLUE_CHECK_MARK}
          alt="checkmark"
          style={{width: icon.sm, height: icon.sm}}
        />
      )}
    </View>
  );
}
