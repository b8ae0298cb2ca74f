/*
 * Draws a round target of two halos with the mascot on top, all inside one Pressable. Press
 * handlers and accessibility texts come from the parent, which therefore does the timing of the
 * hold; sizes come from the layout helpers.
 */
import {Pressable, type PressableProps, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {
  getHoldPledgeHaloLayerStyle,
  getHoldPledgeHeroPressableStyle,
  getHoldPledgeMascotFrameStyle,
} from './holdPledgeLayout';

/**
 * Used for both the frame and the picture, which must agree for the mascot to fit its frame.
 */
const MASCOT = 120;

type HoldPledgeHeroRingProps = Pick<
  PressableProps,
  'accessibilityLabel' | 'accessibilityHint' | 'onPress' | 'onPressIn' | 'onPressOut' | 'testID'
> & {pressableMaxWidth: number; ringMax: number; surfaceColor: string};

/** The mascot in its light, to hold on to. */
export function HoldPledgeHeroRing({
  pressableMaxWidth,
  ringMax,
  surfaceColor,
  testID = 'HoldPledgeScreen.HoldTarget',
  ...pressable
}: HoldPledgeHeroRingProps) {
  const {primary} = useTheme().colors;
  // The halo with reach 44 comes first, so the one with 24 is painted over it. D6 is appended as
  // the alpha part, which works only if primary[325] is a six-digit hex colour.
  const haloStyle = (color: string, reach: number) =>
    getHoldPledgeHaloLayerStyle(ringMax, surfaceColor, color, reach);
  return (
    <Pressable
      {...pressable}
      testID={testID}
      accessibilityRole="button"
      style={[getHoldPledgeHeroPressableStyle(ringMax, pressableMaxWidth), {userSelect: 'none'}]}
    >
      <View style={haloStyle(`${primary[325]}D6`, 44)} />
      <View style={haloStyle(primary[500], 24)} />
      {/* A finger that rests on a picture would open the browser's menu for it. */}
      <View style={[getHoldPledgeMascotFrameStyle(ringMax, MASCOT), {pointerEvents: 'none'}]}>
        <ImageBase
          source={ImageAssets.VANTU_AVATAR_WITH_HAT}
          alt="Vantu mascot"
          testID="HoldPledgeScreen.Mascot"
          resizeMode="contain"
          style={{width: MASCOT, height: MASCOT}}
        />
      </View>
    </Pressable>
  );
}
