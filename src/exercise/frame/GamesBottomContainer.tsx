import {View} from 'react-native';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {BottomStrip} from './BottomStrip';
import {type BottomKind, GameType} from './bottomKinds';
import {CultureNoteNavigation, type CultureNoteNavigationProps} from './CultureNoteNavigation';
import {GrammarNavigation, type GrammarNavigationProps} from './GrammarNavigation';
import {LoadingEllipsisAnimation} from './LoadingEllipsisAnimation';

type GamesBottomContainerProps = {
  buttonText?: string;
  isDisabled?: boolean;
  onPress?: () => void;
  gameType?: BottomKind;
  /** The caption of the two kinds of saved words. */
  label?: string;
  testID?: string;
  cultureNoteProps?: Pick<CultureNoteNavigationProps, 'setResultMode'>;
  grammarProps?: Omit<GrammarNavigationProps, 'buttonText' | 'nextSlide'> &
    Partial<GrammarNavigationProps>;
  paddingBottom?: number;
};

/** The main button at the bottom of a step, a page or a form. */
export function GamesBottomContainer({
  buttonText = '',
  isDisabled = false,
  onPress,
  gameType = GameType.GENERIC,
  label = '',
  testID,
  cultureNoteProps,
  grammarProps,
  paddingBottom,
}: GamesBottomContainerProps) {
  const {background} = useTheme().colors;

  if (gameType === GameType.GRAMMAR && grammarProps) {
    return (
      <GrammarNavigation
        buttonText={buttonText}
        nextSlide={onPress ?? (() => {})}
        {...grammarProps}
      />
    );
  }
  if (gameType === GameType.CULTURE_NOTES && cultureNoteProps) {
    return (
      <CultureNoteNavigation buttonText={buttonText} onPress={onPress} {...cultureNoteProps} />
    );
  }
  const isAllLoaded = gameType === GameType.SAVED_ALL_LOADED;
  const isLoading = gameType === GameType.SAVED_LOADING;
  return (
    <BottomStrip style={{paddingHorizontal: spacing.md, paddingVertical: spacing.base}}>
      {isAllLoaded || isLoading ? (
        <VUText
          variant="caption.default"
          color={background[550]}
          style={{textAlign: 'center', marginBottom: isLoading ? spacing.sm : 0}}
        >
          {label}
        </VUText>
      ) : null}
      {isAllLoaded ? null : (
        <View style={{width: '100%', paddingBottom}}>
          <ButtonLarge
            labelVariant="label.lg"
            testID={testID}
            accessibilityLabel={buttonText}
            disabled={isDisabled}
            disabledLook="pale"
            onPress={onPress}
            endIcon={isLoading && isDisabled ? <LoadingEllipsisAnimation /> : undefined}
          >
            {buttonText}
          </ButtonLarge>
        </View>
      )}
    </BottomStrip>
  );
}
