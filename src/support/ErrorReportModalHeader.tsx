/*
 * Draws the top bar shared by the pages of the report: an icon button, the title in the remaining
 * width and, on request, a text button at the end. It keeps no state and does not know where it
 * stands; the caller decides by icon and handler whether a press closes the report or goes back
 * one page.
 */
import {type ImageSourcePropType, View} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon as iconSize, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type ErrorReportModalHeaderProps = {
  icon: ImageSourcePropType;
  title: string;
  /**
   * Text of the button at the end. Without it, or with "", the button is not drawn.
   */
  cancel?: string;
  onPressLeftIcon: () => void;
  /**
   * Has an effect only together with `cancel`, which brings its button onto the screen.
   */
  onPressCancel?: () => void;
};

export function ErrorReportModalHeader({
  icon,
  title,
  cancel,
  onPressLeftIcon,
  onPressCancel,
}: ErrorReportModalHeaderProps) {
  const {common, primary} = useTheme().colors;
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.sm,
        paddingHorizontal: spacing.sm,
        paddingVertical: spacing.xs,
      }}
    >
      <PressableBase
        testID="ErrorReportModalHeader.LeftIcon"
        accessibilityRole="button"
        accessibilityLabel="error report icon"
        isFullWidth={false}
        onPress={onPressLeftIcon}
        style={{paddingHorizontal: spacing.sm}}
      >
        <ImageBase
          source={icon}
          alt="error report icon"
          style={{width: iconSize.md, height: iconSize.md}}
        />
      </PressableBase>
      <VUText variant="title.sm" color={common[700]} accessibilityRole="header" style={{flex: 1}}>
        {title}
      </VUText>
      {cancel ? (
        <PressableBase
          testID="ErrorReportModalHeader.cancel"
          accessibilityRole="button"
          isFullWidth={false}
          onPress={onPressCancel}
          style={{paddingHorizontal: spacing.sm}}
        >
          <VUText variant="label.md" color={primary[500]}>
            {cancel}
          </VUText>
        </PressableBase>
      ) : null}
    </View>
  );
}
