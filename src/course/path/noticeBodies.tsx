/*
 * Supplies the bodies of notice sheets, a picture above a text, without the sheets around them.
 * They share one layout; two of them look up their own label and picture, while the skip question
 * gets both from its caller.
 */
import type {ImageSourcePropType} from 'react-native';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

function PictureAboveText({
  image,
  alt,
  text,
}: {
  image: ImageSourcePropType;
  alt: string;
  text: string;
}) {
  const {background} = useTheme().colors;
  // The container centres the picture, but the text is given the full width, so its lines begin at
  // the edge and are not centred as a block.
  return (
    <View style={{width: '100%', alignItems: 'center', gap: spacing.md, marginBottom: spacing.md}}>
      <ImageBase source={image} alt={alt} />
      <VUText variant="body.md.default" color={background[700]} style={{width: '100%'}}>
        {text}
      </VUText>
    </View>
  );
}

export function ModalNoFlashcards() {
  const text = useText();
  return (
    <PictureAboveText
      image={ImageAssets.ILLUSTRATION_FLASHCARDS_EMPTY}
      alt="no flashcards illustration"
      text={text('txt_desc_no_flashcards')}
    />
  );
}

export function ModalGhostCrowns() {
  const text = useText();
  return (
    <PictureAboveText
      image={ImageAssets.ILLUSTRATION_GHOST_CROWNS_MD}
      alt="ghost crowns illustration"
      text={text('txt_desc_ghost_crowns_modal_desc')}
    />
  );
}

/**
 * The alt stands before the spread and would yield to one in the props, but the props type does
 * not offer it.
 */
export const ModalSkipLesson = (props: {image: ImageSourcePropType; text: string}) => (
  <PictureAboveText alt="skip lesson icon" {...props} />
);
