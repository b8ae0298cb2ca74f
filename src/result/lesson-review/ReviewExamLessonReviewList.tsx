import {View} from 'react-native';
import type {DialogueAnswer, GameAnswer} from '@/exercise/contract';
import {WordSentenceListItem} from '@/exercise/vocabulary/WordSentenceListItem';
import {withoutRepeats} from '@/review/answerTally';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {ReviewedCard} from '../resultInput';
import {LessonReviewTopSection, type LessonReviewTopSectionProps} from './LessonReviewTopSection';

export type ReviewExamLessonReviewListProps = LessonReviewTopSectionProps & {
  unit?: string;
  lesson?: string;
  isReviewTabGame?: boolean;
  /** Headings; "%d" is the number of answers. */
  incorrectTitle: string;
  correctTitle: string;
  incorrectAnswers: readonly GameAnswer[];
  correctAnswers?: readonly GameAnswer[];
  /** The cards of a flashcard review, in place of answers. */
  setOfWords?: readonly ReviewedCard[];
  dialogueAnswer?: DialogueAnswer;
  totalIncorrectAnswers: number;
};

/** What a session has shown: first what went wrong, then what went right. */
export function ReviewExamLessonReviewList({
  unit,
  lesson,
  isReviewTabGame = false,
  incorrectTitle,
  correctTitle,
  incorrectAnswers,
  correctAnswers = [],
  setOfWords = [],
  dialogueAnswer,
  totalIncorrectAnswers,
  ...top
}: ReviewExamLessonReviewListProps) {
  const {greenDark, redDark} = useTheme().colors;
  const dialogue = dialogueAnswer?.title ? dialogueAnswer : undefined;
  const place = {unit, lesson, isReviewTabGame};
  const sections = [
    {
      title: incorrectTitle,
      color: redDark[400],
      count: totalIncorrectAnswers,
      answers: incorrectAnswers,
      dialogueAnswer: dialogue?.isCorrect ? undefined : dialogue,
    },
    {
      title: correctTitle,
      color: greenDark[500],
      count: correctAnswers.length + (dialogue?.isCorrect ? 1 : 0),
      answers: correctAnswers,
      dialogueAnswer: dialogue?.isCorrect ? dialogue : undefined,
    },
  ];
  return (
    <View style={{width: '100%'}}>
      <LessonReviewTopSection {...top} />
      {setOfWords.map(({word}, index) => (
        <WordSentenceListItem
          // biome-ignore lint/suspicious/noArrayIndexKey: a card may have been seen twice
          key={index}
          answer={{word, sentence: null}}
          isShowOnlyWords
          isReviewTabGame={isReviewTabGame}
        />
      ))}
      {setOfWords.length
        ? null
        : sections.map(section =>
            section.count ? (
              <View
                key={section.title}
                style={{
                  paddingTop: spacing.md,
                  paddingHorizontal: isReviewTabGame ? spacing.md : spacing.none,
                }}
              >
                <VUText
                  accessibilityRole="header"
                  variant="label.sm"
                  color={section.color}
                  style={{paddingHorizontal: spacing.md}}
                >
                  {section.title.replace('%d', String(section.count))}
                </VUText>
                {section.dialogueAnswer ? (
                  <WordSentenceListItem
                    {...place}
                    isConversation
                    isShowOnlyWords
                    dialogueAnswer={section.dialogueAnswer}
                  />
                ) : null}
                {withoutRepeats(section.answers).map(answer => (
                  <WordSentenceListItem key={answer.word.name} {...place} answer={answer} />
                ))}
              </View>
            ) : null,
          )}
    </View>
  );
}
