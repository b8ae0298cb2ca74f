import {type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {VerdictMotion} from '@/exercise/answers/VerdictMotion';
import {CopyTextPopOver} from '@/exercise/card/CopyTextPopOver';
import {useCopyPopOver} from '@/exercise/card/useCopyPopOver';
import {useWindowSize} from '@/platform/device/windowSize';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {colorTokens} from '@/ui/theme/colors';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useWordPicture} from '../useWordPicture';
import type {PictureCardVariant} from './quizRules';

const {blueDark, blueLight, common, greenDark, greenLight, neutralsLight, redDark, redLight} =
  colorTokens;

const looks = {
  default: {fill: undefined, border: neutralsLight[200], text: common[700], line: common[550]},
  selected: {
    fill: blueLight[100],
    border: blueLight[700],
    text: blueDark[700],
    line: blueDark[600],
  },
  success: {
    fill: greenLight[100],
    border: greenLight[700],
    text: greenDark[700],
    line: greenDark[600],
  },
  error: {fill: redLight[100], border: redLight[500], text: redDark[600], line: redDark[400]},
  disabled: {
    fill: undefined,
    border: neutralsLight[200],
    text: neutralsLight[200],
    line: neutralsLight[200],
  },
};

type GamesMatchingRevealingSmallProps = {
  testID: string;
  variant: PictureCardVariant;
  /** One of the app's pictures, or in a unique course the path of a downloaded one. */
  image?: string | number;
  /** Names the picture for screen readers. */
  title?: string;
  /** Stands under the picture. */
  translation?: string;
  text?: string;
  translatedText?: string | null;
  onPress: () => void;
  isMatchGame?: boolean;
  isUniqueCourse?: boolean;
};

/** A card with a picture, a word or both. */
export function GamesMatchingRevealingSmall({
  testID,
  variant,
  image,
  title,
  translation,
  text,
  translatedText,
  onPress,
  isMatchGame = false,
  isUniqueCourse = false,
}: GamesMatchingRevealingSmallProps) {
  const height = useWindowSize().height / 5.5;
  const {ref, open, popOverProps} = useCopyPopOver();
  const source = useWordPicture(image, isUniqueCourse);
  const look = looks[variant];
  const label = useText();
  const isMatched = isMatchGame && variant === 'disabled';
  return (
    <VerdictMotion verdict={variant} style={isMatchGame ? styles.ofMatching : styles.half}>
      <PressableBase
        ref={ref}
        testID={`${testID}.card`}
        accessibilityRole="button"
        // It isn't disabled, for a long press still copies its word.
        accessibilityLabel={
          isMatched ? `${text || translation || ''}, ${label('txt_game_correct')}` : undefined
        }
        isChosen={variant === 'selected'}
        onPress={onPress}
        onLongPress={() => {
          if (text) void open();
        }}
        isFullWidth={false}
        style={[
          {
            flexGrow: 1,
            alignItems: 'center',
            justifyContent: 'center',
            // Long words may need more.
            minHeight: height,
            margin: isMatchGame ? 0 : spacing.xs,
            paddingVertical: spacing.sm,
            borderWidth: 2,
            borderColor: look.border,
            borderRadius: radius.base,
            backgroundColor: look.fill,
          },
          isMatched && {opacity: 0.4},
        ]}
      >
        {image === undefined ? null : (
          <PictureBox
            source={source}
            alt={title || translation || 'Matching game card'}
            height={height * 0.32}
            gap={isMatchGame ? 0 : spacing.xs}
          />
        )}
        {image !== undefined && translation ? (
          <VUText variant="body.md.default" color={look.line} style={{textAlign: 'center'}}>
            {translation}
          </VUText>
        ) : null}
        {text ? (
          <VUText
            variant="body.lg.emphasized"
            color={look.text}
            isPaddingTop={false}
            style={{textAlign: 'center'}}
          >
            {text}
          </VUText>
        ) : null}
        {text && translatedText ? (
          <VUText
            variant="body.md.default"
            color={look.line}
            isPaddingTop={false}
            style={{textAlign: 'center'}}
          >
            {translatedText}
          </VUText>
        ) : null}
      </PressableBase>
      <CopyTextPopOver
        {...popOverProps}
        text={translatedText ? `${text}\n${translatedText}` : (text ?? '')}
      />
    </VerdictMotion>
  );
}

const styles = StyleSheet.create({
  /** Two in a row, as wide as what stands above. */
  half: {flexGrow: 1, flexBasis: '40%', maxWidth: '50%'},
  ofMatching: {width: '45%', margin: spacing.xs},
});

function PictureBox({
  source,
  alt,
  height,
  gap,
}: {
  source: ImageSourcePropType | undefined;
  alt: string;
  height: number;
  gap: number;
}) {
  return (
    <View style={{height, marginBottom: gap}}>
      {source ? (
        <ImageBase source={source} alt={alt} resizeMode="contain" style={{width: 70, height}} />
      ) : null}
    </View>
  );
}
