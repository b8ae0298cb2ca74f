import type {ReactNode} from 'react';
import {View} from 'react-native';
import Animated, {FadeInDown} from 'react-native-reanimated';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';

const EDGES = 2;

/** A card on top of those that are still to come, of which the edges show. */
export function CardPile({cardsBelow, children}: {cardsBelow: number; children: ReactNode}) {
  const {background} = useTheme().colors;
  return (
    <View style={{marginBottom: EDGES * spacing.sm}}>
      {Array.from({length: Math.min(cardsBelow, EDGES)}, (_, place) => place + 1)
        .reverse()
        .map(depth => (
          <View
            key={depth}
            style={{
              position: 'absolute',
              top: radius.xl,
              right: depth * spacing.sm,
              bottom: -depth * spacing.sm,
              left: depth * spacing.sm,
              borderWidth: 2,
              borderColor: background[100],
              borderRadius: radius.lg,
              backgroundColor: background[depth > 1 ? 50 : 20],
            }}
          />
        ))}
      <Animated.View entering={FadeInDown.duration(200)}>{children}</Animated.View>
    </View>
  );
}
