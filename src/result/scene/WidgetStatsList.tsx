import {memo} from 'react';
import {View} from 'react-native';
import Animated, {BounceIn} from 'react-native-reanimated';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {ResultStatRow} from './resultStatRows';

type WidgetStatsListProps = Omit<ResultStatRow, 'key'> & {
  /** When its picture jumps in; without it the tile stands still. */
  popsAtMs?: number;
};

/** One count with its picture. */
export const WidgetStatsList = memo(function WidgetStatsList({
  image,
  value,
  label,
  testID,
  popsAtMs,
}: WidgetStatsListProps) {
  const {common, neutralsLight} = useTheme().colors;
  return (
    <View
      testID={testID}
      accessible
      accessibilityLabel={`${value} ${label}`}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.md,
        width: '100%',
        minHeight: 72,
        paddingHorizontal: spacing.md,
        paddingVertical: spacing.sm,
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
        backgroundColor: common[50],
      }}
    >
      <Animated.View entering={popsAtMs === undefined ? undefined : BounceIn.delay(popsAtMs)}>
        <ImageBase source={image} alt={label} style={{width: icon.xxl, height: icon.xxl}} />
      </Animated.View>
      <View style={{flex: 1}}>
        <VUText variant="label.md" color={common[700]}>
          {value}
        </VUText>
        <VUText variant="body.sm.default" color={common[700]}>
          {label}
        </VUText>
      </View>
    </View>
  );
});
