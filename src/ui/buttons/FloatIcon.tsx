import {type StyleProp, View, type ViewStyle} from 'react-native';
import {BadgePill} from '../lists/BadgePill';
import {ImageBase} from '../pictures/ImageBase';
import {colorTokens} from '../theme/colors';
import {radius} from '../theme/tokens';
import {PressableBase} from './PressableBase';

type FloatIconProps = {
  source: number;
  alt?: string;
  badgeText: string;
  isShowBadge: boolean;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A picture to press that floats over a screen, with a count at its foot. */
export function FloatIcon({
  source,
  alt = 'checkmark badge',
  badgeText,
  isShowBadge,
  onPress,
  testID,
  style,
}: FloatIconProps) {
  return (
    <PressableBase
      isFullWidth={false}
      accessibilityRole="button"
      testID={testID}
      onPress={onPress}
      style={[{alignItems: 'center'}, style]}
    >
      <ImageBase source={source} alt={alt} />
      {isShowBadge ? (
        <View
          style={{
            marginTop: -12,
            padding: 2,
            borderRadius: radius.round,
            backgroundColor: colorTokens.common[50],
          }}
        >
          <BadgePill variant="Green" text={badgeText} />
        </View>
      ) : null}
    </PressableBase>
  );
}
