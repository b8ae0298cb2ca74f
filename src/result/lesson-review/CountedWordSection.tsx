import {View} from 'react-native';
import type {GameAnswer} from '@/exercise/contract';
import {WordSentenceListItem} from '@/exercise/vocabulary/WordSentenceListItem';
import {getUnitAndLessonFormWordId} from '@/lib/contentIds';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type CountedWordSectionProps = {
  /** "%d" is the number of words. */
  label: string;
  color: string;
  answers: readonly GameAnswer[];
};

export function CountedWordSection({label, color, answers}: CountedWordSectionProps) {
  const {neutralsLight} = useTheme().colors;
  if (!answers.length) return null;
  return (
    <View style={{width: '100%'}}>
      <VUText
        accessibilityRole="header"
        variant="label.sm"
        color={color}
        style={{marginTop: spacing.sm}}
      >
        {label.replace('%d', String(answers.length))}
      </VUText>
      {/* The rows bring a margin of their own, and their lines reach the edges. */}
      <View style={{marginHorizontal: -spacing.md}}>
        {answers.map(answer => {
          const {unitId, lessonId} = getUnitAndLessonFormWordId(answer.word.wordId, false);
          return (
            <WordSentenceListItem
              key={answer.word.wordId}
              answer={answer}
              unit={unitId}
              lesson={lessonId}
              isShowOnlyWords
              isHideTypeIcon
              overrides={{
                audioIcon: {width: icon.md, height: icon.md, tintColor: neutralsLight[400]},
                content: {
                  borderRadius: radius.xs,
                  marginVertical: spacing.none,
                  paddingHorizontal: spacing.sm,
                },
              }}
            />
          );
        })}
      </View>
    </View>
  );
}
