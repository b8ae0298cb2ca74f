import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {useAITutorPracticeScreenStyles} from './useAITutorPracticeScreenStyles';

type AITutorPracticeSubtitleCardProps = {text?: string; secondary?: string; translation?: string};

/** What the tutor says. */
export function AITutorPracticeSubtitleCard({
  text,
  secondary,
  translation,
}: AITutorPracticeSubtitleCardProps) {
  const styles = useAITutorPracticeScreenStyles();
  const {common} = useTheme().colors;
  return (
    <View testID="AITutorPracticeSubtitleCard" style={styles.subtitle}>
      {text ? (
        <VUText
          variant="body.md.emphasized"
          isInRow
          color={common[700]}
          style={styles.subtitleLine}
        >
          {text}
        </VUText>
      ) : null}
      {secondary ? (
        <VUText variant="body.md.default" isInRow style={[styles.subtitleLine, styles.secondary]}>
          {secondary}
        </VUText>
      ) : null}
      {translation ? (
        <VUText variant="body.sm.default" isInRow style={[styles.subtitleLine, styles.translation]}>
          {translation}
        </VUText>
      ) : null}
    </View>
  );
}
