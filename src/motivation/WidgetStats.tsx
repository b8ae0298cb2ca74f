import {View} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type WidgetStatsProps = {
  image?: number;
  stat?: string;
  /** What the first line is about. */
  statLabel?: string;
  testID?: string;
  /** Without it the tile only tells. */
  onPress?: () => void;
};

/** A tile with one fact; several share a row. */
export function WidgetStats({image, stat, statLabel, testID, onPress}: WidgetStatsProps) {
  const {background, common, neutralsLight} = useTheme().colors;
  const content = (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
      {image ? (
        <ImageBase
          source={image}
          alt=""
          resizeMode="contain"
          style={{width: icon.md, height: icon.md}}
        />
      ) : null}
      <View style={{flex: 1}}>
        <VUText variant="label.md" color={common[700]}>
          {stat}
        </VUText>
        <VUText variant="body.sm.default" color={common[550]}>
          {statLabel}
        </VUText>
      </View>
    </View>
  );
  if (!onPress) {
    return (
      <View
        testID={testID}
        style={{padding: spacing.md, borderRadius: radius.md, backgroundColor: background[20]}}
      >
        {content}
      </View>
    );
  }
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={`${stat} ${statLabel}`}
      onPress={onPress}
      style={{
        flex: 1,
        paddingHorizontal: spacing.base,
        paddingVertical: spacing.base,
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
      }}
    >
      {content}
    </PressableBase>
  );
}
