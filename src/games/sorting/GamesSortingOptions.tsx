import {useLayoutEffect, useRef, useState} from 'react';
import {Pressable, View, type ViewStyle} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated';
import {colorTokens} from '@/ui/theme/colors';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {Gliders} from './gliders';
import type {TileOutcome} from './sortingRules';

const {common, greenDark, greenLight, neutralsDark, neutralsLight, redDark, redLight} = colorTokens;

const plain = {fill: common[50], border: neutralsLight[200], text: neutralsDark[500]};
const looks = {
  default: plain,
  selected: plain,
  success: {fill: greenLight[100], border: greenLight[500], text: greenDark[700]},
  error: {fill: redLight[100], border: redLight[500], text: redDark[600]},
};

export const TILE_HEIGHT = 48;
const BOX: ViewStyle = {
  minWidth: 48,
  maxWidth: '100%',
  minHeight: TILE_HEIGHT,
  borderRadius: radius.base,
};

type GamesSortingOptionsProps = {
  testID?: string;
  /** Without a text it is an empty place. */
  text?: string;
  outcome?: TileOutcome;
  /** The tile lies in the answer; its place in the bank stays free. */
  isHidden?: boolean;
  /** What the tile, or the empty place, is known by while it moves. */
  name: string;
  gliders?: Gliders;
  onPress?: () => void;
};

/** A word to put in order, or a place for one. */
export function GamesSortingOptions({
  testID,
  text,
  outcome = 'default',
  isHidden = false,
  name,
  gliders,
  onPress,
}: GamesSortingOptionsProps) {
  const isTile = !!text && !isHidden;
  return (
    <Pressable
      testID={testID}
      accessibilityRole={isTile ? 'button' : undefined}
      aria-hidden={!isTile}
      disabled={!isTile || !onPress}
      onPress={onPress}
      style={[BOX, isHidden && {backgroundColor: neutralsLight[200]}]}
    >
      {isHidden || !gliders ? (
        <Face text={text} outcome={outcome} style={{opacity: 0}} />
      ) : (
        <GlidingFace key={name} name={name} gliders={gliders} text={text} outcome={outcome} />
      )}
    </Pressable>
  );
}

type FaceProps = {text?: string; outcome: TileOutcome};

function GlidingFace({name, gliders, ...face}: FaceProps & {name: string; gliders: Gliders}) {
  const home = useRef<View>(null);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  // A tile that comes from another row is first seen where it was.
  const [isArriving] = useState(() => gliders.isKnown(name));
  const opacity = useSharedValue(isArriving ? 0 : 1);
  useLayoutEffect(() => {
    if (home.current) return gliders.add(name, {home: home.current, x, y, opacity});
  }, [gliders, name, x, y, opacity]);
  const move = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{translateX: x.get()}, {translateY: y.get()}],
  }));
  return (
    <View ref={home}>
      <Animated.View style={move}>
        <Face {...face} />
      </Animated.View>
    </View>
  );
}

function Face({text, outcome, style}: FaceProps & {style?: ViewStyle}) {
  const look = looks[outcome];
  return (
    <View
      style={[
        BOX,
        {
          alignItems: 'center',
          justifyContent: 'center',
          paddingHorizontal: spacing.base,
          borderWidth: 2,
          borderColor: look.border,
          borderStyle: text ? 'solid' : 'dashed',
          backgroundColor: text ? look.fill : undefined,
        },
        style,
      ]}
    >
      {text ? (
        <VUText variant="body.md.default" color={look.text} style={{textAlign: 'center'}}>
          {text}
        </VUText>
      ) : null}
    </View>
  );
}
