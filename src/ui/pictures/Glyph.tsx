import Svg, {Path} from 'react-native-svg';

/** Line icons on a field of 24 by 24, drawn with round ends. */
const LINES = {
  search: 'M10.5 17a6.5 6.5 0 1 0 0-13 6.5 6.5 0 0 0 0 13ZM15.3 15.3 20 20',
  close: 'M6 6l12 12M18 6 6 18',
  'question-mark': 'M8.5 9a3.5 3.5 0 1 1 5.1 3.1c-1.1.6-1.6 1.3-1.6 2.6M12 18.5v.01',
  backspace: 'M9 5h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H9l-6-7 6-7ZM11 9.5l5 5M16 9.5l-5 5',
  check: 'M5 12.5l4.5 4.5L19 7.5',
  'check-circle': 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18ZM8 12.5l2.8 2.8L16 10',
  'keyboard-arrow-down': 'M6 9l6 6 6-6',
  'keyboard-arrow-right': 'M9 6l6 6-6 6',
  plus: 'M12 5v14M5 12h14',
  'radio-unchecked': 'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18Z',
  'radio-checked':
    'M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18ZM12 15a3 3 0 1 0 0-6 3 3 0 0 0 0 6ZM12 13a1 1 0 1 0 0-2 1 1 0 0 0 0 2Z',
} as const;

export type GlyphName = keyof typeof LINES;

/** A small sign within a control. Give the control its name: the glyph itself is silent. */
export function Glyph({
  name,
  size = 24,
  color,
  weight = 2,
}: {
  name: GlyphName;
  size?: number;
  color?: string;
  weight?: number;
}) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path
        d={LINES[name]}
        fill="none"
        stroke={color ?? 'currentColor'}
        strokeWidth={weight}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
