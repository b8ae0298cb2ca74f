import {View} from 'react-native';
import Animated, {Easing, interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {useDrawnRun} from '@/ui/animation/useDrawnRun';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {Sparks} from './Sparks';

const JUMP_MS = 1000;
const PICTURE = 144;
const SPARKS = 216;

/** Something won, which jumps out of its sparks. */
export function JumpingPicture({image, alt}: {image: number; alt: string}) {
  const run = useDrawnRun({duration: JUMP_MS, easing: Easing.linear, autoPlay: true});
  const jump = useAnimatedStyle(() => ({
    transform: [
      {scale: interpolate(run.get(), [0.2, 0.55, 0.75, 0.9], [0.4, 1.12, 0.96, 1], 'clamp')},
    ],
  }));
  return (
    <View style={{alignItems: 'center', justifyContent: 'center', height: SPARKS}}>
      <Sparks size={SPARKS} run={run} from={0.3} to={0.9} />
      <Animated.View style={jump}>
        <ImageBase
          source={image}
          alt={alt}
          resizeMode="contain"
          style={{width: PICTURE, height: PICTURE}}
        />
      </Animated.View>
    </View>
  );
}
