import {type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonIconSmallStroke} from '@/ui/buttons/ButtonIconSmallStroke';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type JourneyCourseLevelProps = {
  image?: ImageSourcePropType;
  title: string;
  text: string;
} & (
  | {variant: 'inProgress'; onNextLevelPress?: () => void}
  | {variant: 'complete'; buttonText: string; onButtonPress: () => void}
);

/** The card at the end of the path: on to the next level, or to the reviews after the last one. */
export function JourneyCourseLevel(props: JourneyCourseLevelProps) {
  const {image, title, text} = props;
  const {common, secondary} = useTheme().colors;
  const isComplete = props.variant === 'complete';
  const caption = (
    <VUText variant="caption.default" color={secondary[isComplete ? 800 : 650]}>
      {text}
    </VUText>
  );
  return (
    <View
      testID="CourseProgression.NextLevelCard"
      style={[styles.card, {backgroundColor: secondary[20], borderColor: secondary[200]}]}
    >
      {image ? (
        <ImageBase
          source={image}
          alt={`${title || 'lesson'} unit icon`}
          style={[
            styles.picture,
            {borderColor: common[50]},
            isComplete && {alignSelf: 'flex-start', marginTop: spacing.xs},
          ]}
        />
      ) : null}
      <View style={styles.texts}>
        {isComplete ? null : caption}
        <VUText
          variant="label.md"
          color={secondary[800]}
          testID="CourseProgression.NextLevelCard.Title"
        >
          {title}
        </VUText>
        {isComplete ? caption : null}
        {isComplete ? (
          <ButtonSmall variant="primary" onPress={props.onButtonPress} style={styles.button}>
            {props.buttonText}
          </ButtonSmall>
        ) : null}
      </View>
      {isComplete ? null : (
        <View style={{backgroundColor: common[50], borderRadius: radius.base}}>
          <ButtonIconSmallStroke
            image={ImageAssets.ICON_RIGHT_ARROW}
            accessibilityLabel={title}
            onPress={props.onNextLevelPress}
            testID="CourseProgression.NextLevel.Button"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.md,
    borderWidth: 2,
    paddingHorizontal: spacing.md,
    paddingVertical: 10,
  },
  picture: {
    width: icon.xxl,
    height: icon.xxl,
    borderWidth: 3,
    borderRadius: radius.round,
    marginRight: spacing.md,
  },
  texts: {flex: 1, minHeight: 86, justifyContent: 'center', paddingRight: spacing.sm},
  button: {
    alignSelf: 'flex-start',
    borderRadius: radius.base,
    marginTop: spacing.base,
    marginBottom: spacing.xs,
    paddingVertical: spacing.xs,
  },
});
