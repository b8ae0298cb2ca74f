/*
 * Draws a two-line legend and, for a level it knows, a picture with the level ahead written over
 * it. The level comes from the learner's stored choices and is looked up in a fixed table, which
 * yields both the picture and the label key. The legend doesn't depend on that lookup, so it stays
 * when the picture is left out.
 */
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {selectChoices} from '@/store/slices/storage';
import {ImageBase} from '@/ui/pictures/ImageBase';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/**
 * Keyed by the level the learner has now: the picture is chosen for that level, while the label
 * names what comes after it. So 'beginner' shows the beginner picture with the intermediate label.
 */
const NEXT_LEVELS = new Map<string, {graph: number; key: LabelKey}>([
  ['beginner', {graph: ImageAssets.LEVEL_BEGINNER, key: 'unitLevel_txt_intermediate'}],
  ['intermediate', {graph: ImageAssets.LEVEL_INTERMEDIATE, key: 'unitLevel_txt_afterintermediate'}],
  ['expert', {graph: ImageAssets.LEVEL_ADVANCED, key: 'unitLevel_txt_advance'}],
]);

/** Where the learner stands, and where the plan leads. */
export function PotentialLevel() {
  const text = useText();
  const {common, secondary, success} = useTheme().colors;
  const {languageLevel} = useAppSelector(selectChoices);
  // Undefined for an empty or unknown level. The picture and its caption are then both dropped,
  // rather than shown with a guessed level.
  const next = NEXT_LEVELS.get(languageLevel);
  // The colours of the steps in the picture.
  const legend = [
    ['PotentialLevel.CurrentLevel', 'txt_level_current', secondary[500]],
    ['PotentialLevel.NextLevel', 'txt_level_next', success[500]],
  ] as const;
  // The caption is laid over the picture from half its height, so both share one parent view and
  // leave out together.
  return (
    <View style={{marginBottom: spacing.md}}>
      {legend.map(([testID, key, color]) => (
        <View
          key={key}
          testID={testID}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.sm,
            marginBottom: spacing.xs,
          }}
        >
          <View
            style={{width: 16, height: 16, borderRadius: radius.round, backgroundColor: color}}
          />
          <VUText variant="body.sm.default" color={common[700]} style={{flexShrink: 1}}>
            {text(key)}
          </VUText>
        </View>
      ))}
      {next ? (
        <View style={{marginTop: spacing.sm}}>
          <ImageBase
            source={next.graph}
            alt="potential level graph"
            testID="PotentialLevel.Graph"
            resizeMode="contain"
            style={{width: '100%', height: undefined, aspectRatio: 300 / 170}}
          />
          <View style={{position: 'absolute', top: '50%', width: '100%', alignItems: 'center'}}>
            <VUText variant="body.sm.default" color={common[700]}>
              {text('txt_level_potential')}
            </VUText>
            <VUText variant="label.md" color={common[700]}>
              {text(next.key)}
            </VUText>
          </View>
        </View>
      ) : null}
    </View>
  );
}
