import {VUText, type VUTextProps} from '@/ui/typography/VUText';
import {splitAtRelatedText} from './relatedText';

/** A line in which the part that belongs to the asked word stands out. */
export function RelatedText({
  text,
  related,
  ...rest
}: Omit<VUTextProps, 'children'> & {text: string; related?: string | null}) {
  const pieces = splitAtRelatedText(text, related);
  if (pieces.length < 2 && !pieces[0]?.isRelated) return <VUText {...rest}>{text}</VUText>;
  return (
    <VUText {...rest}>
      {pieces.map((piece, index) => (
        <VUText
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces stay in their order
          key={index}
          variant={rest.variant}
          color={rest.color}
          // A face holds one weight only.
          style={piece.isRelated && {fontFamily: 'NotoSans-SemiBold'}}
        >
          {piece.text}
        </VUText>
      ))}
    </VUText>
  );
}
