import {useRef} from 'react';
import {ScrollView} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {useAITutorPracticeScreenStyles} from './useAITutorPracticeScreenStyles';

type AITutorPracticeSubtitleCardProps = {text?: string; secondary?: string; translation?: string};

/** What the tutor says. Of a long speech the end is in sight. */
export function AITutorPracticeSubtitleCard({
  text,
  secondary,
  translation,
}: AITutorPracticeSubtitleCardProps) {
  const styles = useAITutorPracticeScreenStyles();
  const {common} = useTheme().colors;
  const card = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={card}
      testID="AITutorPracticeSubtitleCard"
      showsVerticalScrollIndicator={false}
      onContentSizeChange={() => card.current?.scrollToEnd({animated: true})}
      style={styles.subtitle}
      contentContainerStyle={styles.subtitleContent}
    >
      {text ? (
        <VUText variant="body.md.emphasized" color={common[700]} style={styles.subtitleLine}>
          {text}
        </VUText>
      ) : null}
      {secondary ? (
        <VUText variant="body.md.default" style={[styles.subtitleLine, styles.secondary]}>
          {secondary}
        </VUText>
      ) : null}
      {translation ? (
        <VUText variant="body.sm.default" style={[styles.subtitleLine, styles.translation]}>
          {translation}
        </VUText>
      ) : null}
    </ScrollView>
  );
}
