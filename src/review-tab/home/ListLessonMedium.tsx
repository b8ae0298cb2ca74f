/*
 * Draws a pressable row: an optional picture, a title that takes the width left over, and either a
 * badge, a picture or an arrow to fill the ends. The arrow is a fallback, drawn only when the row
 * has neither badge nor leftIcon. The corner badge is a sibling of the pressable inside a plain
 * wrapper View, which gives it a frame to be positioned against.
 */
import type {ReactNode} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type ListLessonMediumProps = {
  title: string;
  onPress: () => void;
  testID?: string;
  /**
   * Also read out by its alt text, which is the title. Setting it removes the arrow at the end.
   */
  leftIcon?: ImageSourcePropType;
  /** At the end of the row. */
  badge?: ReactNode;
  /** Over the upper right corner. */
  cornerBadge?: ReactNode;
};

/** A large row that leads to an activity. */
export function ListLessonMedium({
  title,
  onPress,
  testID = 'ListLessonMedium.pressable',
  leftIcon,
  badge,
  cornerBadge,
}: ListLessonMediumProps) {
  // A badge element counts as present even if it renders nothing, so the arrow stays away while,
  // for instance, a badge is still waiting for its text.
  const {background, common} = useTheme().colors;
  return (
    <View>
      <PressableBase
        testID={testID}
        accessibilityRole="button"
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.md,
          minHeight: 72,
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.sm,
          borderWidth: 1,
          borderColor: background[100],
          borderRadius: radius.md,
          backgroundColor: common[50],
        }}
      >
        {leftIcon ? (
          <ImageBase source={leftIcon} alt={title} style={{width: icon.xxl, height: icon.xxl}} />
        ) : null}
        <VUText variant="label.md" color={common[700]} style={{flex: 1}}>
          {title}
        </VUText>
        {badge}
        {badge || leftIcon ? null : (
          <ImageBase
            source={ImageAssets.ICON_ARROW_RIGHT}
            alt="right arrow"
            style={{width: icon.md, height: icon.md}}
          />
        )}
      </PressableBase>
      {cornerBadge ? (
        <View style={{position: 'absolute', top: -2, right: -2}}>{cornerBadge}</View>
      ) : null}
    </View>
  );
}
