import {useId} from 'react';
import Svg, {G, Path, RadialGradient, Stop} from 'react-native-svg';
import {
  type Box,
  DRAWING_SIZE,
  isPart,
  type Part,
  type Shape,
  shadingName,
  shadingsOf,
} from './drawingParts';

interface Props {
  drawing: Part;
  /** The side of the character's whole square. */
  size: number;
  /** Shows only this part of the square. */
  box?: Box;
  /** For screen readers; without it the drawing is decoration. */
  label?: string;
}

const WHOLE: Box = [0, 0, DRAWING_SIZE, DRAWING_SIZE];

export function Drawing({drawing, size, box = WHOLE, label}: Props) {
  // In the browser, all drawings of a page share their names.
  const prefix = useId();
  return (
    <Svg
      width={(size * box[2]) / DRAWING_SIZE}
      height={(size * box[3]) / DRAWING_SIZE}
      viewBox={box.join(' ')}
      accessible={label !== undefined}
      accessibilityRole={label === undefined ? 'none' : 'image'}
      accessibilityLabel={label}
    >
      {[...shadingsOf(drawing)].map(([name, [light, dark]]) => (
        <RadialGradient key={name} id={prefix + name} cx="35%" cy="25%" r="85%" fx="35%" fy="25%">
          <Stop offset="0" stopColor={light} />
          <Stop offset="1" stopColor={dark} />
        </RadialGradient>
      ))}
      <Item item={drawing} prefix={prefix} />
    </Svg>
  );
}

function Item({item, prefix}: {item: Part | Shape; prefix: string}) {
  if (isPart(item)) {
    const [x, y] = item.pivot ?? [0, 0];
    return (
      <G rotation={item.turn ?? 0} originX={x} originY={y}>
        {item.children.map((child, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the shapes of a drawing keep their order
          <Item key={index} item={child} prefix={prefix} />
        ))}
      </G>
    );
  }
  const {d, fill = 'none', line, width, opacity} = item;
  return (
    <Path
      d={d}
      fill={typeof fill === 'string' ? fill : `url(#${prefix}${shadingName(fill)})`}
      stroke={line}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
      opacity={opacity}
    />
  );
}
