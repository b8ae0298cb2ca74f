/*
 * Wraps a picture and a text in a basic bottom sheet, and passes the remaining sheet props through
 * unchanged.
 */
import {type ImageSourcePropType, View} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions, type BottomSheetOptionsProps} from '@/ui/sheets/BottomSheetOptions';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** A notice of the path, with a picture. Its button only closes it, unless it is given something to do. */
export function PictureNotice({
  image,
  alt,
  text,
  onClose,
  onPrimaryBtnPress = onClose,
  ...sheet
}: Omit<BottomSheetOptionsProps, 'children' | 'variant'> & {
  image: ImageSourcePropType;
  alt: string;
  text: string;
}) {
  const {background} = useTheme().colors;
  // The remaining props are spread last, so they win over what stands before them; the props type
  // leaves out variant to keep it fixed. The button falls back to onClose only when its handler is
  // undefined, and onClose is destructured first so that the default can refer to it.
  return (
    <BottomSheetOptions
      variant="basic"
      onClose={onClose}
      onPrimaryBtnPress={onPrimaryBtnPress}
      {...sheet}
    >
      <View
        style={{width: '100%', alignItems: 'center', gap: spacing.md, marginBottom: spacing.lg}}
      >
        <ImageBase source={image} alt={alt} />
        <VUText variant="body.md.default" color={background[700]} style={{width: '100%'}}>
          {text}
        </VUText>
      </View>
    </BottomSheetOptions>
  );
}
