import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ProgressBarCompact} from '@/ui/feedback/ProgressBarCompact';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CrownProgress} from './CrownProgress';

type ListUnitLargeProps = {
  testID?: string;
  unitNumber: number;
  image?: ImageSourcePropType;
  title?: string;
  /** In percent. */
  progress?: number;
  earnedCrowns?: number;
  totalCrowns?: number;
  /** A finished dialogue has a check mark. */
  mode?: 'dialog';
  isFinished?: boolean;
  onPress: () => void;
};

/** A unit or a dialogue in a list. */
export function ListUnitLarge({
  testID,
  unitNumber,
  image,
  title,
  progress,
  earnedCrowns = 0,
  totalCrowns,
  mode,
  isFinished = false,
  onPress,
}: ListUnitLargeProps) {
  const {common, neutralsDark} = useTheme().colors;
  return (
    <View style={{width: '100%', paddingHorizontal: spacing.sm, paddingVertical: spacing.xs}}>
      <PressableBase
        testID={testID ?? `ListUnitLarge.${unitNumber}`}
        accessibilityRole="button"
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          height: 82,
          paddingHorizontal: spacing.md,
          borderRadius: radius.base,
          backgroundColor: common[50],
        }}
      >
        <ImageBase
          source={image}
          alt={`${title || 'lesson'} unit icon`}
          resizeMode="contain"
          style={{width: 4 * icon.md, height: 4 * icon.md}}
        />
        <View style={{flex: 1, marginLeft: spacing.md, gap: spacing.xs}}>
          {progress && totalCrowns ? (
            <CrownProgress
              earnedCrowns={Math.min(earnedCrowns, totalCrowns)}
              totalCrowns={totalCrowns}
            />
          ) : null}
          <VUText variant="label.md" color={neutralsDark[400]}>
            {title}
          </VUText>
          {progress ? <ProgressBarCompact progress={progress} /> : null}
        </View>
        {mode === 'dialog' && isFinished ? (
          <ImageBase
            source={ImageAssets.ICON_CHECK_MARK}
            alt="completed unit"
            style={{width: icon.md, height: icon.md, marginLeft: spacing.sm}}
          />
        ) : null}
      </PressableBase>
    </View>
  );
}
