import type {ReactNode} from 'react';
import {View} from 'react-native';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {CardLearnContent} from '@/exercise/card/CardLearnContent';
import {ImageAssets} from '@/images/imageAssets';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SkipTick} from '../SkipTick';
import {CardGrid} from './CardGrid';
import {GamesMatchingRevealingSmall} from './GamesMatchingRevealingSmall';
import {getQuizCardVariant} from './quizRules';
import type {QuizCard, useQuizGameData} from './useQuizGameData';

type QuizGameLayoutProps = {
  question: ReturnType<typeof useQuizGameData>;
  choice: string;
  /** Null until the answer is checked. */
  verdict: boolean | null;
  /** Their pictures were found; after the check all are shown. */
  revealedNames: readonly string[];
  isTranscriptOn: boolean;
  onPromptPress: () => void;
  onCardPress: (card: QuizCard) => void;
  onSkip: () => void;
  /** The feedback. */
  children: ReactNode;
};

export function QuizGameLayout({
  question: {data: cards, prompt, answer, isUniqueCourse},
  choice,
  verdict,
  revealedNames,
  isTranscriptOn,
  onPromptPress,
  onCardPress,
  onSkip,
  children,
}: QuizGameLayoutProps) {
  const text = useText();
  return (
    <View style={{flex: 1, paddingHorizontal: spacing.md}}>
      <GameTitleControls
        title={text('quiz_txt_title')}
        containerStyle={{paddingVertical: spacing.sm}}
      />
      <SkipTick onPress={onSkip} />
      <CardLearnContent
        testID="RevealingGame"
        variant="default"
        isSingleBox
        isTop
        isBottom
        isVolumeShown
        label={prompt}
        onPressFunctions={{onContainerPress: onPromptPress, onPlayPress: onPromptPress}}
      />
      <CardGrid footer={spacing.xxxl}>
        {cards.map(card => (
          <GamesMatchingRevealingSmall
            key={card.id}
            testID={`RevealingGame.${card.id}`}
            variant={getQuizCardVariant(card.name, {choice, answer, verdict})}
            image={
              verdict !== null || revealedNames.includes(card.name)
                ? card.image
                : ImageAssets.ICON_QUESTION_MARK_BLUE
            }
            text={card.name}
            translatedText={isTranscriptOn ? card.transcript : undefined}
            isUniqueCourse={isUniqueCourse}
            onPress={() => onCardPress(card)}
          />
        ))}
      </CardGrid>
      {children}
    </View>
  );
}
