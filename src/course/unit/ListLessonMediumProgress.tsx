import {type ImageSourcePropType, View} from 'react-native';
import {errorReporter} from '@/backend/errors/errorReporter';
import {ProgressCrownsSmall} from '@/curriculum/badges/ProgressBadgeSmall';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {useBreakpointValue} from '@/ui/theme/useBreakpointValue';
import {useViewStyles} from '@/ui/theme/viewStyles';
import {VUText} from '@/ui/typography/VUText';
import {ListLessonIcon} from './ListLessonIcon';

type LessonItem = {
  image: ImageSourcePropType;
  title: string;
  /** Crowns, 0 to 3. */
  progress: number;
  /** Only names the row in error reports. */
  unit: number;
};

/** A lesson in the list of its unit. */
export function ListLessonMediumProgress({
  testID,
  item: {image, title, progress, unit},
  onPress,
  isGrammar = false,
}: {
  testID: string;
  item: LessonItem;
  onPress: () => void;
  /** Notes have no crowns. */
  isGrammar?: boolean;
}) {
  const {background, common} = useTheme().colors;
  const {baseView, listItem} = useViewStyles();
  // Tablets need less of their width for the picture.
  const pictureShare = useBreakpointValue({base: 4, md: 2});

  function press() {
    errorReporter.leaveBreadcrumb(
      `LESSON_TILE_PRESSED: lessonId=${unit}, title=${title}, isGrammar=${isGrammar}`,
    );
    onPress();
  }

  return (
    <View style={[baseView, listItem, {overflow: 'hidden'}]}>
      <PressableBase
        testID={testID}
        accessibilityRole="button"
        onPress={press}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          borderRadius: 0,
          backgroundColor: background[0],
        }}
      >
        <View style={{flex: pictureShare, alignItems: 'center'}}>
          <ListLessonIcon source={image} alt={title} />
        </View>
        <View style={{flex: 10, paddingLeft: spacing.sm, gap: spacing.xs}}>
          {!isGrammar && progress > 0 ? <ProgressCrownsSmall progress={progress} /> : null}
          <VUText variant="label.md" color={common[700]}>
            {title}
          </VUText>
        </View>
      </PressableBase>
    </View>
  );
}
