import {type Key, useEffect} from 'react';
import {type ImageSourcePropType, Pressable, View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {useWindowSize} from '@/platform/device/windowSize';
import {ignoreSecondTap} from '@/ui/buttons/doubleTap';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';

type VantuMessageOverlayProps = {
  text: string;
  image?: ImageSourcePropType;
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  onQuitHandler: () => void;
  testID?: string;
};

/** A tip over a step; a touch anywhere starts the step. */
export function VantuMessageOverlay(props: VantuMessageOverlayProps) {
  return props.isVisible ? <Overlay {...props} /> : null;
}

/** Each key is a tip of its own, which comes in anew. */
export const renderVantuMessageOverlayIfNeeded = (
  text: string | null | undefined,
  key: Key,
  onQuitHandler: () => void,
  isVisible: boolean,
  setIsVisible: (isVisible: boolean) => void,
) =>
  text ? (
    <VantuMessageOverlay key={key} {...{text, isVisible, setIsVisible, onQuitHandler}} />
  ) : null;

function Overlay({text, image, setIsVisible, onQuitHandler, testID}: VantuMessageOverlayProps) {
  const {alpha, common} = useTheme().colors;
  const {height} = useWindowSize();
  const above = useSharedValue(1);
  useEffect(() => above.set(withTiming(0, {duration: 270})), [above]);
  const fall = useAnimatedStyle(() => ({transform: [{translateY: -above.get() * height}]}));
  return (
    <Pressable
      testID={`${testID ?? 'VantuMessage'}.overlay`}
      accessibilityRole="button"
      accessibilityLabel={text}
      onPress={ignoreSecondTap(() => {
        setIsVisible(false);
        onQuitHandler();
      })}
      style={{
        position: 'absolute',
        top: 0,
        right: 0,
        bottom: 0,
        left: 0,
        zIndex: 999,
        justifyContent: 'flex-end',
        padding: spacing.md,
        backgroundColor: alpha[50],
      }}
    >
      <Animated.View style={fall}>
        <View
          style={{
            alignSelf: 'flex-start',
            maxWidth: '85%',
            padding: spacing.md,
            marginBottom: spacing.lg,
            borderRadius: 20,
            backgroundColor: common[50],
          }}
        >
          <VUPlainText>{text}</VUPlainText>
          <ImageBase
            source={ImageAssets.ICON_CURVED_ARROW_DOWN}
            alt="Curved arrow pointing down"
            style={{position: 'absolute', bottom: -17, left: spacing.lg, width: 30, height: 20}}
          />
        </View>
        {image ? <ImageBase source={image} alt="" /> : null}
      </Animated.View>
    </Pressable>
  );
}
