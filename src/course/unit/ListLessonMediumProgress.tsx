import {type ImageSourcePropType, View} from 'react-native';
import {errorReporter} from '@/backend/errors/errorReporter';
import {ProgressCrownsSmall} from '@/curriculum/badges/ProgressBadgeSmall';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {useViewStyles} from '@/ui/theme/viewStyles';
import {VUText} from '@/ui/typography/VUText';

const PICTURE = 80;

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
          gap: spacing.md,
          paddingHorizontal: spacing.md,
          borderRadius: 0,
          backgroundColor: background[0],
        }}
      >
        <ImageBase
          source={image}
          alt=""
          resizeMode="contain"
          style={{width: PICTURE, height: PICTURE}}
        />
        <View style={{flex: 1, gap: spacing.xs}}>
          {!isGrammar && progress > 0 ? <ProgressCrownsSmall progress={progress} /> : null}
          <VUText variant="label.md" color={common[700]}>
            {title}
          </VUText>
        </View>
      </PressableBase>
    </View>
  );
}
