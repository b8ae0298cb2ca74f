import {type ImageSourcePropType, View} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** What a notice of the path shows between its title and its buttons. */
export function PictureNotice({
  image,
  alt,
  text,
}: {
  image: ImageSourcePropType;
  alt: string;
  text: string;
}) {
  const {background} = useTheme().colors;
  return (
    <View style={{width: '100%', alignItems: 'center', gap: spacing.md, marginBottom: spacing.lg}}>
      <ImageBase source={image} alt={alt} />
      <VUText variant="body.md.default" color={background[700]} style={{width: '100%'}}>
        {text}
      </VUText>
    </View>
  );
}
