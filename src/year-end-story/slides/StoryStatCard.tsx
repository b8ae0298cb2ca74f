import {ScrollView, StyleSheet, View} from 'react-native';
import {vantuWrappedImages} from '@/images/vantuWrappedImages';
import {useWindowSize} from '@/platform/device/windowSize';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {colorTokens} from '@/ui/theme/colors';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {StatCardText, StatSlideId} from './slideTexts';
import {useFitOrScroll} from './useFitOrScroll';

/** How much the device's font size may enlarge the texts of the slides. */
export const STORY_MAX_FONT_SCALE = 1.5;
const CARD_WIDTH = 358;
/** The gaps and paddings around the card and the picture. */
const AROUND = 3 * spacing.md + 2 * spacing.lg;

const {common, neutralsLight} = colorTokens;

export function StoryStatCard({slide, text}: {slide: StatSlideId; text: StatCardText}) {
  const {width} = useWindowSize();
  const {measure, scrollEnabled, scrollViewProps} = useFitOrScroll(styles.content, AROUND);
  return (
    <ScrollView testID="VantuWrapped.Story.CardScroll" {...scrollViewProps}>
      {scrollEnabled ? null : (
        <View testID="VantuWrapped.Story.Illustration" style={styles.illustration}>
          <ImageBase
            source={vantuWrappedImages[slide]}
            alt=""
            resizeMode="contain"
            style={{width: 280, height: 144, flexShrink: 1}}
          />
        </View>
      )}
      <View
        onLayout={measure('card')}
        style={[styles.card, {width: Math.min(CARD_WIDTH, width - 2 * spacing.md)}]}
      >
        <View style={styles.row}>
          <CardHole />
          <VUText
            variant="body.lg.default"
            color={common[550]}
            maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
            style={styles.text}
          >
            {text.top}
          </VUText>
          <CardHole />
        </View>
        <View style={styles.number}>
          <VUText
            testID="VantuWrapped.Story.Number"
            variant="display.xl"
            color={common[700]}
            numberOfLines={1}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
          >
            {text.value}
          </VUText>
        </View>
        <View style={[styles.row, {alignItems: 'flex-end'}]}>
          <CardHole />
          <VUText
            variant="title.md"
            color={common[550]}
            maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
            style={styles.text}
          >
            {text.bottom}
          </VUText>
          <CardHole />
        </View>
      </View>
    </ScrollView>
  );
}

export const CardHole = () => (
  <ImageBase
    source={vantuWrappedImages.cardHole}
    alt=""
    style={{width: icon.md, height: icon.md}}
  />
);

const styles = StyleSheet.create({
  content: {alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing.md},
  illustration: {flexShrink: 1, justifyContent: 'center', marginVertical: spacing.lg},
  card: {
    flexShrink: 0,
    minHeight: 240,
    padding: spacing.md,
    gap: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: neutralsLight[200],
    backgroundColor: common[50],
  },
  row: {flexDirection: 'row'},
  text: {flex: 1, textAlign: 'center'},
  number: {flexGrow: 1, minHeight: 138, alignItems: 'center', justifyContent: 'center'},
});
