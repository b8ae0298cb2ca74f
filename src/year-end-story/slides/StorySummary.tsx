import {ScrollView, StyleSheet, View} from 'react-native';
import Animated, {ZoomIn} from 'react-native-reanimated';
import {vantuWrappedImages} from '@/images/vantuWrappedImages';
import {useAppSelector} from '@/store/hooks';
import {selectUserName} from '@/store/slices/auth';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {formatLabel} from '@/ui/texts/formatLabel';
import type {Labels} from '@/ui/texts/labels';
import {colorTokens} from '@/ui/theme/colors';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {STORY_MAX_FONT_SCALE} from './StoryStatCard';
import {useFitOrScroll} from './useFitOrScroll';
import {type SummaryTile, useSummaryTiles} from './useSummaryTiles';

const {common, neutralsLight} = colorTokens;

type StorySummaryProps = {courseName: string; labels: Labels; stats: VantuWrappedStats};

export function StorySummary({courseName, labels, stats}: StorySummaryProps) {
  const name = useAppSelector(selectUserName)?.trim();
  const tiles = useSummaryTiles(stats, labels);
  const {measure, scrollViewProps} = useFitOrScroll({
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
  });
  return (
    <ScrollView testID="VantuWrapped.Summary.Scroll" {...scrollViewProps}>
      <View onLayout={measure('name')} style={styles.name}>
        {name ? (
          <VUText
            testID="VantuWrapped.Summary.Name"
            variant="label.xl"
            color={common[50]}
            numberOfLines={1}
            maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
          >
            {name}
          </VUText>
        ) : null}
        <VUText
          variant="label.md"
          color={common[50]}
          maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
          style={{textAlign: 'center'}}
        >
          {formatLabel(labels.txt_active_language_course, courseName)}
        </VUText>
      </View>
      <View style={styles.header}>
        <Animated.View entering={ZoomIn.delay(200)} style={{height: '100%'}}>
          <ImageBase
            source={vantuWrappedImages.share2026End}
            alt=""
            resizeMode="contain"
            style={{width: '100%', height: '100%'}}
          />
        </Animated.View>
      </View>
      <View onLayout={measure('grid')} style={styles.grid}>
        <View style={styles.column}>
          <SummaryStatTile {...tiles.streak} />
          <SummaryStatTile {...tiles.lessons} />
          <SummaryStatTile {...tiles.completion} />
        </View>
        <View style={styles.column}>
          <SummaryStatTile {...tiles.words} />
          <SummaryStatTile {...tiles.crowns} />
        </View>
      </View>
    </ScrollView>
  );
}

export function SummaryStatTile({icon: source, label, name, value}: SummaryTile) {
  return (
    <View testID={`VantuWrapped.Summary.${name}`} style={styles.tile}>
      <View style={{flexDirection: 'row', alignItems: 'center'}}>
        <VUText
          variant="label.xl"
          color={common[700]}
          numberOfLines={1}
          maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
          style={{flex: 1}}
        >
          {value}
        </VUText>
        <ImageBase source={source} alt="" style={{width: icon.md, height: icon.md}} />
      </View>
      <VUText
        variant="body.sm.default"
        color={common[550]}
        maxFontSizeMultiplier={STORY_MAX_FONT_SCALE}
      >
        {label}
      </VUText>
    </View>
  );
}

const styles = StyleSheet.create({
  name: {alignItems: 'center', marginVertical: spacing.md, gap: spacing.xs},
  header: {height: 162, flexShrink: 1, marginBottom: spacing.sm, pointerEvents: 'none'},
  grid: {flexShrink: 0, flexDirection: 'row', gap: spacing.sm},
  column: {flex: 1, gap: spacing.sm},
  tile: {
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
    borderColor: neutralsLight[200],
    backgroundColor: common[50],
  },
});
