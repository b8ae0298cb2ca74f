import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ProgressBarCompact} from '@/ui/feedback/ProgressBarCompact';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** The bar is invisible at 0, and a learner who has done nothing yet should see where it will grow. */
const LEAST_PROGRESS = 2;

type ItemWidgetProgressProps = {itemsCompleted: number; totalItems: number};

/** How far it still is to the crate. */
export function ItemWidgetProgress({itemsCompleted, totalItems}: ItemWidgetProgressProps) {
  const {common} = useTheme().colors;
  const progress =
    itemsCompleted === 0 ? LEAST_PROGRESS : Math.min((itemsCompleted / totalItems) * 100, 100);
  const size = {width: 48, height: 48};
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        paddingHorizontal: spacing.md,
        paddingBottom: spacing.md,
      }}
    >
      <ImageBase source={ImageAssets.IC_CHECKMARK_BADGE} alt="checkmark badge" style={size} />
      <View style={{flex: 1, alignItems: 'center', gap: spacing.xs, paddingTop: spacing.md}}>
        <ProgressBarCompact progress={progress} />
        <VUText variant="body.sm.default" color={common[700]}>
          {`${itemsCompleted}/${totalItems}`}
        </VUText>
      </View>
      <ImageBase source={ImageAssets.IC_CRATE_CLOSED} alt="crate closed" style={size} />
    </View>
  );
}
