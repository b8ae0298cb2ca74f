import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {PressableBase} from './PressableBase';

type FloatIconProps = {
  source: number;
  alt?: string;
  badgeText: string;
  isShowBadge: boolean;
  onPress: () => void;
  testID?: string;
};

/** A small round button with a picture and, beside it, a count. */
export function FloatIcon({
  source,
  alt = 'checkmark badge',
  badgeText,
  isShowBadge,
  onPress,
  testID,
}: FloatIconProps) {
  const {background, common} = useTheme().colors;
  return (
    <PressableBase
      isFullWidth={false}
      accessibilityRole="button"
      testID={testID}
      onPress={onPress}
      hitSlop={spacing.xs}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.xs,
        paddingHorizontal: spacing.xs,
        paddingVertical: spacing.xs,
        borderWidth: 1,
        borderColor: background[100],
        borderRadius: radius.round,
        backgroundColor: common[50],
      }}
    >
      <ImageBase
        source={source}
        alt={alt}
        resizeMode="contain"
        style={{width: icon.lg, height: icon.lg}}
      />
      {isShowBadge ? (
        <VUText variant="caption.emphasized" color={common[700]} style={{paddingRight: spacing.sm}}>
          {badgeText}
        </VUText>
      ) : null}
    </PressableBase>
  );
}
