import type {StyleProp, TextStyle} from 'react-native';
import {VUText, type VUTextProps} from '@/ui/typography/VUText';

type HighlightTextProps = Pick<VUTextProps, 'variant' | 'color'> & {
  content?: string;
  highlight?: string | null;
  baseTextStyle?: StyleProp<TextStyle>;
  highlightTextStyle?: StyleProp<TextStyle>;
};

/** A text in which one word stands out wherever it occurs. */
export function HighlightText({
  content = '',
  highlight,
  baseTextStyle,
  highlightTextStyle,
  ...look
}: HighlightTextProps) {
  return (
    <VUText {...look} style={baseTextStyle}>
      {splitAt(content, highlight).map(({start, piece, isHighlighted}) =>
        isHighlighted ? (
          <VUText key={start} style={highlightTextStyle}>
            {piece}
          </VUText>
        ) : (
          piece
        ),
      )}
    </VUText>
  );
}

function splitAt(content: string, highlight?: string | null) {
  if (!highlight) return [{start: 0, piece: content, isHighlighted: false}];
  const pattern = highlight.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  let start = 0;
  return content.split(new RegExp(`(${pattern})`, 'gi')).map((piece, index) => {
    const part = {start, piece, isHighlighted: index % 2 === 1};
    start += piece.length + 1;
    return part;
  });
}
