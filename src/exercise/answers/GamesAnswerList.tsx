import {Pressable} from 'react-native';
import {getColorVariant} from '@/content/game-content/lessonItems';
import {colorTokens} from '@/ui/theme/colors';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {VerdictMotion} from './VerdictMotion';

const {blueDark, blueLight, greenDark, greenLight, neutralsDark, neutralsLight, redDark, redLight} =
  colorTokens;

const looks = {
  default: {
    fill: undefined,
    border: neutralsLight[200],
    text: neutralsDark[400],
    transcript: neutralsDark[200],
  },
  selected: {
    fill: blueLight[100],
    border: blueLight[700],
    text: blueDark[700],
    transcript: blueDark[500],
  },
  success: {
    fill: greenLight[100],
    border: greenLight[500],
    text: greenDark[700],
    transcript: greenDark[600],
  },
  error: {
    fill: redLight[100],
    border: redLight[500],
    text: redDark[600],
    transcript: redDark[400],
  },
};

type GamesAnswerListProps = {
  /** The option's text names it, too. */
  name: string;
  testID?: string;
  transcript?: string | null;
  isTranscriptEnabled?: boolean;
  hasTranscript?: boolean;
  isCheckAnswer: boolean;
  correctAsset?: string;
  isAnswerCorrect: boolean;
  selectedOption: string;
  isInGameResultModalVisible: boolean;
  setSelectedOption: (name: string) => void;
};

/** One option of a multiple-choice game. */
export function GamesAnswerList({
  name,
  testID,
  transcript,
  isTranscriptEnabled = false,
  hasTranscript = false,
  isCheckAnswer,
  correctAsset,
  isAnswerCorrect,
  selectedOption,
  isInGameResultModalVisible,
  setSelectedOption,
}: GamesAnswerListProps) {
  const isRevealed = isCheckAnswer && name === correctAsset;
  const variant = isRevealed
    ? 'success'
    : getColorVariant(isCheckAnswer, isAnswerCorrect, selectedOption, name);
  const look = looks[variant];
  return (
    <VerdictMotion verdict={variant}>
      <Pressable
        testID={testID}
        accessibilityRole="radio"
        aria-checked={name === selectedOption}
        aria-disabled={isInGameResultModalVisible}
        onPress={() => {
          if (!isInGameResultModalVisible) setSelectedOption(name);
        }}
        style={({pressed}) => ({
          width: '100%',
          borderWidth: 2,
          borderColor: look.border,
          borderRadius: radius.md,
          backgroundColor: look.fill,
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.base,
          marginBottom: spacing.sm,
          opacity: pressed && !isInGameResultModalVisible ? 0.6 : 1,
        })}
      >
        <VUText variant="body.lg.default" color={look.text}>
          {name}
        </VUText>
        {isTranscriptEnabled && hasTranscript && transcript ? (
          <VUText variant="body.md.default" color={look.transcript}>
            {transcript}
          </VUText>
        ) : null}
      </Pressable>
    </VerdictMotion>
  );
}
