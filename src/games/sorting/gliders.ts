import type {View} from 'react-native';
import {Easing, type SharedValue, withTiming} from 'react-native-reanimated';

const GLIDE = {duration: 220, easing: Easing.out(Easing.cubic)};

type Point = {x: number; y: number};
type Glider = {
  /** Where it belongs; it does not move itself. */
  home: View;
  x: SharedValue<number>;
  y: SharedValue<number>;
  opacity: SharedValue<number>;
};

/**
 * Knows where each tile was seen last. When a tile has another place, even in another row, it glides
 * there from the old one.
 */
export function createGliders() {
  const gliders = new Map<string, Glider>();
  const places = new Map<string, Point>();
  return {
    isKnown: (name: string) => places.has(name),
    add(name: string, glider: Glider): () => void {
      gliders.set(name, glider);
      return () => {
        if (gliders.get(name) === glider) gliders.delete(name);
      };
    },
    /** Call it after each change of the rows, before it is seen. */
    settle(ground: View, isStill: boolean): void {
      const origin = ground.getBoundingClientRect();
      const moves = [...gliders].map(([name, glider]) => {
        const {x, y} = glider.home.getBoundingClientRect();
        return {name, glider, to: {x: x - origin.x, y: y - origin.y}};
      });
      for (const {name, glider, to} of moves) {
        const from = places.get(name);
        places.set(name, to);
        glider.opacity.set(1);
        if (!from || isStill) continue;
        glide(glider.x, from.x - to.x);
        glide(glider.y, from.y - to.y);
      }
    },
  };
}

export type Gliders = ReturnType<typeof createGliders>;

function glide(value: SharedValue<number>, distance: number) {
  if (Math.abs(distance) < 1) return;
  value.set(value.get() + distance);
  value.set(withTiming(0, GLIDE));
}
