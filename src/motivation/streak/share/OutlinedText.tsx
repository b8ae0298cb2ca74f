import Svg, {Text} from 'react-native-svg';
import {useResolvedFontFamily} from '@/ui/typography/VUText';

type OutlinedTextProps = {
  text: string;
  fontSize: number;
  fill: string;
  stroke: string;
  strokeWidth: number;
};

/** One centred line of text with an outline around its letters. */
export function OutlinedText({text, fontSize, fill, stroke, strokeWidth}: OutlinedTextProps) {
  const {fontFamily} = useResolvedFontFamily('heading', 'bold');
  const line = {
    x: '50%',
    y: fontSize + strokeWidth / 2,
    textAnchor: 'middle',
    fontFamily,
    fontSize,
    fontWeight: 'bold',
  } as const;
  return (
    <Svg width="100%" height={fontSize * 1.25 + strokeWidth}>
      <Text
        {...line}
        fill={stroke}
        stroke={stroke}
        strokeWidth={strokeWidth}
        strokeLinejoin="round"
      >
        {text}
      </Text>
      <Text {...line} fill={fill}>
        {text}
      </Text>
    </Svg>
  );
}
