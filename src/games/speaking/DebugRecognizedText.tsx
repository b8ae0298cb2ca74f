import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** Shows testers what the service has heard, and what of it was compared. */
export function DebugRecognizedText({
  recognizedText,
  cleanedRecognizedText,
  testID = 'DebugRecognizedText',
}: {
  recognizedText: string;
  cleanedRecognizedText?: string;
  testID?: string;
}) {
  const {common} = useTheme().colors;
  if (!recognizedText) return null;
  const texts = {
    'Recognized (debug)': recognizedText,
    'Compared (cleaned)': cleanedRecognizedText,
  };
  return (
    <View
      testID={testID}
      style={{
        marginTop: spacing.sm,
        padding: spacing.sm,
        borderRadius: radius.sm,
        backgroundColor: common[700],
      }}
    >
      {Object.entries(texts).map(([title, text]) =>
        text ? (
          <View key={title}>
            <VUText variant="caption.emphasized" color={common[50]}>
              {title}
            </VUText>
            <VUText variant="caption.default" color={common[50]} numberOfLines={3}>
              {text}
            </VUText>
          </View>
        ) : null,
      )}
    </View>
  );
}
