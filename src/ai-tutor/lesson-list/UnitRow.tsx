/*
 * Draws one pressable lesson row: an optional picture, the title and a check mark once the lesson
 * is done. It holds no state, so the look follows from the props alone.
 */
import type {ImageSourcePropType} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** A lesson with the tutor. */
export function UnitRow({
  title,
  image,
  isLocked,
  isFinished,
  onPress,
}: {
  title: string;
  /**
   * Null leaves the picture out altogether, and the title then takes up its width.
   */
  image: ImageSourcePropType | null;
  /** Another lesson is about to open. */
  isLocked: boolean;
  /**
   * Adds the check mark and nothing else; a finished lesson can still be pressed.
   */
  isFinished: boolean;
  onPress: () => void;
}) {
  const {background, common} = useTheme().colors;
  // The lock shows in two ways, as a disabled state for screen readers and as a dimmed row. The
  // minimum height keeps rows without a picture from shrinking to the height of their title.
  return (
    <PressableBase
      testID="UnitRow.pressable"
      accessibilityRole="button"
      accessibilityState={{disabled: isLocked}}
      onPress={onPress}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.md,
          minHeight: 110,
          marginBottom: spacing.base,
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.sm,
          borderWidth: 1,
          borderColor: background[100],
          borderRadius: radius.md,
          backgroundColor: common[50],
        },
        isLocked && {opacity: 0.6},
      ]}
    >
      {image ? (
        <ImageBase
          source={image}
          alt={title}
          resizeMode="contain"
          style={{width: 104, height: 80}}
        />
      ) : null}
      <VUText variant="label.md" color={common[700]} style={{flex: 1}}>
        {title}
      </VUText>
      {isFinished ? (
        <ImageBase
          source={ImageAssets.ICON_CHECK_MARK}
          alt="completed unit"
          style={{width: icon.md, height: icon.md}}
        />
      ) : null}
    </PressableBase>
  );
}
