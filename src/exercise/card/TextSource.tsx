import {useCardLearnStyles} from './cardLooks';
import {RelatedText} from './RelatedText';

type TextSourceProps = {translation: string; relatedTranslate?: string};

export function TextSource({translation, relatedTranslate}: TextSourceProps) {
  const {secondary} = useCardLearnStyles();
  return (
    <RelatedText
      text={translation}
      related={relatedTranslate}
      variant="body.sm.default"
      color={secondary}
    />
  );
}
