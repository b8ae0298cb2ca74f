import {Pressable, StyleSheet} from 'react-native';
import Animated from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

/** Floats over the path and leads back to the recommended lesson. */
export function ScrollToRecommendedButton({
  visible,
  direction = 'down',
  onPress,
}: {
  visible: boolean;
  direction?: 'up' | 'down';
  onPress: () => void;
}) {
  const {common, secondary} = useTheme().colors;
  return (
    <Animated.View
      aria-hidden={!visible}
      style={[
        styles.place,
        {
          opacity: visible ? 1 : 0,
          pointerEvents: visible ? 'auto' : 'none',
          transitionProperty: 'opacity',
          transitionDuration: 200,
        },
      ]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Scroll to recommended lesson"
        onPress={onPress}
        style={({pressed}) => [
          styles.button,
          {backgroundColor: secondary[pressed ? 550 : 450]},
          direction === 'up' && styles.up,
        ]}
      >
        <ImageBase
          source={ImageAssets.IC_ARROW_DOWN_OUTLINE}
          tintColor={common[50]}
          style={styles.icon}
        />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {position: 'absolute', right: spacing.md, bottom: spacing.md},
  button: {borderRadius: radius.base, padding: spacing.md},
  up: {transform: [{rotate: '180deg'}]},
  icon: {width: icon.md, height: icon.md},
});
