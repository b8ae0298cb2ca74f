/*
 * Fills the waiting time with a picture, two lines of text and a spinner, all centred. It has no
 * props, timer or state of its own that would end it, so whoever draws it decides when it goes.
 */
import {ActivityIndicator, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** Until the tutor says something. */
export function AITutorInitialLoading() {
  const text = useText();
  const {brand, common} = useTheme().colors;
  // `flex: 1` needs a parent with a height to centre in. `alignItems` centres each text as a box;
  // `textAlign` is needed as well for the lines within it once they wrap.
  return (
    <View
      testID="AITutorInitialLoading"
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: spacing.sm,
        paddingHorizontal: spacing.lg,
      }}
    >
      <ImageBase
        source={ImageAssets.ILLUSTRATION_VANTU_ZULI_MIC_MD}
        alt="Vantu Zuli Mic"
        resizeMode="contain"
        style={{width: 200, height: 200}}
      />
      <VUText variant="title.lg" color={common[700]} style={{textAlign: 'center'}}>
        {text('txt_hang_on')}
      </VUText>
      <VUText variant="body.md.default" color={common[550]} style={{textAlign: 'center'}}>
        {text('txt_loading_personalized_lesson')}
      </VUText>
      <ActivityIndicator size="large" color={brand[500]} style={{marginTop: spacing.xxl}} />
    </View>
  );
}
