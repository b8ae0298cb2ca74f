/*
 * Lists the course's levels as rows that can be pressed, each with its progress. The list decides
 * which row is selected and which is dimmed, and the row below turns those two flags and the
 * progress numbers into colours, frame and badges. Nothing is stored here: a press reports the
 * level's id to the caller, which changes the selection and passes it back in.
 */
import {type ImageSourcePropType, View} from 'react-native';
import {CrownProgress} from '@/curriculum/badges/CrownProgress';
import {ProgressCircleSmall} from '@/curriculum/badges/ProgressCircleSmall';
import type {LevelData} from '@/curriculum/tiles/levelData';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** The levels of the course with what the learner has done of each. */
export function ModalLevelSelection({
  selectedLevelId = 'beginner',
  handleLevelPress,
  levels,
}: {
  /**
   * The default applies only when this is undefined. An id that is not among the levels marks no
   * row as selected.
   */
  selectedLevelId?: string;
  handleLevelPress: (levelId: string) => void;
  /**
   * Shown in the order given. The id serves as the React key, so it must be unique within the
   * list.
   */
  levels: LevelData[];
}) {
  const text = useText();
  // What remains after id, labelKey and icon are taken out goes to the row as its progress
  // numbers. A level with 0 earned lessons is dimmed unless it is the selected one; from 1 earned
  // lesson on it is drawn normally. The cast on labelKey means the compiler does not notice a key
  // that has no label.
  return (
    <View style={{width: '100%', gap: spacing.sm, paddingBottom: spacing.lg}}>
      {levels.map(({id, labelKey, icon, ...progress}) => (
        <ListLevelMedium
          key={id}
          {...progress}
          iconLessonLevel={icon}
          title={text(labelKey as LabelKey)}
          isSelected={id === selectedLevelId}
          isDisabled={progress.earnedLessons === 0 && id !== selectedLevelId}
          onPress={() => handleLevelPress(id)}
          testID={`ModalLevelSelection.${id}.Button`}
        />
      ))}
    </View>
  );
}

/** A disabled row is only dimmed: the learner may start at any level. */
function ListLevelMedium({
  iconLessonLevel,
  percentOfProgress,
  title,
  earnedLessons,
  totalLessons,
  earnedCrowns,
  totalCrowns,
  isDisabled,
  isSelected,
  onPress,
  testID,
}: {
  iconLessonLevel?: ImageSourcePropType;
  percentOfProgress: number;
  title: string;
  earnedLessons: number;
  totalLessons: number;
  earnedCrowns: number;
  totalCrowns: number;
  /**
   * Changes colours and is passed to the badges, but the press handler stays attached.
   */
  isDisabled: boolean;
  isSelected: boolean;
  onPress: () => void;
  testID: string;
}) {
  const text = useText();
  const {background, common, secondary} = useTheme().colors;
  // All three must be above zero. A level at 40 percent with 0 of 30 crowns earned shows its
  // lesson count but no crown line.
  const hasCrowns = percentOfProgress > 0 && earnedCrowns > 0 && totalCrowns > 0;
  // Frame and padding add up to 2 in both states: 2 + 0 when selected, 1 + 1 otherwise. Change one
  // of them and the other has to follow, or the row's content shifts when it is selected.
  return (
    <View
      style={{
        borderRadius: radius.md,
        borderWidth: isSelected ? 2 : 1,
        borderColor: isSelected ? secondary[500] : background[100],
        backgroundColor: isDisabled ? background[20] : common[50],
        // The thicker frame must not move what it holds.
        padding: isSelected ? 0 : 1,
      }}
    >
      <PressableBase
        testID={testID}
        accessibilityRole="button"
        isChosen={isSelected}
        onPress={onPress}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.md,
          minHeight: 80 + 2 * spacing.md,
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.md,
          borderRadius: radius.md,
        }}
      >
        <ProgressCircleSmall
          isDisabled={isDisabled}
          iconLessonLevel={iconLessonLevel}
          percentOfProgress={percentOfProgress}
        />
        <View style={{flex: 1, alignItems: 'flex-start'}}>
          <VUText variant="label.md" color={background[isDisabled ? 550 : 700]}>
            {title}
          </VUText>
          <VUText variant="body.sm.default" color={background[isDisabled ? 300 : 550]}>
            {text('txt_number_lessons', earnedLessons, totalLessons)}
          </VUText>
          {hasCrowns ? (
            <CrownProgress
              earnedCrowns={earnedCrowns}
              totalCrowns={totalCrowns}
              isDisabled={isDisabled}
            />
          ) : null}
        </View>
        <ImageBase
          source={ImageAssets.ICON_ARROW_RIGHT}
          alt="right arrow"
          style={{width: 12, height: 12}}
        />
      </PressableBase>
    </View>
  );
}
