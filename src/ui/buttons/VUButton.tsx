import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {isIOS} from '@/platform/platformConstant';
import {VUImage} from '../pictures/VUImage';
import {defaultBorderRadius} from '../theme/olderLayout';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUPlainText} from '../typography/VUPlainText';
import {ignoreSecondTap} from './doubleTap';

type VUButtonProps = {
  children?: string | number;
  onPress?: () => void;
  style?: ViewStyle;
  textStyle?: StyleProp<TextStyle>;
  /** Only packaged pictures show. */
  image?: unknown;
  imageColor?: string;
  customLeftImageStyle?: StyleProp<ImageStyle>;
  rightImage?: unknown;
  customRightImageStyle?: StyleProp<ImageStyle>;
  isEnabled?: boolean;
  customBorderWidth?: number;
  customOverlayStyle?: StyleProp<ViewStyle>;
  testID?: string;
  disableUpperCase?: boolean;
};

/** The button of the older screens. */
export function VUButton({
  children,
  onPress,
  style,
  textStyle,
  image,
  imageColor,
  customLeftImageStyle,
  rightImage,
  customRightImageStyle,
  isEnabled = true,
  customBorderWidth,
  customOverlayStyle,
  testID,
  disableUpperCase = false,
}: VUButtonProps) {
  const {brand, common} = useTheme().colors;
  const backgroundColor = style?.backgroundColor ?? brand[500];
  const borderWidth = customBorderWidth ?? (backgroundColor === common[50] ? 2 : 0);
  const label = disableUpperCase || isIOS ? children : String(children ?? '').toUpperCase();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{disabled: !isEnabled}}
      disabled={!isEnabled}
      onPress={onPress && ignoreSecondTap(() => onPress())}
      testID={testID}
    >
      <View style={[styles.row, {backgroundColor}, style, {borderWidth}]}>
        {typeof image === 'number' ? (
          <VUImage
            image={image}
            alt="Button left icon"
            resizeMode="contain"
            style={[
              {width: 20, height: 20, marginHorizontal: spacing.sm, tintColor: imageColor},
              customLeftImageStyle,
            ]}
          />
        ) : null}
        <VUPlainText customStyle={[{fontSize: 14, textAlign: 'center', flexShrink: 1}, textStyle]}>
          {label}
        </VUPlainText>
        {typeof rightImage === 'number' ? (
          <VUImage
            image={rightImage}
            alt="Button right icon"
            resizeMode="contain"
            style={[{width: 18, height: 15, left: 5}, customRightImageStyle]}
          />
        ) : null}
      </View>
      {isEnabled ? null : (
        <View style={[styles.veil, {backgroundColor: common[50]}, customOverlayStyle]} />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: defaultBorderRadius,
    minHeight: 45,
    maxHeight: 60,
    overflow: 'hidden',
    padding: spacing.sm,
  },
  veil: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderRadius: defaultBorderRadius,
    opacity: 0.8,
  },
});
